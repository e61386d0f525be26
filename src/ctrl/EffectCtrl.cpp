/*
 * Shows and times the effects of a fight. Requests get views from the manager and keep them in
 * lists; render advances these and drops the views that are no longer active. Two clocks run here:
 * flashes and effects advance per frame, while trails, shakes and the clips of chosen sprites
 * advance on the ticks of animateTicks_. Freezes and slow motion are frame countdowns that tell
 * GameCtrl to go on when they reach zero. initlize has to come first, since requests such as
 * doEffectVO, shine and freeze return early without a stage.
 */
#include "ctrl/EffectCtrl.h"
#include "GameConfig.h"
#include "ctrl/GameLogic.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/EffectModel.h"
#include "data/FighterVO.h"
#include "fighter/Assister.h"
#include "fighter/FighterMain.h"
#include "fighter/models/FighterDefenseType.h"
#include "fighter/models/HitType.h"
#include "platform/time/Timer.h"
#include "state/GameState.h"
#include "views/effects/SpecialEffectView.h"
#include <cmath>

namespace {
// Cuts off fractions: if FPS_GAME were 60, 250 ms would give 15 frames, and 10 ms would give 0.
int framesOf(double milliseconds) { return int(milliseconds / 1000 * GameConfig::FPS_GAME); }

template <class Views> void forgetEnded(Views& views)
{
    std::erase_if(views, [](const auto& view) { return !view->isActive; });
}
}

EffectCtrl& EffectCtrl::I()
{
    static EffectCtrl& instance = *new EffectCtrl;      // outlives everything that may still ask for it
    return instance;
}

// Starting from a fresh object also puts shineMaxCount and freezeEnabled back to their defaults,
// so changes to them have to follow this call. The static quality switches keep their values.
void EffectCtrl::initlize(GameState* gameStage, Container* effectLayer)
{
    *this = EffectCtrl();
    gameStage_ = gameStage;
    effectLayer_ = effectLayer;
    manager_ = std::make_unique<EffectManager>();
    blackBack_ = makeRef<BlackBackView>();
    setAnimateRate(GameConfig::FPS_ANIMATE);
}

// Drops all views and running countdowns, and leaves gameStage_ null, which the requests test for.
void EffectCtrl::destory() { *this = EffectCtrl(); }

// ---- frames

void EffectCtrl::render()
{
    if (freezeEnabled && freezeFrame_ > 0 && --freezeFrame_ == 0) GameCtrl::I().resume();
    // A slow motion started with a time of 0 has no frames to count, so this never ends it.
    if (slowDownFrame_ > 0 && --slowDownFrame_ == 0) slowDownResume();
    renderShine();
    for (const auto& effect : effects_) effect->render();
    forgetEnded(effects_);
    // Takes at most one animation tick a frame. Slow motion lowers the tick rate through
    // setAnimateRate, and trails and shakes slow down with it.
    if (animateTicks_.next()) renderAnimate();
    renderScenes();
    for (const auto& target : PoolVector<Ref<IGameSprite>>(renderTargets_)) {       // a copy: any of them may end the scene
        target->render();
        GameLogic::fixGameSpritePosition(target);
    }
}

void EffectCtrl::renderShine()
{
    for (const auto& shine : shineEffects_) shine->render();
    forgetEnded(shineEffects_);
    shareLight();
}

void EffectCtrl::follow()
{
    for (const auto& effect : effects_) effect->follow();
}

void EffectCtrl::renderAnimate()
{
    for (const auto& effect : effects_) effect->renderAnimate();
    forgetEnded(effects_);
    // A trail's render tells whether it still has something to show; the first false removes it.
    std::erase_if(shadowEffects_, [](const auto& shadow) { return !shadow->render(); });
    for (const auto& target : PoolVector<Ref<IGameSprite>>(animateTargets_)) target->renderAnimate();
    shakeX_.step(gameStage_->display()->x);
    shakeY_.step(gameStage_->display()->y);
}

void EffectCtrl::setAnimateRate(double ticksASecond) { animateTicks_.setRates(GameConfig::FPS_GAME, ticksASecond); }

// ---- effects of the table

EffectView* EffectCtrl::play(const EffectVO& effect, double x, double y, int direct)
{
    // The view joins effects_ even when it has nothing to display, so it is still rendered and
    // dropped once inactive. Effects under the fighters get depth -1 and the first place in the
    // layer, the others depth 0 and the last place.
    EffectView* const view = manager_->getEffectView(effect);
    view->start(x, y, direct);
    effects_.push_back(view);
    if (Node* const shown = view->display()) {
        shown->depth = effect.overFighters ? 0 : -1;
        effectLayer_->addAt(shown, effect.overFighters ? effectLayer_->count() : 0);
    }
    return view;
}

