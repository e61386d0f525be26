#pragma once
#include "fighter/ctrler/FighterCtrler.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "fighter/script/HandleSetters.h"
#include "fighter/script/MovieScript.h"
#include <map>

class FormScript;

/// The root of a fighter's movie: holds the handles, and brings the form of each of its frames to life.
class FighterRoot : public MovieScript, public SetsFighterCtrler, public SetsEffectCtrler, public SetsFighterMcCtrler {
public:
    /// Values that scripts keep beyond a form or a round; other movies may read and write them. 0 until written.
    std::map<std::string, double> fields;

    /// The handles; each throws ScriptError while it is not there.
    FighterCtrler& fighter() const;
    FighterEffectCtrl& effect() const;
    FighterMcCtrler& mc() const;
    /// The action clip of the form on show.
    Clip& form() const;

    void setFighterCtrler(FighterCtrler* handle) override { fighter_ = handle; }
    void setEffectCtrler(FighterEffectCtrl* handle) override { effect_ = handle; }
    void setFighterMcCtrler(FighterMcCtrler* handle) override { mc_ = handle; }

    /// Frame 1 holds no form. Any other defines the form of its child "mc" and starts it.
    void frame(int n) override;

private:
    FighterCtrler* fighter_ = nullptr;
    FighterEffectCtrl* effect_ = nullptr;
    FighterMcCtrler* mc_ = nullptr;
};
