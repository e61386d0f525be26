/*
 * Leads the choice of fighters on the host of a LAN game. The guest's first INDEX message marks
 * him as loaded, and progressed() then sends him whichever step is due before taking it here too.
 * When the selection reports its end, goLoadGame() sends the result and clears the mark for the
 * next selection.
 */
#include "mob/ctrls/SelectFighterServerLogic.h"
#include "data/GameData.h"
#include "events/GameEvent.h"
#include "state/LoadingState.h"
#include "state/SelectFighterStage.h"

using Kind = SelectFighterDataType;

SelectFighterServerLogic::SelectFighterServerLogic(ILANCtrl& peer) : SelectFighterLogic(peer, 2)
{
    GameEvent::addEventListener(GameEvent::SELECT_FIGHTER_FINISH, this, [this](const GameEvent&) { goLoadGame(); });
}

SelectFighterServerLogic::~SelectFighterServerLogic() { GameEvent::removeEventListener(GameEvent::SELECT_FIGHTER_FINISH, this); }

void SelectFighterServerLogic::receive(const ListMessage& message)
{
    // A repeated INDEX stops here, since the exchange returns true from the second on; other kinds
    // leave the flag alone.
    if (message.kind != Kind::INDEX || std::exchange(guestHasLoaded_, true)) return;
    progressed();
}

void SelectFighterServerLogic::progressed()
{
    if (bothHavePicked()) {
        nextStep_.after(1000, [this] {
            // The picks may no longer stand after the delay, so both are asked for again.
            if (!bothHavePicked()) return;
            send(Kind::NEXT_STEP);
            selectScreen()->nextStep();
        });
    } else if (guestHasLoaded_ && loadingScreen() && loadingScreen()->waiting()) {
        send(Kind::INDEX_FINISH);
        loadingScreen()->gotoGame();
    }
}

void SelectFighterServerLogic::goLoadGame()
{
    const GameData& data = GameData::I();
    Value::List fields;
    for (const auto& side : {data.p1Select, data.p2Select}) {
        for (const Value& id : toValues(side->getFighters())) fields.push_back(id);
        fields.emplace_back();                          // nobody picks an assist
    }
    fields.push_back(data.selectMap);
    send(Kind::FIGHTER_FINISH, fields);
    guestHasLoaded_ = false;
    selectScreen()->goLoadGame();
}
