// Every cue that a fighter's file may hold. What each does, and its usual values, stand in the header of its handle.
#include "fighter/cues/Records.h"
#include "fighter/cues/bindCue.h"
#include "fighter/script/AssistScript.h"
#include "fighter/script/AttackerScript.h"

namespace {
using Action = FighterMcCtrler;
using Effect = FighterEffectCtrl;
using Self = FighterCtrler;
using Attacker = FighterAttackerCtrler;
using Assist = AssisiterCtrler;
using Script = FighterScript;

/// Jumps of the clip that the engine does not hear of. They only move the playhead: it is the engine that plays on.
struct OwnClip {
    Clip& clip;

    void stop() { clip.stop(); }
    // Because the parameter is a Label and not a plain string, bindCue.h reads the word as
    // Named::Label and keeps its own std::string, from which a fresh view is made at each call.
    void gotoAndPlay(Label frame) { clip.gotoAndStop(frame); }
};
}

// With an empty prefix these cues are written bare, as in `setAttack`. The static_cast is not
// checked at run time, so a table that holds these cues must only be run with scripts that are
// FighterScripts; the tables below that inherit from FighterScript::cues() rely on that as well.
template <> struct CueHandle<Action> {
    static constexpr const char* prefix = "";
    static Action& of(MovieScript& script) { return static_cast<FighterScript&>(script).mc(); }
};
// The prefix keeps equal member names apart: `dash` calls FighterMcCtrler, `effect.dash` calls
// FighterEffectCtrl.
template <> struct CueHandle<Effect> {
    static constexpr const char* prefix = "effect.";
    static Effect& of(MovieScript& script) { return static_cast<FighterScript&>(script).effect(); }
};
// Timetable.cpp compares with the full name `fighter.defineBishaFace`, so this prefix can't change
// without the list there.
template <> struct CueHandle<Self> {
    static constexpr const char* prefix = "fighter.";
    static Self& of(MovieScript& script) { return static_cast<FighterScript&>(script).fighter(); }
};
// Only the table of AttackerScript lists cues of this handle. Listing one in a table that other
// scripts run would make the unchecked cast below undefined behaviour.
template <> struct CueHandle<Attacker> {
    static constexpr const char* prefix = "attacker.";
    static Attacker& of(MovieScript& script) { return static_cast<AttackerScript&>(script).attacker(); }
};
template <> struct CueHandle<Assist> {
    static constexpr const char* prefix = "assist.";
    static Assist& of(MovieScript& script) { return static_cast<AssistScript&>(script).assist(); }
};
template <> struct CueHandle<OwnClip> {
    static constexpr const char* prefix = "clip.";
    // Returned by value, unlike the other handles, as an OwnClip is made anew for each call. The
    // `auto&&` in bindCue.h keeps the temporary alive until the cue has returned.
    static OwnClip of(MovieScript& script) { return {script.clip()}; }
};

