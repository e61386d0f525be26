#pragma once
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterAttackerCtrler.h"
#include "fighter/script/FighterRoot.h"

/// The frame scripts of a clip that `addAttacker` sends into the fight.
class AttackerScript : public MovieScript, public SetsAttackerCtrler {
public:
    /// Throws ScriptError before the clip has been sent off.
    FighterAttackerCtrler& attacker() const;
    /// The handles of the fighter who sent it. Each throws ScriptError without one.
    FighterCtrler& fighter() const;
    FighterEffectCtrl& effect() const;
    FighterMcCtrler& mc() const;

    void setAttackerCtrler(FighterAttackerCtrler* handle) override { attacker_ = handle; }

private:
    FighterAttackerCtrler* attacker_ = nullptr;
};
