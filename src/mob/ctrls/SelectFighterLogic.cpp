/*
 * Turns the local select and loading events into messages for the peer, and the peer's messages
 * into picks on this screen. Arrived picks are checked, stored, and shown once the grid accepts
 * them, which is tried on arrival and again on render passes. Other kinds go to the subclass
 * through receive, and progressed tells it that something has moved on. The listeners live as long
 * as the object.
 */
#include "mob/ctrls/SelectFighterLogic.h"
#include "MainGame.h"
#include "ctrl/GameRender.h"
#include "data/FighterModel.h"
#include "data/GameMode.h"
#include "events/GameEvent.h"
#include "mob/ctrls/ILANCtrl.h"
#include "state/LoadingState.h"
#include "state/SelectFighterStage.h"

using Kind = SelectFighterDataType;

SelectFighterLogic::SelectFighterLogic(ILANCtrl& peer, int peerSide) : peer_(peer), peerSide_(peerSide)
{
    SelectFighterStage::AUTO_FINISH = LoadingState::AUTO_START_GAME = false;
    GameEvent::addEventListener(GameEvent::SELECT_FIGHTER_STEP, this, [this](const GameEvent& event) {
        // The ids travel as one field that is itself a list; receiveSelect therefore expects
        // exactly one field and reads its elements.
        send(Kind::SELECT, Value::List(1, toValues(event.param)));
        progressed();
    });
    GameEvent::addEventListener(GameEvent::SELECT_FIGHTER_INDEX, this, [this](const GameEvent&) {
        send(Kind::INDEX, {Value()});
        progressed();
    });
    GameRender::add(this, [this] { showPeersPicks(); });
}

SelectFighterLogic::~SelectFighterLogic()
{
    GameEvent::removeEventListener(GameEvent::SELECT_FIGHTER_STEP, this);
    GameEvent::removeEventListener(GameEvent::SELECT_FIGHTER_INDEX, this);
    GameRender::remove(this);
}

void SelectFighterLogic::send(int kind, Value::List fields)
{
    // Puts the key and the kind in front, so the message reads key, kind, fields, the form in
    // which receiveSelect takes it apart.
    fields.insert(fields.begin(), {Kind::KEY, kind});
    peer_.sendTCP(fields);
}

void SelectFighterLogic::receiveSelect(const Value& message)
{
    const auto list = ListMessage::read(message, Kind::KEY);
    if (!list) return;
    if (list->kind != Kind::SELECT) return receive(*list);
    const SelectFighterStage* const screen = selectScreen();
    // A pick is refused during the map choice or once the peer's side has picked, so a repeated
    // message cannot change a choice already shown.
    if (!screen || screen->choosingMap() || screen->hasPicked(peerSide_) || list->fields.size() != 1) return;
    peersPicks_ = readPicks(list->fields[0].elements());
    showPeersPicks();
}

void SelectFighterLogic::showPeersPicks()
{
    if (!peersPicks_ || !selectScreen() || !selectScreen()->twoArePicking()) return;
    // The stored picks are emptied as they are handed over, so the next render pass does not set
    // them again.
    selectScreen()->setSelect(peerSide_, *std::exchange(peersPicks_, {}));
    progressed();
}

SelectFighterStage* SelectFighterLogic::selectScreen() { return MainGame::stageCtrl->current<SelectFighterStage>(); }
LoadingState* SelectFighterLogic::loadingScreen() { return MainGame::stageCtrl->current<LoadingState>(); }

bool SelectFighterLogic::bothHavePicked()
{
    const SelectFighterStage* const screen = selectScreen();
    return screen && screen->twoArePicking() && screen->p1SelectFinish() && screen->p2SelectFinish();
}

Value::List SelectFighterLogic::toValues(const std::vector<std::string>& ids)
{
    Value::List values;
    for (const std::string& id : ids) values.push_back(id.empty() ? Value() : id);
    return values;
}

std::optional<std::vector<std::string>> SelectFighterLogic::readPicks(std::span<const Value> ids)
{
    std::vector<std::string> picks(3);
    if (ids.size() != picks.size()) return {};
    for (size_t i = 0; i < picks.size(); ++i) {
        // Outside team mode only the first id is a pick. The others must be null and stay empty:
        // one known id with two nulls gives that id and two empty strings, while a second id there
        // rejects the whole list.
        if (i > 0 && !GameMode::isTeamMode()) {
            if (ids[i] != Value()) return {};
            continue;
        }
        const auto* const id = ids[i].as<std::string>();
        // Ids come from the other device, so one that FighterModel does not know rejects the list
        // before it reaches the screen.
        if (!id || !FighterModel::I().getFighter(*id)) return {};
        picks[i] = *id;
    }
    return picks;
}
