/*
 * Passes the tables of a form on to the fighter's controller, which holds the values; nothing is
 * kept here.
 */
#include "fighter/script/FormScript.h"

void FormScript::hit(const HitRecord& record) { fighter().defineAction(record.id, record); }

void FormScript::stats(const Stats& stats)
{
    FighterCtrler& fighter = this->fighter();
    // An unset value leaves the controller's own in place, while an explicit 0 is still passed on.
    if (stats.speed) fighter.setSpeed(*stats.speed);
    if (stats.jumpPower) fighter.setJumpPower(*stats.jumpPower);
    if (stats.heavy) fighter.setHeavy(*stats.heavy);
    if (stats.defenseType) fighter.setDefenseType(*stats.defenseType);
    if (stats.energy) fighter.setEnergy(*stats.energy);
    if (stats.hp) fighter.setHp(*stats.hp);
}

void FormScript::sounds(const Sounds& sounds)
{
    fighter().defineHurtSound(sounds.hurt);
    fighter().defineHurtFlySound(sounds.fly);
    fighter().defineDieSound(sounds.die);
}