const CueTable& FighterScript::cues()
{
    // Built on the first call, so it is ready for whoever asks, even during static initialization.
    // Whether `if` can ask a cue follows from its member's return type: one that returns void
    // answers nothing. CUE_OF_OVERLOAD spells out the signature of moveTarget, since a bare
    // `&Handle::member` can't choose among overloads. The cues of Script have no prefix either, so
    // a name shared with Action would find the one of Action, which is listed first.
    static const CueTable table({
        // the action
        CUE(Action, idle), CUE(Action, endAct), CUE(Action, loop), CUE(Action, gotoAndPlay), CUE(Action, gotoAndStop),
        CUE(Action, stop), CUE(Action, justHitToPlay), CUE(Action, addQi), CUE(Action, fire), CUE(Action, addAttacker),
        CUE(Action, getAttacker), CUE(Action, hurtFly),
        // what may follow it
        CUE(Action, setAllAct), CUE(Action, setAirAllAct), CUE(Action, setMove), CUE(Action, setDefense), CUE(Action, setJump),
        CUE(Action, setJumpQuick), CUE(Action, setJumpDown), CUE(Action, setDash), CUE(Action, setDashBack),
        CUE(Action, setAttack), CUE(Action, setSkill1), CUE(Action, setSkill2), CUE(Action, setZhao1), CUE(Action, setZhao2),
        CUE(Action, setZhao3), CUE(Action, setCatch1), CUE(Action, setCatch2), CUE(Action, setBisha), CUE(Action, setBishaUP),
        CUE(Action, setBishaSUPER), CUE(Action, setAttackAIR), CUE(Action, setSkillAIR), CUE(Action, setBishaAIR),
        CUE(Action, setDrevai), CUE(Action, setTouchFloor), CUE(Action, setHitTarget), CUE(Action, setHurtAction),
        CUE(Action, unHoldAttack), CUE(Action, unHoldSkill), CUE(Action, unHoldBisha),
        // movement
        CUE(Action, move), CUE(Action, movePercent), CUE(Action, stopMove), CUE(Action, damping), CUE(Action, dampingPercent),
        CUE(Action, dash), CUE(Action, dashStop), CUE(Action, isApplyG), CUE(Action, setAirMove), CUE(Action, setFly),
        CUE_OF_OVERLOAD(Action, moveTarget, void (Action::*)(const MoveTargetParams&)),

        CUE(Effect, shine), CUE(Effect, shake), CUE(Effect, startShake), CUE(Effect, endShake), CUE(Effect, shadow),
        CUE(Effect, endShadow), CUE(Effect, dash), CUE(Effect, bisha), CUE(Effect, endBisha), CUE(Effect, startDrevai),
        CUE(Effect, endDrevai), CUE(Effect, walk), CUE(Effect, jump), CUE(Effect, jumpAir), CUE(Effect, touchFloor),
        CUE(Effect, hitFloor), CUE(Effect, slowDown),

        CUE(Self, addHp), CUE(Self, addHpPercent), CUE(Self, loseHp), CUE(Self, loseHpPercent), CUE(Self, setTargetVelocity),
        CUE(Self, setTargetDamping), CUE(Self, targetInRange), CUE(Self, justHit), CUE(Self, setDirectToTarget),
        CUE(Self, moveOnce), CUE(Self, moveToTarget), CUE(Self, setCross), CUE(Self, doDrevai), CUE(Self, defineBishaFace),

        CUE(OwnClip, stop), CUE(OwnClip, gotoAndPlay),

        CUE(Script, overlapsTarget), CUE(Script, overlapsTargetBody), CUE(Script, targetIsHurt), CUE(Script, showTarget),
        CUE(Script, mirror), CUE(Script, tellAttacker), CUE(Script, remember), CUE(Script, remembers),
        CUE(Script, hitsUp), CUE(Script, canBeCalled),
    });
    return table;
}

const CueTable& FormScript::cues()
{
    // Calling FighterScript::cues() here completes that table before its kinds are copied. `hit`,
    // `stats` and `sounds` take the records of Records.h and are the bare names that Timetable
    // accepts on frame 0.
    static const CueTable table({CUE(FormScript, hit), CUE(FormScript, stats), CUE(FormScript, sounds)}, &FighterScript::cues());
    return table;
}

const CueTable& AttackerScript::cues()
{
    // The prefix lets these stand beside the inherited cues: `attacker.stop`, `stop` and
    // `clip.stop` are three different calls.
    static const CueTable table({
        CUE(Attacker, move), CUE(Attacker, damping), CUE(Attacker, stop), CUE(Attacker, gotoAndPlay),
        CUE(Attacker, gotoAndStop), CUE(Attacker, setTouchFloor), CUE(Attacker, setHitTarget), CUE(Attacker, endAct),
        CUE(Attacker, removeSelf), CUE(Attacker, moveToTarget), CUE(Attacker, stopFollowTarget), CUE(Attacker, justHit),
        CUE(Attacker, setCrossMap),
    }, &FighterScript::cues());
    return table;
}

const CueTable& AssistScript::cues()
{
    // `hit` is bare because the script is its own handle. `assist.fire` goes to AssisiterCtrler,
    // while the inherited `fire` still goes to FighterMcCtrler.
    static const CueTable table({CUE(AssistScript, hit), CUE(Assist, fire), CUE(Assist, addAttacker)}, &FighterScript::cues());
    return table;
}

// Nothing else refers to these four objects, and being static they can't be reached from elsewhere
// by name: their work is done by their construction during static initialization. They look unused
// but must stay.
static MovieClass<FighterRoot> root("fighter");
static MovieClass<FormScript> form("form");
static MovieClass<AttackerScript> attacker("attacker");
static MovieClass<AssistScript> assist("assist");
