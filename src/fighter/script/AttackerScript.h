#pragma once
#include "fighter/script/FighterScript.h"

/// A clip that `addAttacker` sends into the fight. `fighter()` and the others are those of the fighter who sent it.
class AttackerScript : public FighterScript, public SetsAttackerCtrler {
public:
    static const CueTable& cues();

    FighterAttackerCtrler& attacker() const;
    FighterRoot& root() const override;
    FighterCtrler& fighter() const override;
    FighterEffectCtrl& effect() const override;
    FighterMcCtrler& mc() const override;

    void setAttackerCtrler(FighterAttackerCtrler* handle) override { attacker_ = handle; }

private:
    FighterAttackerCtrler* attacker_ = nullptr;
};