// Besides showing the view, sets off whatever else the table entry asks for: freeze, vertical
// shake, flash, slow motion. The special effect needs a fighter as target, so other sprites and
// null go without.
void EffectCtrl::doEffectVO(const EffectVO& effect, double ex, double ey, int direct, IGameSprite* target)
{
    if (!gameStage_) return;
    play(effect, ex, ey, direct)->goWith(target);
    if (effect.freeze > 0) freeze(effect.freeze);
    if (effect.shake) shake(0, effect.shake->pow, effect.shake->time);
    if (effect.shine) shine(effect.shine->color, effect.shine->alpha);
    if (effect.slowDown) slowDown(effect.slowDown->rate, effect.slowDown->time);
    FighterMain* const fighter = target ? target->asFighter() : nullptr;
    if (fighter && !effect.specialEffectId.empty()) doSpecialEffect(effect.specialEffectId, fighter);
}

void EffectCtrl::doEffectById(std::string_view id, double x, double y, int direct, IGameSprite* target)
{
    if (const EffectVO* effect = EffectModel::I().getEffect(id)) doEffectVO(*effect, x, y, direct, target);
}

// Plays at the centre of the hit area: x 100 and width 40 give 120. The effect faces the way of
// the blow's owner if the table says so and there is an owner, otherwise 1. A null effect means
// that the table has none for this blow.
void EffectCtrl::playBlow(const EffectVO* effect, const HitVO& hitvo, const Rect& hitRect, IGameSprite* target)
{
    if (!effect) return;
    const int direct = effect->followDirect && hitvo.owner ? hitvo.owner->direct() : 1;
    doEffectVO(*effect, hitRect.x + hitRect.width / 2, hitRect.y + hitRect.height / 2, direct, target);
}

void EffectCtrl::doHitEffect(const HitVO* hitvo, const Rect& hitRect, IGameSprite* target)
{
    playBlow(EffectModel::I().getHitEffect(hitvo->hitType), *hitvo, hitRect, target);
}

void EffectCtrl::doDefenseEffect(const HitVO* hitvo, const Rect& hitRect, int defenseType, IGameSprite* target)
{
    int type = hitvo->hitType;
    // A KAN blow stopped by HAND shows the effect of DA, and KAN_HEAVY that of DA_HEAVY. Other
    // ways of defence keep the blow's own type.
    if (defenseType == FighterDefenseType::HAND) {
        if (type == HitType::KAN) type = HitType::DA;
        else if (type == HitType::KAN_HEAVY) type = HitType::DA_HEAVY;
    }
    playBlow(EffectModel::I().getDefenseEffect(type), *hitvo, hitRect, target);
}

void EffectCtrl::doSpecialEffect(std::string_view id, FighterMain* target)
{
    const EffectVO* const effect = EffectModel::I().getEffect(id);
    if (!gameStage_ || !effect) return;
    for (const auto& running : effects_)                // one at a time: a chain of them would pile up to a white blot
        if (running->target() == target) running->remove();
    // The new view is played after this sweep, so the loop above cannot remove it.
    forgetEnded(effects_);
    EffectView* const view = play(*effect, target->x, target->y, target->direct());
    // Other kinds of view get no target here and are merely placed where the fighter stands now.
    if (auto* special = dynamic_cast<SpecialEffectView*>(view)) special->setTarget(target);
}

void EffectCtrl::assisterEffect(Assister* fz)
{
    // An assister without data gets the second effect.
    doEffectById(fz->data && fz->data->comicType == 1 ? "fz_tessic" : "fz_varsel", fz->x, fz->y);
}

void EffectCtrl::jumpEffect(double x, double y) { doEffectById("jump", x, y); }
void EffectCtrl::jumpAirEffect(double x, double y) { doEffectById("jump_air", x, y); }
void EffectCtrl::touchFloorEffect(double x, double y) { doEffectById("touch_floor", x, y); }

void EffectCtrl::hitFloorEffect(int type, double x, double y)
{
    if (type == 0) doEffectById("hit_floor", x, y);
    if (type == 1) doEffectById("hit_floor_low", x, y);
    // A heavy fall shows two effects at the same spot; types other than 0, 1 and 2 show none.
    if (type == 2) {
        doEffectById("hit_floor_heavy", x, y);
        doEffectById("hit_floor_yan", x, y);
    }
}

// ---- the whole picture

void EffectCtrl::freeze(double time)
{
    const int frames = framesOf(time);
    if (!gameStage_ || !freezeEnabled || frames < 1) return;
    // A new freeze replaces the frames left of a running one, so a short one can cut a longer one
    // off. Less than one frame was turned away above, since a pause with a countdown of 0 would
    // not be ended by render.
    freezeFrame_ = frames;
    GameCtrl::I().pause();
}

void EffectCtrl::shine(uint32_t color, double alpha)
{
    // mayFlash has to be asked last, because it records the flash: one refused for another reason
    // must not use up a place.
    if (!gameStage_ || GameConfig::FPS_SHINE_EFFECT == 0 || !mayFlash()) return;
    if (shineEffects_.size() > shineMaxCount) {
        shineEffects_.front()->removeSelf();
        shineEffects_.erase(shineEffects_.begin());
    }
    ShineEffectView* const view = manager_->getShine();
    view->init(color, alpha);
    shineEffects_.push_back(view);
    gameStage_->display()->add(view);
    shareLight();
}

