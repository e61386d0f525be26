/*
 * Leads from the grid of fighters to the map and on to loading the fight. nextStep() moves
 * curStep_ on and, where the grid has to leave first, lets the timer start the following step
 * after the fade. On each tick render() passes input to the selecters and the map, as far as they
 * exist and are enabled; a finished pick comes back through playerSeltBack() or the map's callback
 * and leads to nextStep() again. clear() empties the screen between steps, so a null member means
 * that its part is not on show.
 */
#include "state/SelectFighterStage.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/GameRender.h"
#include "ctrl/SoundCtrl.h"
#include "ctrl/StateCtrl.h"
#include "data/FighterModel.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "data/MessionModel.h"
#include "events/GameEvent.h"
#include "input/GameInputer.h"
#include "platform/core/Log.h"
#include "platform/time/Tween.h"
#include "ui/GameUI.h"
#include "ui/select/SelectUIFactory.h"
#include "utils/ResUtils.h"
#include "utils/hostMessage.h"

namespace {
constexpr double FLY_IN_TIME = 500, FLY_OUT_TIME = 300;
}

void SelectFighterStage::build()
{
    // Has to exist before nextStep(), which adds the grid to it.
    ui_ = ResUtils::I().createDisplayObject(ResUtils::select, "stg_select");
    GameRender::add(this, [this] { render(); });
    nextStep();
    SoundCtrl::I().BGM(AssetManager::I().getSound("select"));
    StateCtrl::I().clearTrans();
    hostMessage("select_fighter");
}

void SelectFighterStage::destory(std::function<void()>)
{
    clear();
    // A fly-in or fade still pending would otherwise run its step on the cleared stage.
    timer_.stop();
    GameRender::remove(this);
    GameInputer::enabled = false;
    SoundCtrl::I().BGM(nullptr);
    // The question opened by the back key may still stand; it goes without an answer.
    GameUI::closeConfrim();
}

void SelectFighterStage::clear()
{
    // Goes over the addresses of the members, so that the members themselves become null and not
    // copies of them.
    for (auto* slt : {&p1Slt_, &p2Slt_}) {
        if (*slt) (*slt)->destory();
        *slt = nullptr;
    }
    for (auto* group : {&p1SelectedGroup_, &p2SelectedGroup_}) {
        if (*group) (*group)->removeFromParent();
        *group = nullptr;
    }
    if (grid_) grid_->removeFromParent();
    grid_ = nullptr;
    if (mapSelectUI_) {
        // The end of the opening tween reaches through mapSelectUI_, which is null after this
        // method.
        stopTweens(mapSelectUI_);
        mapSelectUI_->removeFromParent();
    }
    mapSelectUI_ = nullptr;
}

// Against the CPU one player picks for both sides in turn, arcade modes skip opponent and map, and
// the other modes go from the fighters straight to the map. curStep_ changes before the fade
// begins, so twoArePicking() is already false while the grid leaves.
void SelectFighterStage::nextStep()
{
    switch (curStep_) {
    case START:
        curStep_ = FIGHTER;
        initFighter();
        break;
    case FIGHTER:
        if (GameMode::isVsCPU()) {
            curStep_ = OPPONENT;
            p1Slt_->destory();
            initSelecter(2);
            // The same player now picks the opponent, so the second selecter has to follow the
            // first player's keys.
            p2Slt_->inputType = GameInputType::P1;
        } else if (GameMode::isAcrade()) {
            curStep_ = FINISHED;
            fadOutList(&SelectFighterStage::startAcradeGame);
        } else {
            curStep_ = MAP;
            fadOutList(&SelectFighterStage::initMap);
        }
        break;
    case OPPONENT:
        curStep_ = MAP;
        fadOutList(&SelectFighterStage::initMap);
        break;
    case MAP:
        selectFinish();
        break;
    case FINISHED:
        break;
    }
}

void SelectFighterStage::initFighter()
{
    trace("初始化选人");
    clear();
    auto& data = GameData::I();
    grid_ = makeRef<SelectGrid>(data.config.select_config);
    ui_->add(grid_);
    data.p1Select = makeRef<SelectVO>();
    if (!GameMode::isAcrade()) data.p2Select = makeRef<SelectVO>();

    // Until the grid has flown in there are no selecters, and renderSelecter() does nothing.
    GameInputer::enabled = false;
    timer_.after(FLY_IN_TIME, [this] {
        GameInputer::enabled = true;
        GameInputer::clearInput();                      // the key that led here is no choice of a fighter
        initSelecter(1);
        if (GameMode::isVsPeople()) initSelecter(2);
    });
}

