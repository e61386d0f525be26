/*
 * Joins a fighter to its movie: it creates the controllers for effects, voices, blows and action
 * clips, and serves the movie's scripts with definitions, questions about the opponent and
 * placement. initFighter() must come first, since it sets the fighter and creates the controllers
 * that the other methods use. initMc() then attaches the action clip of each form, and doDrevai()
 * moves the root clip on to the next form. During the fight, render calls pass to the action
 * controller, while the box queries convert its clip boxes to world boxes.
 */
#include "fighter/ctrler/FighterCtrler.h"
#include "Debugger.h"
#include "ctrl/GameLogic.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "fighter/script/HandleSetters.h"
#include "fighter/utils/worldBox.h"
#include "state/GameState.h"

FighterCtrler::FighterCtrler() = default;
// Defined here, where FighterMcCtrler is a complete type; the header only declares it, and
// unique_ptr needs the full type to delete it.
FighterCtrler::~FighterCtrler() = default;

// ---- life

void FighterCtrler::initFighter(FighterMain* fighter)
{
    // Must be set before self() is called below, which reads the root clip from it.
    fighter_ = fighter;
    hitModel = std::make_unique<FighterHitModel>(fighter);
    voiceCtrl_ = std::make_unique<FighterVoiceCtrler>();

    ClipScript* const root = self()->script();
    // The root script has to implement both setter interfaces. A movie lacking either one stops
    // the setup with an exception.
    const auto effectSetter = dynamic_cast<SetsEffectCtrler*>(root);
    if (!effectSetter) throw std::runtime_error("初始化效果接口失败，SWF未定义setEffectCtrler()");
    effectCtrl_ = std::make_unique<FighterEffectCtrl>(fighter);
    effectSetter->setEffectCtrler(effectCtrl_.get());

    const auto mcSetter = dynamic_cast<SetsFighterMcCtrler*>(root);
    if (!mcSetter) throw std::runtime_error("初始化效果接口失败，SWF未定义setFighterMcCtrler()");
    fighterMcCtrl_ = std::make_unique<FighterMcCtrler>(fighter);
    // The action controller borrows the effect controller, which is why the effect controller is
    // made first.
    fighterMcCtrl_->effectCtrler = effectCtrl_.get();
    mcSetter->setFighterMcCtrler(fighterMcCtrl_.get());
}

void FighterCtrler::initMc(Clip* mc)
{
    if (!mc) throw ScriptError("FighterCtrler.initMc Error :: mc is null!");
    const auto driver = makeRef<FighterMC>();
    driver->initlize(mc, fighter_, fighterMcCtrl_.get());
    // The flag is cleared as it is read, so one transformation plays the opening once; a clip
    // attached without a transformation skips this block.
    if (std::exchange(doingDrevai_, false)) {
        fighter_->actionState = FighterActionState::DREVAI_ING;
        driver->goFrame("开场");
        effectCtrl_->showNewForm();
    }
}

void FighterCtrler::doDrevai()
{
    const int form = self()->currentFrame();
    // Raised before the step so that an initMc() run while the next form appears already sees it.
    doingDrevai_ = true;
    self()->nextFrame();
    if (self()->currentFrame() != form) return;
    doingDrevai_ = false;                               // the last form: the match must not stay frozen
    effectCtrl_->endBisha();
    fighterMcCtrl_->idle();
}

void FighterCtrler::destory()
{
    // The checks allow teardown after a setup that stopped halfway. The controllers are told to
    // let go here but are freed only with this object.
    if (fighterMcCtrl_) fighterMcCtrl_->destory();
    if (effectCtrl_) effectCtrl_->destory();
    if (voiceCtrl_) voiceCtrl_->destory();
    if (hitModel) hitModel->destory();
}

void FighterCtrler::setActionCtrl(IFighterActionCtrl* ctrler)
{
    // Before initFighter() there is nothing to receive the command source, so it is logged and
    // dropped, not kept for later.
    if (fighterMcCtrl_) fighterMcCtrl_->setActionCtrler(ctrler);
    else Debugger::log("设置ctrler失败！");
}

void FighterCtrler::render()
{
    if (fighterMcCtrl_) fighterMcCtrl_->render();
}

void FighterCtrler::renderAnimate()
{
    if (fighterMcCtrl_) fighterMcCtrl_->renderAnimate();
}

