#include "fighter/script/FormScript.h"

FighterRoot& FormScript::root() const
{
    for (Node* node = clip().parent(); node; node = node->parent())
        if (const Clip* const above = dynamic_cast<Clip*>(node))
            if (FighterRoot* const root = above->script<FighterRoot>()) return *root;
    throw ScriptError("the clip has left its movie");
}

FighterRoot& FormScript::target() const { return *ScriptRef(fighter().target()->script<FighterRoot>()); }

bool FormScript::overlapsTarget(std::string_view name) const
{
    const auto area = clip().area(name);
    if (!area) throw ScriptError("no " + std::string(name) + " here");
    return (clip().matrixTo(nullptr) * *area).intersects(target().clip().boundsIn(nullptr));
}

void FormScript::hits(std::initializer_list<HitRecord> records)
{
    for (const HitRecord& record : records) fighter().defineAction(record.id, record);
}

void FormScript::stats(const Stats& stats)
{
    FighterCtrler& fighter = this->fighter();
    if (stats.speed) fighter.setSpeed(*stats.speed);
    if (stats.jumpPower) fighter.setJumpPower(*stats.jumpPower);
    if (stats.heavy) fighter.setHeavy(*stats.heavy);
    if (stats.defenseType) fighter.setDefenseType(*stats.defenseType);
    if (stats.energy) fighter.setEnergy(*stats.energy);
    if (stats.hp) fighter.setHp(*stats.hp);
}
