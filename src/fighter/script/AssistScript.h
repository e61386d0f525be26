#pragma once
#include "fighter/ctrler/AssisiterCtrler.h"
#include "fighter/script/FighterScript.h"

/// The root of an assist's movie: from frame 2 on it is the whole appearance. Its table of blows is the cues of frame 0.
/// `effect()` is its own; `fighter()` and `mc()` are those of the fighter whom it serves.
class AssistScript : public FighterScript, public SetsAssistCtrler {
public:
    static const CueTable& cues();

    /// Throws ScriptError before it is handed over.
    AssisiterCtrler& assist() const { return *ScriptRef(assist_); }
    FighterCtrler& fighter() const override { return *ScriptRef(assist().owner_fighter_ctrler()); }
    FighterEffectCtrl& effect() const override { return assist().effect; }
    FighterMcCtrler& mc() const override { return *ScriptRef(assist().owner_mc_ctrler()); }

    void hit(const HitRecord& record) { assist().defineAction(record.id, record); }

    void setAssistCtrler(AssisiterCtrler* handle) override
    {
        assist_ = handle;
        if (handle) frame(0);
    }

private:
    AssisiterCtrler* assist_ = nullptr;
};
