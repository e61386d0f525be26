/*
 * Keeps a fighter's gauges, the blows he deals and takes, his target and his brief spells of
 * protection, and passes actions on to his controller. initlize() must come first, since many
 * methods use the controller unchecked. In a tick renderControl() lets the controller act and then
 * limits the gauges, renderAnimate() refills them, plays the action and renews protection, and
 * renderDecision() prepares the next commands. actionState ties these together: it sets the energy
 * refill, whether a blow is recorded and how death looks.
 */
#include "fighter/FighterMain.h"
#include "ctrl/GameLogic.h"
#include "data/FighterVO.h"
#include "data/TeamVO.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "fighter/models/HitType.h"
#include "fighter/script/HandleSetters.h"
#include <algorithm>

using State = FighterActionState;

FighterMain::FighterMain(Clip* mainMc) : BaseGameSprite(mainMc) {}
FighterMain::~FighterMain() = default;

// ---- life

void FighterMain::initlize()
{
    const auto setter = dynamic_cast<SetsFighterCtrler*>(getDisplay()->script());
    if (!setter) throw std::runtime_error("初始化失败，SWF未定义setFighterCtrler()");
    fighterCtrl_ = std::make_unique<FighterCtrler>();
    // The handle is given before the jump to the form, so that scripts on the form's frame find it
    // in place. The check after the jump relies on the form having registered its FighterMC by
    // then.
    setter->setFighterCtrler(fighterCtrl_.get());
    fighterCtrl_->initFighter(this);
    getDisplay()->gotoAndStop(data ? data->startFrame + 1 : 2);
    if (!getMC())
        throw std::runtime_error(
            getDisplay()->movie().name() + " has no form on frame " + std::to_string(getDisplay()->currentFrame()));
}

void FighterMain::setActionCtrl(IFighterActionCtrl* ctrler)
{
    // Before initlize() the call has no effect, and the command source is not initialised either.
    if (!fighterCtrl_) return;
    fighterCtrl_->setActionCtrl(ctrler);
    ctrler->initlize();
}

FighterMC* FighterMain::getMC() const { return fighterCtrl_ ? fighterCtrl_->getMcCtrl()->getFighterMc() : nullptr; }

void FighterMain::destory(bool dispose)
{
    if (!dispose || isDestoryed()) return;
    if (fighterCtrl_) {
        // The root script holds plain pointers into the controller; they are taken back before it
        // is torn down. The base class comes last, because the display is needed until then.
        ClipScript* const root = getDisplay()->script();
        if (const auto setter = dynamic_cast<SetsFighterCtrler*>(root)) setter->setFighterCtrler(nullptr);
        if (const auto setter = dynamic_cast<SetsEffectCtrler*>(root)) setter->setEffectCtrler(nullptr);
        if (const auto setter = dynamic_cast<SetsFighterMcCtrler*>(root)) setter->setFighterMcCtrler(nullptr);
        fighterCtrl_->destory();
    }
    getDisplay()->gotoAndStop(1);
    targetTeams.clear();
    currentTarget_ = nullptr;
    hurtHit = defenseHit = nullptr;
    clearHurtHits();
    BaseGameSprite::destory(true);
}

void FighterMain::renderControl()
{
    if (isDestoryed()) return;
    if (fighterCtrl_) fighterCtrl_->render();
    // Clamped after the controller has run, so that whatever it or a blow added or took away ends
    // within the gauge's range.
    hp = std::clamp(hp, 0.0, hpMax);
    qi = std::clamp(qi, 0.0, qiMax);
    fzqi = std::clamp(fzqi, 0.0, fzqiMax);
}

void FighterMain::renderAnimate()
{
    BaseGameSprite::renderAnimate();
    // The base step may have destroyed him.
    if (isDestoryed()) return;
    renderEnergy();
    if (fzqi < fzqiMax) fzqi += GameConfig::FUZHU_QU_ADD_PERFRAME;
    if (fighterCtrl_) fighterCtrl_->renderAnimate();
    // Both keep him safe anew on each tick: idle() would end it
    renderExplode();
    // Coming after renderExplode(), an escape still running overrides the protection that the end
    // of a burst lifts. The step from 1 to 0 makes him open to blows again.
    if (replaceSkillFrame_ > 0) isAllowBeHit = --replaceSkillFrame_ == 0;
}

void FighterMain::renderDecision()
{
    if (fighterCtrl_) fighterCtrl_->getMcCtrl()->renderDecision();
}

// ---- gauges