void SelectFighterStage::initSelecter(int player)
{
    auto& slt = selecter(player);
    slt = SelectUIFactory::createSelecter(player);
    ui_->addAt(slt->bigFace->ui(), player);             // above the background

    const auto& list = GameData::I().config.select_config.charList;
    const auto* start = player == 1 ? list.p1Default() : list.p2Default();
    // Without a default place the first player starts at the left end of row 0 and the second at
    // the right end. If that cell is empty, findItem() looks further.
    if (start) moveSlt(*slt, start->x, start->y);
    else moveSlt(*slt, player == 1 ? 0 : grid_->columns() - 1, 0);
}

void SelectFighterStage::moveSlt(SelecterItemUI& slt, int column, int row)
{
    // With no free fighter to go to, the cursor stays where it is.
    if (const auto* item = findItem(slt, column, row)) stand(slt, *item);
}

SelectFighterItem* SelectFighterStage::findItem(const SelecterItemUI& slt, int column, int row) const
{
    const int columns = grid_->columns(), rows = grid_->rows();
    if (rows == 0) return nullptr;
    // Tries each column of the row once, wrapping at the ends. With 10 columns, right from 9 gives
    // (10 + 10) % 10 = 0, and left from 0 gives (-1 + 10) % 10 = 9. Going left, x falls no lower
    // than -10, so adding the columns once keeps the index from being negative.
    const auto freeFrom = [&](int x, int y, int step) -> SelectFighterItem* {
        for (int i = 0; i < columns; ++i, x += step) {
            auto* item = grid_->item((x + columns) % columns, y);
            if (item && !slt.isSelected(item->fighterData->id)) return item;
        }
        return nullptr;
    };
    // Within a row the search goes on in the direction of the move, and so jumps over gaps and
    // fighters already taken.
    if (row == slt.y) return freeFrom(column, row, column < slt.x ? -1 : 1);

    // Only the first row tried can wrap. With 5 rows, up from row 0 gives (-1 + 5) % 5 = 4 and
    // goes on through 3, 2, 1 and 0; up from row 3 tries 2, 1 and 0, then gives up. Each row is
    // searched from the item nearest to the column towards the right.
    const int step = row < slt.y ? -1 : 1;
    for (int y = (row + rows) % rows; y >= 0 && y < rows; y += step)
        if (const auto* near = grid_->nearest(column, y))
            if (auto* item = freeFrom(near->selectData->x, y, 1)) return item;
    return nullptr;
}

void SelectFighterStage::stand(SelecterItemUI& slt, const SelectFighterItem& item)
{
    slt.x = item.selectData->x;
    slt.y = item.selectData->y;
    slt.currentFighter = item.fighterData;
    grid_->putCursor(slt.ui, item);
    const auto& other = &slt == p1Slt_ ? p2Slt_ : p1Slt_;
    const bool bothMove = AUTO_FINISH && other && !other->selectFinish();       // in a LAN game, each on his own device
    grid_->showRow(slt.y, bothMove ? std::optional(other->y) : std::nullopt);
    slt.bigFace->setFighter(item.fighterData);
}

void SelectFighterStage::render()
{
    // Comes before the check for a dialog: the question opened here then keeps the cursors still
    // in the same tick.
    if (GameInputer::back(1)) GameUI::backTitle();
    if (GameUI::showingDialog()) return;
    // A pick handled below can lead out of this stage, which must outlive the calls still running
    // on it.
    const Ref<SelectFighterStage> keep(this);
    renderSelecter(1);
    renderSelecter(2);
    renderMap();
}

void SelectFighterStage::renderSelecter(int player)
{
    // Holds the selecter itself, since the member may be cleared or replaced while its callback
    // runs.
    const Ref<SelecterItemUI> slt = selecter(player);
    if (!slt || !slt->enabled) return;
    const auto move = [&](int x, int y) {
        moveSlt(*slt, slt->x + x, slt->y + y);
        SoundCtrl::I().sndSelect();
    };
    if (GameInputer::up(slt->inputType, 1)) move(0, -1);
    if (GameInputer::down(slt->inputType, 1)) move(0, 1);
    if (GameInputer::left(slt->inputType, 1)) move(-1, 0);
    if (GameInputer::right(slt->inputType, 1)) move(1, 0);
    if (GameInputer::select(slt->inputType, 1)) {
        slt->select([this, player] { playerSeltBack(player); });
        SoundCtrl::I().sndConfrim();
    }
}

void SelectFighterStage::renderMap()
{
    const Ref<MapSelectUI> maps = mapSelectUI_;
    if (!maps || !maps->enabled) return;
    if (GameInputer::left(maps->inputType, 1)) {
        maps->prev();
        SoundCtrl::I().sndSelect();
    }
    if (GameInputer::right(maps->inputType, 1)) {
        maps->next();
        SoundCtrl::I().sndSelect();
    }
    if (GameInputer::select(maps->inputType, 1)) {
        maps->select([this] { nextStep(); });
        SoundCtrl::I().sndConfrim();
    }
}

