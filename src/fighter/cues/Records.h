/*
 * Spells out, for each record that a cue can take, which written key fills which member. Each
 * `fields` overload sends its record through a chain of `field` calls on the CueArguments, and the
 * record's type picks the overload. The quoted keys are what authors write in a fighter's file, as
 * in `hold=5`, so changing one changes the file format, while a member can be renamed without
 * touching any file.
 */
#pragma once
#include "fighter/cues/CueArguments.h"
#include "fighter/script/FormScript.h"

// The records that cues are given, field by field.

inline void fields(CueArguments& words, HitRecord& hit)
{
    words.field("id", hit.id).field("power", hit.power).field("hitType", hit.hitType).field("hitx", hit.hitx);
    words.field("hity", hit.hity).field("hurtTime", hit.hurtTime).field("hurtType", hit.hurtType);
    // checkDirect and doubleHurtType sit in the nested `more`, yet they are written flat, beside
    // the other fields of the hit.
    words.field("isBreakDef", hit.isBreakDef).field("checkDirect", hit.more.checkDirect);
    words.field("doubleHurtType", hit.more.doubleHurtType);
}

inline void fields(CueArguments& words, FormScript::Stats& stats)
{
    words.field("speed", stats.speed).field("jumpPower", stats.jumpPower).field("heavy", stats.heavy);
    words.field("defenseType", stats.defenseType).field("energy", stats.energy).field("hp", stats.hp);
}

inline void fields(CueArguments& words, FormScript::Sounds& sounds)
{
    words.field("hurt", sounds.hurt).field("fly", sounds.fly).field("die", sounds.die);
}

inline void fields(CueArguments& words, BulletMotion& motion)
{
    words.field("start", motion.start).field("add", motion.add).field("max", motion.max).field("min", motion.min);
    words.field("hit", motion.hit);
}

inline void fields(CueArguments& words, BulletParams& bullet)
{
    words.field("x", bullet.x).field("y", bullet.y).field("hold", bullet.hold).field("hits", bullet.hits).field("hp", bullet.hp);
}

// The two Range types have the same members but are unrelated to each other, so each needs its own
// overload.
inline void fields(CueArguments& words, AttackerPlace::Range& range) { words.field("min", range.min).field("max", range.max); }
inline void fields(CueArguments& words, FighterCtrler::Range& range) { words.field("min", range.min).field("max", range.max); }

inline void fields(CueArguments& words, AttackerPlace& place)
{
    words.field("add", place.add).field("offset", place.offset).field("moveToTarget", place.moveToTarget);
    words.field("followTarget", place.followTarget).field("range", place.range);
}

inline void fields(CueArguments& words, AttackerParams& attacker)
{
    words.field("x", attacker.x).field("y", attacker.y).field("applyG", attacker.applyG);
}

inline void fields(CueArguments& words, FlyParams& flight)
{
    words.field("lrSpd", flight.lrSpd).field("upSpd", flight.upSpd).field("downSpd", flight.downSpd).field("hold", flight.hold);
    // Named::Label marks endAction as the name of a label rather than mere text; followmc of
    // MoveTargetParams is marked as a Grip in the same way.
    words.field("holdFrame", flight.holdFrame).field("endAction", flight.endAction, Named::Label);
}

inline void fields(CueArguments& words, MoveTargetParams& grab)
{
    words.field("followmc", grab.followmc, Named::Grip).field("x", grab.x).field("y", grab.y).field("speed", grab.speed);
}