void FighterMain::renderEnergy()
{
    // Spending restarts this pause, so energy does not refill while he keeps using it.
    if (energyAddGap_ > 0) {
        --energyAddGap_;
    } else if (energy < energyMax) {
        if (energyOverLoad) {
            energy += GameConfig::ENERGY_ADD_OVER_LOAD_PERFRAME;
            // The overload ends only when energy has passed the resume level, not as soon as it
            // leaves 0.
            energyOverLoad = energy <= GameConfig::ENERGY_ADD_OVER_LOAD_RESUME;
        } else {
            energy += actionState == State::DEFENCE_ING ? GameConfig::ENERGY_ADD_DEFENSE : GameConfig::ENERGY_ADD_NORMAL;
        }
    }
}

// With allowOverflow he may spend more than he has, once: at energy 20 a cost of 30 passes,
// useEnergy() then sets energy to 0 and the overload, and further overspending is refused until it
// ends. Spending down to exactly 0 causes no overload.
bool FighterMain::hasEnergy(double v, bool allowOverflow) const { return energy >= v || (allowOverflow && !energyOverLoad); }

void FighterMain::useEnergy(double v)
{
    energy -= v;
    energyAddGap_ = int(GameConfig::USE_ENERGY_CD * GameConfig::FPS_ANIMATE);
    if (energy >= 0) return;
    energy = 0;
    energyOverLoad = true;
}

bool FighterMain::useQi(double v)
{
    if (qi < v) return false;
    qi -= v;
    return true;
}

void FighterMain::addQi(double v) { qi = std::min(qi + v, qiMax); }

// ---- blows

void FighterMain::setAttackRate(double rate)
{
    BaseGameSprite::setAttackRate(rate);
    if (fighterCtrl_) fighterCtrl_->hitModel->setPowerRate(rate);
}

std::span<HitVO* const> FighterMain::getCurrentHits()
{
    // The burst's blow takes the place of the action's own blows on frames 7 to 1.
    if (explodeHitFrame_ > 0 && explodeHitFrame_ < 8) return explodeHits_;
    return fighterCtrl_ ? fighterCtrl_->getCurrentHits() : std::span<HitVO* const>();
}

std::optional<Rect> FighterMain::getBodyArea() { return fighterCtrl_ ? fighterCtrl_->getBodyArea() : std::nullopt; }

std::optional<Rect> FighterMain::getArea()
{
    if (const auto body = getBodyArea()) area_ = body;
    return area_;
}

std::optional<Rect> FighterMain::getHitRange(std::string_view id)
{
    return fighterCtrl_ ? fighterCtrl_->getHitRange(id) : std::nullopt;
}

void FighterMain::hit(HitVO* hitvo, IGameSprite* target)
{
    BaseGameSprite::hit(hitvo, target);
    // Only blows on fighters fill the gauge, by the blow's power and up to a limit per hit;
    // GameLogic is told of every hit.
    if (target && target->asFighter()) {
        const double rate = hitvo->isBisha() ? GameConfig::QI_ADD_HIT_BISHA_RATE : GameConfig::QI_ADD_HIT_RATE;
        addQi(std::min(hitvo->power * rate, GameConfig::QI_ADD_HIT_MAX));
    }
    GameLogic::hitTarget(hitvo, this, target);
}

void FighterMain::beHit(HitVO* hitvo, const std::optional<Rect>& hitRect)
{
    if (!isAllowBeHit) return;
    // This goes first because it settles actionState, which decides below whether the blow joins
    // the list. A blow that leaves him in another state, such as guarding, still gives qi but is
    // not counted as a hurt.
    fighterCtrl_->getMcCtrl()->beHit(hitvo, hitRect);
    addQi(std::min(hitvo->power * GameConfig::QI_ADD_HURT_RATE, GameConfig::QI_ADD_HURT_MAX));
    if (actionState == State::HURT_ING || actionState == State::HURT_FLYING) currentHurts_.push_back(hitvo);
}

int FighterMain::currentHurtDamage() const
{
    int damage = 0;
    for (const Ref<HitVO>& hurt : currentHurts_) damage += hurt->getDamage();
    return damage;
}

int FighterMain::timesHurtBy(const HitVO& hitvo) const
{
    // Compared by id, so separate objects of the same blow count together.
    return int(std::ranges::count_if(currentHurts_, [&](const Ref<HitVO>& hurt) { return hurt->id == hitvo.id; }));
}

bool FighterMain::hurtBreakHit() const
{
    return std::any_of(currentHurts_.begin(), currentHurts_.end(), [](const Ref<HitVO>& hurt) { return hurt->isBreakDef; });
}

