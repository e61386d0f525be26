/*
 * Swaps screens inside one container and keeps the list of layers added over them. A screen goes
 * through build, adding to the container and `afterBuild`, and on leaving through `destory` and
 * removal. Layers follow the same path, with an optional effect before `afterBuild` and before
 * removal.
 */
#include "pel/stage/PelStageCtrl.h"
#include "pel/stage/IStageFadEffect.h"
#include "platform/display/Stage.h"
#include <typeinfo>

bool PelStageCtrl::goStage(Istage* stage, bool sameChange, bool buildAfterDestory)
{
    // The Refs keep both screens alive until the change is over, even when the old one answers
    // later.
    const Ref<Istage> next = stage, old = stage_;
    // Compares the exact classes, so a screen of a derived class counts as a different one.
    if (old && !sameChange && typeid(*old) == typeid(*next)) return false;

    const auto change = [this, old, next] {
        if (old) old->display()->removeFromParent();
        show(next);
    };
    if (old && buildAfterDestory) {
        // The old screen calls `change` when it is ready, and stays the current one until then.
        old->destory(change);
    } else {
        if (old) old->destory();
        change();
    }
    changeState(next);
    return true;
}

void PelStageCtrl::show(Istage* stage)
{
    // Set before `build`, so `currentStage()` already answers the new screen while it is being
    // built.
    stage_ = stage;
    try {
        stage->build();
    } catch (...) {
        stage_ = nullptr;                   // it has nothing to show or to destroy
        throw;
    }
    main_->add(stage->display());
    stage->afterBuild();
}

void PelStageCtrl::clean(bool removeLayers)
{
    if (removeLayers) removeAllLayer();
    // The member is emptied first, so code that runs inside `destory` finds no current screen.
    const Ref<Istage> last = std::exchange(stage_, nullptr);
    if (!last) return;
    last->destory();
    last->display()->removeFromParent();
}

void PelStageCtrl::addLayer(Istage* layer, double x, double y, bool removeElse, IStageFadEffect* effect,
                            std::function<void()> addBack)
{
    const Ref<Istage> added = layer;
    if (removeElse) removeAllLayer();
    layer->build();
    Node* display = layer->display();
    // The middle of the screen in the container's own coordinates: on a screen 800 wide, with the
    // container at 0 and scaled by 2, x is 200, and a display 100 wide goes to 150.
    const Point middle = main_->matrix().inverse() * Point{Stage::I().screenWidth / 2, Stage::I().screenHeight / 2};
    display->x = std::isnan(x) ? middle.x - display->width() / 2 : x;
    display->y = std::isnan(y) ? middle.y - display->height() / 2 : y;
    main_->add(display);

    const auto shown = [added, addBack = std::move(addBack)] {
        added->afterBuild();
        if (addBack) addBack();
    };
    if (effect) effect->fadIn(layer, shown);
    else shown();
    layers_.push_back(added);
}

void PelStageCtrl::removeLayer(Istage* layer, IStageFadEffect* effect, std::function<void()> removeBack)
{
    // Runs after the effect, so a layer that is fading out still counts in `hasLayer` and
    // `noneLayer`. The Ref keeps it alive until `removeBack` has run.
    const auto gone = [this, removed = Ref<Istage>(layer), removeBack = std::move(removeBack)] {
        removed->display()->removeFromParent();
        removed->destory();
        std::erase(layers_, removed);
        if (removeBack) removeBack();
    };
    if (effect) effect->fadOut(layer, gone);
    else gone();
}

void PelStageCtrl::removeAllLayer()
{
    // Goes through a copy, because `removeLayer` erases from `layers_` and would upset the loop.
    for (const auto& layer : std::vector(layers_)) removeLayer(layer);
}

bool PelStageCtrl::hasLayer(const Istage* layer) const
{
    return std::any_of(layers_.begin(), layers_.end(), [layer](auto& shown) { return shown == layer; });
}
