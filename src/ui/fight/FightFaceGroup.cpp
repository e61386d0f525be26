/*
 * Fills the three face slots of a side and hides those without a fighter or its data.
 */
#include "ui/fight/FightFaceGroup.h"
#include "ctrl/AssetManager.h"
#include "data/GameRunFighterGroup.h"
#include "fighter/FighterMain.h"

namespace {

void show(Container* face, const FighterMain* fighter)
{
    face->visible = fighter && fighter->data;
    if (!face->visible) return;
    auto* ct = face->child<Container>("ct");
    // The slot is used again as fighters change, so the old picture has to go first.
    ct->removeAll();
    if (auto picture = AssetManager::I().getFighterFaceBar(fighter->data)) ct->add(picture);
}

} // namespace

FightFaceGroup::FightFaceGroup(Container* ui)
    : face1_(ui->child<Container>("face")), face2_(ui->child<Container>("face2")), face3_(ui->child<Container>("face3"))
{
}

void FightFaceGroup::setFighter(const GameRunFighterGroup* group)
{
    const FighterMain* current = group->currentFighter;
    show(face1_, current);
    show(face2_, group->getNextFighter());
    // Filled only while `fighter1` is on the stage; once a later member fights, this slot is
    // hidden.
    show(face3_, current == group->fighter1 ? group->fighter3.get() : nullptr);
}
