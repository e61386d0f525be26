/*
 * Lays an overlay over the root of the game and calls back when its movement is done. Both
 * overlays are created at first use and kept for later ones. `transIn` and `transOut` share
 * `onTop` at the start and `end` at the finish.
 */
#include "ctrl/StateCtrl.h"
#include "MainGame.h"
#include "ui/QuickTransUI.h"
#include "ui/TransUI.h"

// Defined here because the header only declares the two overlay types, and releasing their
// references needs them complete.
StateCtrl::StateCtrl() = default;
StateCtrl::~StateCtrl() = default;

StateCtrl& StateCtrl::I()
{
    static StateCtrl ctrl;
    return ctrl;
}

TransUI& StateCtrl::onTop()
{
    if (!transUI_) transUI_ = makeRef<TransUI>();
    // Added again on each use, which brings it above whatever was added to the root since.
    MainGame::I().root()->add(transUI_->ui());
    return *transUI_;
}

void StateCtrl::transIn(std::function<void()> back, bool removeAfterComplete)
{
    if (!transEnabled) return back ? back() : void();
    onTop().fadIn([this, back = std::move(back), removeAfterComplete] { end(back, removeAfterComplete); });
}

void StateCtrl::transOut(std::function<void()> back, bool removeAfterComplete)
{
    if (!transEnabled) return back ? back() : void();
    onTop().fadOut([this, back = std::move(back), removeAfterComplete] { end(back, removeAfterComplete); });
}

void StateCtrl::end(const std::function<void()>& back, bool remove)
{
    // The callback comes first, so the overlay still covers the screen while the next one is put
    // in place.
    if (back) back();
    if (remove) clearTrans();
}

void StateCtrl::quickTrans(std::function<void()> back)
{
    if (!quickTransUI_) quickTransUI_ = makeRef<QuickTransUI>();
    MainGame::I().root()->add(quickTransUI_);
    quickTransUI_->fadInAndOut([this, back = std::move(back)] {
        quickTransUI_->removeFromParent();
        if (back) back();
    });
}

void StateCtrl::clearTrans()
{
    if (transUI_) transUI_->ui()->removeFromParent();
}

void StateCtrl::cancelTrans()
{
    clearTrans();
    if (transUI_) transUI_->destory();
}
