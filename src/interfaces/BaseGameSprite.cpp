/*
 * Moves a sprite once a logic frame: two velocities are summed, damped and scaled by the speed
 * rate into x and y, then due delayed calls run, and only then is the clip placed. Animation ticks
 * work off a second queue of delayed calls. The steps are driven by outside calls to `render` and
 * `renderAnimate`, or by a hook in the frame loop that `destory` and the destructor take out.
 * After `destory` both steps do nothing.
 */
#include "interfaces/BaseGameSprite.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "ctrl/GameRender.h"
#include "pel/utils/NumberUtils.h"

namespace {
int nextId()
{
    static int id = 0;
    return ++id;
}
}

BaseGameSprite::BaseGameSprite(Clip* mainMc)
    : id(nextId()), mainMc_(mainMc), area_(mainMc->bounds()), speedPlus_(GameConfig::SPEED_PLUS)
{
}

BaseGameSprite::~BaseGameSprite() { stopRenderSelf(); }

void BaseGameSprite::setScale(double scale)
{
    scale_ = scale;
    mainMc_->scaleX = mainMc_->scaleY = scale;
}

void BaseGameSprite::setDirect(int direct)
{
    direct_ = direct;
    // Facing is the sign of scaleX: direct -1 at scale 1.5 gives -1.5, which mirrors the clip.
    mainMc_->scaleX = direct * scale_;
}

void BaseGameSprite::updatePosition()
{
    if (!mainMc_) return;
    mainMc_->x = x;
    mainMc_->y = y;
}

void BaseGameSprite::destory(bool dispose)
{
    destoryed_ = true;
    isAlive = isAllowBeHit = false;
    stopRenderSelf();
    frameFuncs_.clear();
    frameAnimateFuncs_.clear();
    if (dispose && mainMc_) {
        stopAllClips(mainMc_);
        mainMc_ = nullptr;
    }
}

void BaseGameSprite::render()
{
    if (destoryed_) return;
    renderVelocity();
    runDelayed(frameFuncs_);
    updatePosition();
}

void BaseGameSprite::renderAnimate()
{
    if (!destoryed_) runDelayed(frameAnimateFuncs_);
}

void BaseGameSprite::renderVelocity()
{
    Point way;
    const auto spend = [this](double& way, double& velocity, double damping) {
        if (velocity == 0) return;
        // The velocity is spent before damping changes it, so a fresh push moves at its full value
        // in its first frame.
        way += velocity;
        if (damping > 0) velocity = NumberUtils::num_wake(velocity, damping * dampingRate_);
    };
    spend(way.x, velocity_.x, damping_.x);
    spend(way.y, velocity_.y, damping_.y);
    spend(way.x, velocity2_.x, damping2_.x);
    spend(way.y, velocity2_.y, damping2_.y);
    move(way.x, way.y);
}

void BaseGameSprite::move(double x, double y)
{
    this->x += x * speedPlus_;
    this->y += y * speedPlus_;
}

void BaseGameSprite::setSpeedRate(double rate)
{
    speedPlus_ = rate;
    // Damping follows the speed: at half the default rate this is 0.5, so a slowed sprite also
    // loses its velocity more slowly.
    dampingRate_ = rate / GameConfig::SPEED_PLUS_DEFAULT();
}

void BaseGameSprite::setVelocity(double x, double y)
{
    velocity_ = {x, y};
    damping_ = {};
}

void BaseGameSprite::addVelocity(double x, double y)
{
    velocity_.x += x;
    velocity_.y += y;
}

void BaseGameSprite::setDamping(double x, double y)
{
    // Scaled here, while `addDamping` and the single setters take their numbers as they are.
    const double rate = GameConfig::SPEED_PLUS_DEFAULT() * GameConfig::DAMPING_A_TICK;
    damping_ = {x * rate, y * rate};
}

void BaseGameSprite::addDamping(double x, double y)
{
    damping_.x += x;
    damping_.y += y;
}

void BaseGameSprite::setVec2(double x, double y, double dampingX, double dampingY)
{
    const double rate = GameConfig::SPEED_PLUS_DEFAULT() * 6;
    velocity2_ = {x, y};
    damping2_ = {dampingX * rate, dampingY * rate};
}

void BaseGameSprite::applayG(double g)
{
    // While the sprite rises by its first velocity, the falling speed is held at 0 and builds up
    // only afterwards.
    if (!isApplyG || velocity_.y < 0) {
        g_ = 0;
        return;
    }
    // A falling speed already above g is kept, not lowered.
    if (g_ < g) g_ = std::min(g, g_ + GameConfig::G_ADD * GameConfig::SPEED_PLUS);
    move(0, g_);
}

void BaseGameSprite::setInAir(bool inAir)
{
    isInAir = inAir;
    if (!inAir) g_ = GameConfig::G_ON_FLOOR;
}

void BaseGameSprite::hit(HitVO*, IGameSprite* target)
{
    Clip* const other = target ? target->getDisplay() : nullptr;
    Container* const layer = mainMc_ ? mainMc_->parent() : nullptr;
    // Indexes can be compared only between clips in the same container.
    if (!other || !layer || other->parent() != layer) return;
    if (layer->indexOf(mainMc_) < layer->indexOf(other)) layer->swap(mainMc_, other);
}

// Uses the bounds taken at construction, moved to the position; later scaling does not change
// their size.
std::optional<Rect> BaseGameSprite::getArea() { return Rect{area_.x + x, area_.y + y, area_.width, area_.height}; }

void BaseGameSprite::addHp(double v) { hp = std::min(hp + v, hpMax); }

void BaseGameSprite::loseHp(double v)
{
    if (isAllowLoseHP) hp = std::max(0.0, hp - (v - defense));
}

void BaseGameSprite::delayCall(std::function<void()> func, int frame) { frameFuncs_.push_back({std::move(func), frame}); }

void BaseGameSprite::setAnimateFrameOut(std::function<void()> func, int frame)
{
    frameAnimateFuncs_.push_back({std::move(func), frame});
}

void BaseGameSprite::runDelayed(std::vector<DelayedCall>& calls)
{
    // Whatever the called functions add waits for the next step
    for (size_t i = 0, count = calls.size(); i < count && i < calls.size(); ++i) {
        // A count of 3 runs on the third step, as it falls to 2, 1, 0. Counts of 1 and 0 both run
        // on the next step.
        if (!calls[i].func || --calls[i].frames >= 1) continue;
        // Moved out before the call, because the function may add calls and so move the vector's
        // storage, or clear the list through `destory`. The emptied entry is erased after the
        // loop.
        const auto func = std::move(calls[i].func);
        calls[i].func = nullptr;
        func();
    }
    std::erase_if(calls, [](const DelayedCall& call) { return !call.func; });
}

void BaseGameSprite::renderSelf()
{
    GameRender::add(this, [this] {
        if (destoryed_) return;
        // Keeps the sprite alive through the step, in case a called function drops the last other
        // reference.
        const Ref<BaseGameSprite> kept(this);
        try {
            render();
            renderAnimate();
        } catch (const std::exception& error) {
            Debugger::log("BaseGameSprite.renderSelfEnterFrame", error.what());
        }
    });
}

void BaseGameSprite::stopRenderSelf() { GameRender::remove(this); }
