#pragma once
#include "pel/stage/Istage.h"
#include "platform/time/Timer.h"
#include "ui/select/MapSelectUI.h"
#include "ui/select/SelectGrid.h"
#include "ui/select/SelectedFighterGroup.h"
#include "ui/select/SelecterItemUI.h"

/// The screen on which the player picks the fighters and the map of the next fight.
class SelectFighterStage : public Istage {
public:
    /// Goes on by itself once two players have picked, and leaves once all is chosen.
    inline static bool AUTO_FINISH = true;

    Container* display() override { return ui_; }
    void build() override;
    void destory(std::function<void()> back = {}) override;

    /// One step on: fighters, the opponent's fighters, map, fight.
    void nextStep();
    /// Takes a side's picks from elsewhere.
    void setSelect(int player, const std::vector<std::string>& selects);
    void goLoadGame();
    bool p1SelectFinish() const { return p1Slt_ && p1Slt_->selectFinish(); }
    bool p2SelectFinish() const { return p2Slt_ && p2Slt_->selectFinish(); }
    bool hasPicked(int player) const { return player == 1 ? p1SelectFinish() : p2SelectFinish(); }
    /// Both cursors have come, and the grid has not begun to leave.
    bool twoArePicking() const { return curStep_ == FIGHTER && p2Slt_; }
    bool choosingMap() const { return curStep_ == MAP; }

private:
    // Fighters
    void initFighter();
    void initSelecter(int player);
    void moveSlt(SelecterItemUI& slt, int column, int row);
    SelectFighterItem* findItem(const SelecterItemUI& slt, int column, int row) const;
    void stand(SelecterItemUI& slt, const SelectFighterItem& item);
    void playerSeltBack(int player);
    void showTeam(int player, const FighterVO* picked);
    Ref<SelecterItemUI>& selecter(int player) { return player == 1 ? p1Slt_ : p2Slt_; }

    // Map, and the end
    void initMap();
    void startAcradeGame();
    void selectFinish();
    void fadOutList(void (SelectFighterStage::*next)());
    void clear();

    void render();
    void renderSelecter(int player);
    void renderMap();

    enum Step { START, FIGHTER, OPPONENT, MAP, FINISHED } curStep_ = START;
    Ref<Clip> ui_;
    Ref<SelectGrid> grid_;
    Ref<SelecterItemUI> p1Slt_, p2Slt_;
    Ref<SelectedFighterGroup> p1SelectedGroup_, p2SelectedGroup_;      ///< of teams
    Ref<MapSelectUI> mapSelectUI_;
    bool twoPlayerSelectFin_ = false;
    Timer timer_;                               ///< input comes back, or the next step
};
