/*
 * Resolves what an attacker's cues reach through the attacker's own handle, so the accessors throw
 * ScriptError until that handle and its owner are there.
 */
#include "fighter/script/AttackerScript.h"

FighterAttackerCtrler& AttackerScript::attacker() const { return *ScriptRef(attacker_); }
FighterRoot& AttackerScript::root() const { return *ScriptRef(fighter().self()->script<FighterRoot>()); }
FighterCtrler& AttackerScript::fighter() const { return *ScriptRef(attacker().owner_fighter_ctrler()); }
FighterEffectCtrl& AttackerScript::effect() const { return *ScriptRef(attacker().effect); }
FighterMcCtrler& AttackerScript::mc() const { return *ScriptRef(attacker().owner_mc_ctrler()); }