// ---- what the fighter is like

void FighterCtrler::defineAction(const std::string& id, const HitRecord& record) { hitModel->addHitVO(id, record); }

void FighterCtrler::defineBishaFace(const std::string& id, std::string_view picture)
{
    if (const Cutout* const face = self()->movie().picture(picture)) effectCtrl_->setBishaFace(id, *face);
    else Debugger::log(self()->movie().name() + " has no picture " + std::string(picture));
}

void FighterCtrler::setVoice(int id, const std::vector<std::string>& sounds)
{
    std::vector<Ref<Sound>> found;
    // A missing sound is logged and skipped while the others still count. If none is found, the
    // voice is set to an empty list.
    for (const std::string_view name : sounds)
        if (Sound* const sound = self()->movie().sound(name)) found.push_back(sound);
        else Debugger::log(self()->movie().name() + " has no sound " + std::string(name));
    voiceCtrl_->setVoice(id, std::move(found));
}

void FighterCtrler::defineHurtSound(const std::vector<std::string>& sounds) { setVoice(FighterVoice::HURT, sounds); }
void FighterCtrler::defineHurtFlySound(const std::vector<std::string>& sounds)
{
    setVoice(FighterVoice::HURT_FLY, sounds);
}
void FighterCtrler::defineDieSound(const std::vector<std::string>& sounds) { setVoice(FighterVoice::DIE, sounds); }

double FighterCtrler::hp() const { return fighter_->hp; }
void FighterCtrler::setHp(double v)
{
    fighter_->hp = fighter_->hpMax = v;
    // The fraction is cut off: 1050.5 leaves hp and hpMax at 1050.5 but customHpMax at 1050.
    fighter_->customHpMax = int(v);
}
double FighterCtrler::energy() const { return fighter_->energyMax; }
// Fills the current energy along with the maximum, whereas energy() reports only the maximum.
void FighterCtrler::setEnergy(double v) { fighter_->energy = fighter_->energyMax = v; }
double FighterCtrler::speed() const { return fighter_->speed; }
void FighterCtrler::setSpeed(double v) { fighter_->speed = v; }
double FighterCtrler::jumpPower() const { return fighter_->jumpPower; }
void FighterCtrler::setJumpPower(double v) { fighter_->jumpPower = v; }
double FighterCtrler::heavy() const { return fighter_->heavy; }
void FighterCtrler::setHeavy(double v) { fighter_->heavy = v; }
int FighterCtrler::defenseType() const { return fighter_->defenseType; }
void FighterCtrler::setDefenseType(int v) { fighter_->defenseType = v; }
void FighterCtrler::addHp(double v) { fighter_->addHp(v); }
void FighterCtrler::addHpPercent(double v) { fighter_->addHp(fighter_->hpMax * v); }
void FighterCtrler::loseHp(double v) { fighter_->loseHp(v); }
void FighterCtrler::loseHpPercent(double v) { fighter_->loseHp(fighter_->hpMax * v); }

// ---- the opponent

ScriptRef<Clip> FighterCtrler::self() const { return fighter_->getDisplay(); }

ScriptRef<Clip> FighterCtrler::target() const
{
    IGameSprite* const target = fighter_->getCurrentTarget();
    return target ? target->getDisplay() : nullptr;
}

ScriptRef<FighterMain> FighterCtrler::getTargetSP() const
{
    IGameSprite* const target = fighter_->getCurrentTarget();
    // Null as well when the current target exists but is no fighter; getTargetState() and
    // justHit() rely on this.
    return target ? target->asFighter() : nullptr;
}

int FighterCtrler::getTargetState() const
{
    const FighterMain* const target = getTargetSP();
    return target ? target->actionState : 0;
}

void FighterCtrler::setTargetVelocity(double x, double y)
{
    IGameSprite* const target = fighter_->getCurrentTarget();
    // A target that is not a BaseGameSprite has no velocity to set here and is passed over.
    if (BaseGameSprite* const base = target ? target->asBase() : nullptr) base->setVelocity(x, y);
}

void FighterCtrler::setTargetDamping(double x, double y)
{
    IGameSprite* const target = fighter_->getCurrentTarget();
    if (BaseGameSprite* const base = target ? target->asBase() : nullptr) base->setDamping(x, y);
}

