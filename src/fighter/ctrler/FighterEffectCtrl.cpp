/*
 * Translates one sprite's effect requests into calls on the shared EffectCtrl, adding its
 * position, facing and display. Since other sprites use the same EffectCtrl, flags record which
 * shake, shadow, bisha or ghost step was begun here, and some of the end methods consult them.
 * Faces are stored by id, to be shown during a bisha or a transformation.
 */
#include "fighter/ctrler/FighterEffectCtrl.h"
#include "Debugger.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/GameLogic.h"
#include "ctrl/SoundCtrl.h"
#include "fighter/FighterMain.h"

void FighterEffectCtrl::destory() { faces_.clear(); }

void FighterEffectCtrl::setBishaFace(const std::string& id, const Cutout& face)
{
    faces_[id] = face;
    // The face defined last is the one showNewForm() presents, so the order of definitions
    // matters.
    newestFace_ = id;
}

Ref<Picture> FighterEffectCtrl::face(std::string_view id) const
{
    // An empty id means no face was wanted and passes silently; an unknown id is logged. Both
    // yield null.
    if (id.empty()) return nullptr;
    const auto found = faces_.find(id);
    if (found != faces_.end()) return makeRef<Picture>(found->second);
    Debugger::errorMsg("未定义必杀特写:" + std::string(id));
    return nullptr;
}

void FighterEffectCtrl::shine(unsigned color) { EffectCtrl::I().shine(color, color == 0xffffff ? 0.3 : 0.2); }
// Strength is doubled and time multiplied by 1000: powX 3 and time 0.5 go out as 6 and 500.
// startShake() passes its strength unchanged.
void FighterEffectCtrl::shake(double powX, double powY, double time) { EffectCtrl::I().shake(2 * powX, 2 * powY, time * 1000); }

void FighterEffectCtrl::startShake(double powX, double powY)
{
    isShakeIng_ = true;
    EffectCtrl::I().startShake(powX, powY);
}

void FighterEffectCtrl::endShake()
{
    // Without the flag, this would also stop a shake that another sprite had started.
    if (isShakeIng_) EffectCtrl::I().endShake();
    isShakeIng_ = false;
}

void FighterEffectCtrl::shadow(double r, double g, double b)
{
    isShadowIng_ = true;
    EffectCtrl::I().startShadow(target_->getDisplay(), int(r), int(g), int(b));
}

void FighterEffectCtrl::endShadow()
{
    if (isShadowIng_) EffectCtrl::I().endShadow(target_->getDisplay());
    isShadowIng_ = false;
}

void FighterEffectCtrl::dash()
{
    EffectCtrl::I().doEffectById(target_->isInAir ? "dash_air" : "dash", target_->x, target_->y, target_->direct());
}

void FighterEffectCtrl::bisha(bool isSuper, FaceId face)
{
    inBisha_ = true;
    EffectCtrl::I().bisha(target_, isSuper, this->face(face));
}

void FighterEffectCtrl::endBisha()
{
    inBisha_ = false;
    EffectCtrl::I().endBisha();
}

void FighterEffectCtrl::endOwnBisha()
{
    // Unlike endBisha(), leaves the shared effect alone unless this sprite began it.
    if (inBisha_) endBisha();
}

void FighterEffectCtrl::startDrevai(FaceId face)
{
    if (!target_->asFighter()) throw ScriptError("only a fighter transforms");
    EffectCtrl::I().drevai(target_, this->face(face));
}

void FighterEffectCtrl::endDrevai()
{
    const FighterMain* const fighter = target_->asFighter();
    if (!fighter) throw ScriptError("only a fighter transforms");
    // Outside the transforming state the call does nothing, so a script may reach it without
    // having transformed.
    if (fighter->actionState == FighterActionState::DREVAI_ING) EffectCtrl::I().endDrevai();
}

void FighterEffectCtrl::showNewForm() { EffectCtrl::I().changeFace(target_->asFighter(), face(newestFace_)); }

void FighterEffectCtrl::walk()
{
    static const std::vector<std::string> steps{"step1", "step2", "step3"};
    if (inGhostStep_) EffectCtrl::I().doEffectById("ghost_step", target_->x, target_->y, target_->direct());
    else SoundCtrl::I().playAssetSoundRandom(steps);
}

void FighterEffectCtrl::jump() { EffectCtrl::I().jumpEffect(target_->getDisplay()->x, target_->getDisplay()->y); }
void FighterEffectCtrl::jumpAir() { EffectCtrl::I().jumpAirEffect(target_->getDisplay()->x, target_->getDisplay()->y); }
void FighterEffectCtrl::touchFloor() { EffectCtrl::I().touchFloorEffect(target_->getDisplay()->x, landingY()); }
void FighterEffectCtrl::hitFloor(int type) { EffectCtrl::I().hitFloorEffect(type, target_->getDisplay()->x, landingY()); }

double FighterEffectCtrl::landingY() const
{
    // Picks the higher point on screen, as y grows downwards: a display at 500 and a sprite at 450
    // with height 30 give 480.
    return std::min(target_->getDisplay()->y, target_->y + GameLogic::heightOf(target_));
}

void FighterEffectCtrl::slowDown(double time) { EffectCtrl::I().slowDown(1.5, time * 1000); }

void FighterEffectCtrl::energyExplode() { EffectCtrl::I().energyExplode(target_); }
void FighterEffectCtrl::replaceSkill() { EffectCtrl::I().replaceSkill(target_); }

void FighterEffectCtrl::ghostStep()
{
    inGhostStep_ = true;
    // Goes through shadow(), so the shadow flag is shared: endGhostStep() also ends a shadow
    // started separately.
    shadow(0, 0, 255);
    EffectCtrl::I().ghostStep(target_);
}

void FighterEffectCtrl::endGhostStep()
{
    inGhostStep_ = false;
    endShadow();
    EffectCtrl::I().endGhostStep();
}
