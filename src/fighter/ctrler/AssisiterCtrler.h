#pragma once
#include "fighter/ctrler/FighterEffectCtrl.h"
#include "fighter/ctrler/OwnedSpriteCtrler.h"
#include "fighter/models/FighterHitModel.h"
#include "fighter/vos/AttackerParams.h"
#include "fighter/vos/BulletParams.h"
#include <optional>

class Assister;

/// The handle by which an assist's movie defines and drives it.
class AssisiterCtrler : public OwnedSpriteCtrler {
public:
    explicit AssisiterCtrler(Assister* assister);

    FighterHitModel hitModel;
    FighterEffectCtrl effect;

    void defineAction(const std::string& id, const HitRecord& record) { hitModel.addHitVO(id, record); }
    IGameSprite* getTarget() const;
    IGameSprite* getOwner() const;
    void setApplyG(bool v);
    void finish(bool showEffect = true);

    /// To the target, plus x along the facing and y. An axis without a value stays.
    void moveToTarget(std::optional<double> x = {}, std::optional<double> y = {}, bool setDirect = true);
    void setDirectToTarget();
    /// The owner's target was just hit by that blow; then plays the label, if there is one.
    bool justHit(std::string_view hitId, std::string_view playFrame = {}, bool includeDefense = false);
    /// The child of that name flies off as a bullet, or acts as an attacker. One that is not there yet is awaited.
    void fire(BulletChild mcName, const BulletParams& params = {});
    void addAttacker(AttackerChild mcName, const AttackerParams& params = {});

private:
    Assister* assister_;
};