bool FighterCtrler::targetInRange(const std::optional<Range>& rx, const std::optional<Range>& ry) const
{
    const Clip* const other = target();
    if (!other) return false;
    // Distance along the facing: standing at 400 and facing -1, a target at 300 is 100 ahead, and
    // one at 450 is -50, that is, behind. The vertical value is positive when the target is lower.
    const double ahead = (other->x - self()->x) * fighter_->direct(), below = other->y - self()->y;
    const auto within = [](const std::optional<Range>& range, double v) {
        // Both bounds are included, and an axis without a range passes.
        return !range || (range->min <= v && v <= range->max);
    };
    return within(rx, ahead) && within(ry, below);
}

bool FighterCtrler::justHit(HitId hitId, bool includeDefense) const
{
    const FighterMain* const target = getTargetSP();
    if (!target) return false;
    // Being hurt outranks guarding: if the target is hurt by another blow, the answer is false
    // even when defenseHit matches.
    if (target->hurtHit) return target->hurtHit->id == hitId;
    return includeDefense && target->defenseHit && target->defenseHit->id == hitId;
}

// ---- where the fighter stands

void FighterCtrler::setDirectToTarget()
{
    if (const IGameSprite* const target = fighter_->getCurrentTarget()) fighter_->setDirect(fighter_->x < target->x ? 1 : -1);
}

void FighterCtrler::moveOnce(double x, double y)
{
    fighter_->x += x * fighter_->direct();
    fighter_->y += y;
}

void FighterCtrler::moveToTarget(std::optional<double> x, std::optional<double> y, bool setDirect)
{
    const IGameSprite* const target = fighter_->getCurrentTarget();
    if (!target) return;
    if (x) {
        const GameState* const stage = GameCtrl::I().gameState;
        const MapMain* const map = stage ? stage->getMap() : nullptr;
        // Uses the facing held before setDirectToTarget() may turn the fighter at the end.
        fighter_->x = target->x + *x * fighter_->direct();
        // A positive offset is flipped away from a near edge, whatever the facing. With x 50, a
        // target at 30 puts the fighter at 80; with the map's right at 1000, a target at 980 puts
        // him at 930. The left edge is taken as 0, and the right edge is tested only when a map is
        // present.
        if (*x > 0 && target->x < *x) fighter_->x = target->x + *x;                         // no room behind a cornered target
        else if (*x > 0 && map && target->x > map->right - *x) fighter_->x = target->x - *x;
    }
    if (y) fighter_->y = target->y + *y;
    if (setDirect) setDirectToTarget();
}

void FighterCtrler::setCross(bool v) { fighter_->isCross = v; }

// ---- boxes

Rect FighterCtrler::getCurrentRect(const Rect& rect) const { return worldBox(rect, *fighter_); }

std::span<HitVO* const> FighterCtrler::getCurrentHits()
{
    // The list is reused, so an earlier span is no longer valid after this call. Without an action
    // clip the result is empty.
    currentHits_.clear();
    if (FighterMC* const mc = fighterMcCtrl_->getFighterMc()) {
        // Boxes are passed to reachGround() only in an air action whose clip has a child named
        // "ground".
        const bool onGround = fighterMcCtrl_->isAirAction() && mc->clip()->child("ground");
        for (const HitArea& hit : mc->getCurrentHitArea()) {
            hit.hitVO->currentArea = getCurrentRect(hit.area);
            if (onGround) GameLogic::reachGround(*hit.hitVO->currentArea, fighter_);
            currentHits_.push_back(hit.hitVO);
        }
    }
    return currentHits_;
}

std::optional<Rect> FighterCtrler::inWorld(const std::optional<Rect>& rect) const
{
    return rect ? std::optional(getCurrentRect(*rect)) : std::nullopt;
}

std::optional<Rect> FighterCtrler::getBodyArea() const
{
    const FighterMC* const mc = fighterMcCtrl_->getFighterMc();
    // Between action clips there is no body box, so callers must expect an empty result.
    return mc ? inWorld(mc->getCurrentBodyArea()) : std::nullopt;
}

std::optional<Rect> FighterCtrler::getHitCheckRect(std::string_view name) const
{
    return inWorld(fighterMcCtrl_->getFighterMc()->getCheckHitRect(name));
}

std::optional<Rect> FighterCtrler::getHitRange(std::string_view id)
{
    return inWorld(fighterMcCtrl_->getFighterMc()->getHitRange(id));
}
