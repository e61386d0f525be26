/*
 * Carries out the host's three orders: next step, load the fight, begin it. An order takes effect
 * only if this device's screen is ready for it, and is otherwise dropped.
 */
#include "mob/ctrls/SelectFighterClientLogic.h"
#include "data/GameData.h"
#include "data/MapModel.h"
#include "state/LoadingState.h"
#include "state/SelectFighterStage.h"

void SelectFighterClientLogic::receive(const ListMessage& message)
{
    switch (message.kind) {
    case SelectFighterDataType::NEXT_STEP:
        if (bothHavePicked()) selectScreen()->nextStep();
        break;
    case SelectFighterDataType::FIGHTER_FINISH:
        if (selectScreen()) goLoadGame(message.fields);
        break;
    case SelectFighterDataType::INDEX_FINISH:
        if (loadingScreen() && loadingScreen()->waiting()) loadingScreen()->gotoGame();
        break;
    default: break;
    }
}

/// The fields: three fighters and an assist for each side, then the map.
void SelectFighterClientLogic::goLoadGame(std::span<const Value> fields)
{
    // Three fighters and one assist make four fields a side, and the map is the ninth: side 2
    // starts at 4, the map is at 8.
    if (fields.size() != 9) return;
    const auto side1 = readPicks(fields.subspan(0, 3)), side2 = readPicks(fields.subspan(4, 3));
    const auto* const map = fields[8].as<std::string>();
    // Everything is checked before GameData is touched, so a bad message cannot leave half a
    // selection behind.
    if (!side1 || !side2 || !map || !MapModel::I().getMap(*map)) return;
    GameData& data = GameData::I();
    data.p1Select->setFighters(*side1);
    data.p2Select->setFighters(*side2);
    data.selectMap = *map;
    selectScreen()->goLoadGame();
}