// With flashes begun at 0, 300 and 600 ms, one at 900 is refused and one at 1000 is allowed, as
// the first is then a full second old. Refused flashes are not recorded and so do not lengthen the
// wait.
bool EffectCtrl::mayFlash()
{
    const double now = deviceTime();
    if (!flashes_.empty() && flashes_.back() == now) return true;          // at once, they are one
    std::erase_if(flashes_, [now](double begun) { return now - begun >= 1000; });
    if (flashes_.size() == 3) return false;
    flashes_.push_back(now);
    return true;
}

// Scales the additive flashes by most / all, so that their alphas add up to the strongest.
// Strengths 0.2 and 0.3 give a factor of 0.6 and alphas 0.12 and 0.18, together 0.3. It is
// repeated after each change, because strengths and the number of flashes vary.
void EffectCtrl::shareLight()
{
    double all = 0, most = 0;
    for (const auto& shine : shineEffects_)
        if (shine->blend == Blend::Add) all += shine->strength(), most = std::max(most, shine->strength());
    for (const auto& shine : shineEffects_)
        if (shine->blend == Blend::Add) shine->alpha = shine->strength() * (most / all);
}

// The sign counts just for the first push, which sets the direction. Later ones add half their
// size in whole numbers: -5 on top of a running 6 gives 6 + 2 = 8.
void EffectCtrl::Shake::add(int power)
{
    if (power == 0) return;
    if (pow == 0) {
        direct = power > 0 ? 1 : -1;
        pow = std::abs(power);
    } else {
        pow += std::abs(power) / 2;
    }
}

// Works out what pow loses at each second tick, rounded up: 3 over 500 ms is 3 / 15, so 1; 40 is
// 40 / 15, so 3. The least is 1, or the shake would not die down.
void EffectCtrl::Shake::setTime(double milliseconds) { lose = std::max(1, int(std::ceil(pow / (milliseconds / 1000 * 30)))); }

// Swings to the other side at each tick while pow falls at every second one. A pow of 3 with lose
// 1 and no hold gives 3, -2, 2, -1 and then 0.
void EffectCtrl::Shake::step(double& position)
{
    if (hold + pow <= 0) return;
    position = std::min(hold + pow, MOST_SHAKE) * direct;
    if (pow > 0 && frame % 2 == 0) {
        pow -= lose;
        // A rest smaller than one loss ends the shake, and the stage goes back to 0. A hold that
        // is still set moves it again at the next tick.
        if (pow < lose) {
            pow = frame = lose = 0;
            position = 0;
            return;
        }
    }
    ++frame;
    direct = -direct;
}

void EffectCtrl::shake(double powX, double powY, double time)
{
    if (!SHAKE_ENABLED) return;
    time = std::trunc(time);
    // Also keeps setTime from dividing by zero.
    if (time <= 0) time = 500;
    shakeX_.add(int(powX));
    shakeY_.add(int(powY));
    shakeX_.setTime(time);
    shakeY_.setTime(time);
}

// A held shake does not fade, and SHAKE_ENABLED is not asked.
void EffectCtrl::startShake(double sx, double sy)
{
    shakeX_.hold = int(sx);
    shakeY_.hold = int(sy);
}

void EffectCtrl::endShake()
{
    startShake(0, 0);
    // step leaves the position alone when there is no shake, so the stage would stay off centre
    // without this. A fading shake that still runs goes on from here.
    if (gameStage_) gameStage_->display()->x = gameStage_->display()->y = 0;
}

void EffectCtrl::slowDown(double rate, double time)
{
    if (!gameStage_) return;
    GameCtrl::I().slow(rate);
    // A rate of 2 halves the animation ticks, so clips slow down along with the match.
    setAnimateRate(GameConfig::FPS_ANIMATE / rate);
    slowDownFrame_ = framesOf(time);
}

// Also clears the countdown, so that render does not resume a second time after an early call.
void EffectCtrl::slowDownResume()
{
    GameCtrl::I().slowResume();
    setAnimateRate(GameConfig::FPS_ANIMATE);
    slowDownFrame_ = 0;
}

// ---- trails

void EffectCtrl::startShadow(Node* target, int r, int g, int b)
{
    if (!gameStage_ || !SHADOW_ENABLED) return;
    const auto isOfTarget = [target](const auto& shadow) { return shadow->target() == target; };
    // A target has at most one trail: a known one is started again with the new colour, otherwise
    // one is added at the end.
    auto known = std::find_if(shadowEffects_.begin(), shadowEffects_.end(), isOfTarget);
    if (known == shadowEffects_.end()) known = shadowEffects_.insert(known, makeRef<ShadowEffectView>(target, effectLayer_));
    (*known)->start(r, g, b);
}

// Just marks the trail; it stays in the list until its render returns false in renderAnimate.
void EffectCtrl::endShadow(Node* target)
{
    for (const auto& shadow : shadowEffects_)
        if (shadow->target() == target) shadow->stopShadow = true;
}
