/*
 * Puts together one side's cursor, where any playerType but 1 counts as the second side. GameData
 * and GameMode are read during the call, so both have to be set up before it.
 */
#include "ui/select/SelectUIFactory.h"
#include "data/GameData.h"
#include "data/GameMode.h"

Ref<SelecterItemUI> SelectUIFactory::createSelecter(int playerType)
{
    const bool first = playerType == 1;
    auto selecter = makeRef<SelecterItemUI>(playerType);
    selecter->inputType = first ? GameInputType::P1 : GameInputType::P2;
    selecter->selectVO = first ? GameData::I().p1Select : GameData::I().p2Select;
    selecter->selectTimesCount = GameMode::isTeamMode() ? 3 : 1;
    selecter->bigFace = makeRef<SelectBigFaceUI>(!first);
    selecter->bigFace->setMode(GameMode::currentMode == GameMode::SINGLE_ACRADE ? 0 : playerType);
    return selecter;
}