// ---- targets

const std::vector<IGameSprite*>& FighterMain::getTargets()
{
    targets_.clear();
    for (const TeamVO* const team : targetTeams) team->getAliveChildren(targets_);
    return targets_;
}

IGameSprite* FighterMain::getCurrentTarget()
{
    const FighterMain* const current = currentTarget_ ? currentTarget_->asFighter() : nullptr;
    if (current && current->isAlive) return currentTarget_;
    const auto rank = [](IGameSprite* candidate) {
        // Anything without a body box ranks last, even a fighter: an assist with a box is
        // preferred to a fighter without one. Among equals the first in the list wins.
        if (!candidate->getBodyArea()) return 5;
        return candidate->asFighter() ? 0 : candidate->asBase() ? 1 : 2;
    };
    const auto& targets = getTargets();
    const auto best = std::min_element(targets.begin(), targets.end(), [&](auto a, auto b) { return rank(a) < rank(b); });
    // When the current target is a dead fighter, only another fighter replaces him; otherwise he
    // stays the target. With no fighter as target, the best candidate is taken, so an assist gives
    // way as soon as a fighter ranks first.
    if (best != targets.end() && (!current || (*best)->asFighter())) currentTarget_ = *best;
    return currentTarget_;
}

// ---- what the match asks for

void FighterMain::jump()
{
    // Fall speed gathered so far is cleared, so a jump in mid-air does not lose height to it.
    setFallSpeed(0);
    setVelocity(0, -jumpPower);
    setDamping(0, GameConfig::JUMP_DAMPING);
}

void FighterMain::sayIntro() { fighterCtrl_->getMcCtrl()->sayIntro(); }
void FighterMain::win() { fighterCtrl_->getMcCtrl()->doWin(); }
void FighterMain::lose() { fighterCtrl_->getMcCtrl()->doLose(); }
void FighterMain::idle() { fighterCtrl_->getMcCtrl()->idle(); }

void FighterMain::die()
{
    hp = 0;
    isAlive = false;
    // If he is already hurt or falling, that sequence goes on instead of starting a new fall. Once
    // he lies down, FighterMC sees isAlive false and sets DEAD.
    if (!State::isHurting(actionState) && actionState != State::DEAD) getMC()->playHurtDown();
}

void FighterMain::relive()
{
    // hp is not restored here; it stays as die() left it unless the caller fills it.
    isAlive = true;
    idle();
}

bool FighterMain::hasDrevai() { return getMC()->checkFrame("drevai"); }

// ---- energy burst and escape

void FighterMain::energyExplode()
{
    fighterCtrl_->getEffectCtrl()->energyExplode();
    explodeHitVO_ =
        makeRef<HitVO>(HitRecord{.power = 50, .hitType = HitType::MAGIC_HEAVY, .hitx = 15.0 * direct(), .hurtType = 1});
    explodeHitVO_->currentArea = fighterCtrl_->getCurrentRect({-100, -200, 200, 210});
    // A plain pointer for the span that getCurrentHits() returns; explodeHitVO_ owns the blow and
    // must live as long as frames 7 to 1 last.
    explodeHits_[0] = explodeHitVO_;
    // Counted down by renderExplode(): 9 passes, 8 returns him to idle, 7 to 1 carry the blow, and
    // 0 releases it and ends the protection.
    explodeHitFrame_ = 10;
    isAllowBeHit = false;
}

void FighterMain::renderExplode()
{
    if (explodeHitFrame_ <= 0) return;
    --explodeHitFrame_;
    if (explodeHitFrame_ == 8) idle();
    if (explodeHitFrame_ == 0) explodeHitVO_ = nullptr;
    // Set after idle(), which would otherwise leave him open in the middle of the burst.
    isAllowBeHit = explodeHitFrame_ == 0;
}

void FighterMain::replaceSkill()
{
    fighterCtrl_->getEffectCtrl()->replaceSkill();
    move(250 * direct());
    idle();
    // Rendered at once, so that his position and pose are up to date at the new place without
    // waiting for the next tick.
    render();
    renderAnimate();
    // Protection comes after idle() and renderAnimate(), which can both lift it. The counter is
    // set last, so this extra renderAnimate() does not use up one of its 30 ticks.
    isAllowBeHit = false;
    // The move may have carried him past his opponent, so he turns only now; move() above still
    // needed the old facing.
    fighterCtrl_->setDirectToTarget();
    replaceSkillFrame_ = 30;
}
