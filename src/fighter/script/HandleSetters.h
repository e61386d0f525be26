#pragma once

class AssisiterCtrler;
class FighterAttackerCtrler;
class FighterCtrler;
class FighterEffectCtrl;
class FighterMcCtrler;

// What the engine hands to a movie: it asks the script of the clip for these. The handles live as long as their sprite.

struct SetsFighterCtrler {
    virtual void setFighterCtrler(FighterCtrler* handle) = 0;
};
struct SetsEffectCtrler {
    virtual void setEffectCtrler(FighterEffectCtrl* handle) = 0;
};
struct SetsFighterMcCtrler {
    virtual void setFighterMcCtrler(FighterMcCtrler* handle) = 0;
};
/// The clip of an attacker: handed over before its own frame 1 runs, and before its owner is known.
struct SetsAttackerCtrler {
    virtual void setAttackerCtrler(FighterAttackerCtrler* handle) = 0;
};
/// The root of an assist's movie.
struct SetsAssistCtrler {
    virtual void setAssistCtrler(AssisiterCtrler* handle) = 0;
};