void SelectFighterStage::playerSeltBack(int player)
{
    const Ref<SelecterItemUI> slt = selecter(player), other = selecter(3 - player);
    if (GameMode::isTeamMode()) showTeam(player, slt->currentFighter);
    // More fighters are due. The one just taken is no longer free, so the cursor moves on, to the
    // right for the first player and to the left for the second.
    if (!slt->selectFinish()) return moveSlt(*slt, slt->x + (player == 1 ? 1 : -1), slt->y);

    if (!GameMode::isVsPeople()) {
        nextStep();
    } else {
        if (other && !other->selectFinish()) grid_->showRow(other->y);
        GameEvent::dispatchEvent(GameEvent::SELECT_FIGHTER_STEP, slt->selectVO->getFighters());
        // True only for the second of the two to finish, and the flag lets it through once.
        // Without AUTO_FINISH the next step is left to a call from outside.
        if (other && other->selectFinish() && !twoPlayerSelectFin_) {
            twoPlayerSelectFin_ = true;
            if (!AUTO_FINISH) return;
            nextStep();
        }
    }
    slt->removeSelecter();
}

void SelectFighterStage::showTeam(int player, const FighterVO* picked)
{
    constexpr double MARGIN = 50, TOP = 250, SCALE = 0.33;
    auto& group = player == 1 ? p1SelectedGroup_ : p2SelectedGroup_;
    if (!group) {
        group = makeRef<SelectedFighterGroup>(ResUtils::I().getItemClass(ResUtils::select, "selected_fighter_mc"));
        group->x = player == 1 ? MARGIN : GameConfig::GAME_SIZE.x - MARGIN;
        group->y = TOP;
        // The negative scale mirrors the second player's group, which then extends inwards from
        // the right margin.
        group->scaleX = player == 1 ? SCALE : -SCALE;
        group->scaleY = SCALE;
        ui_->add(group);
    }
    group->addFighter(picked);
}

void SelectFighterStage::setSelect(int player, const std::vector<std::string>& selects)
{
    // The side's selecter must already exist. Nothing here moves the step on; that takes a
    // separate call of nextStep().
    SelecterItemUI& slt = *selecter(player);
    slt.setCurrentSelect(selects);
    for (const std::string& id : slt.selectVO->getSelectFighters()) {
        const FighterVO* const picked = FighterModel::I().getFighter(id);
        if (!picked) continue;
        slt.bigFace->setFighter(picked);
        if (GameMode::isTeamMode()) showTeam(player, picked);
    }
    slt.removeSelecter();
    SoundCtrl::I().sndConfrim();
}

void SelectFighterStage::fadOutList(void (SelectFighterStage::*next)())
{
    // initMap() turns input on again once the map has opened; startAcradeGame() leaves it off.
    GameInputer::enabled = false;
    grid_->fadOut();
    timer_.after(FLY_OUT_TIME, [this, next] { (this->*next)(); });
}

void SelectFighterStage::initMap()
{
    trace("选择地图");
    hostMessage("select_map");
    clear();
    mapSelectUI_ = makeRef<MapSelectUI>();
    // From no size at the centre to full size at 0, 0: the map opens out from the middle of the
    // screen.
    mapSelectUI_->scaleX = mapSelectUI_->scaleY = 0;
    mapSelectUI_->x = GameConfig::GAME_SIZE.x / 2;
    mapSelectUI_->y = GameConfig::GAME_SIZE.y / 2;
    ui_->add(mapSelectUI_);
    tween(mapSelectUI_, 0.3, {.x = 0, .y = 0, .scaleX = 1, .scaleY = 1}, {.ease = Ease::BackOut, .end = [this] {
        mapSelectUI_->enabled = true;
        GameInputer::enabled = true;
        GameInputer::clearInput();                      // the key that has picked a fighter is no choice of a stage
    }});
}

void SelectFighterStage::startAcradeGame()
{
    MessionModel::I().initMession();
    selectFinish();
}

void SelectFighterStage::selectFinish()
{
    GameEvent::dispatchEvent(GameEvent::SELECT_FIGHTER_FINISH);
    // Without AUTO_FINISH the stage stops at the event, and goLoadGame() has to be called from
    // outside.
    if (!AUTO_FINISH) return;
    goLoadGame();
    hostMessage("select_finish");
}

void SelectFighterStage::goLoadGame()
{
    trace("开始游戏");
    GameInputer::enabled = false;                       // no way back any more
    StateCtrl::I().transIn([] { MainGame::I().loadGame(); });
}
