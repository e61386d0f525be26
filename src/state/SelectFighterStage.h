#pragma once
#include "pel/stage/Istage.h"
#include "platform/time/Timer.h"
#include "ui/select/MapSelectUI.h"
#include "ui/select/SelectGrid.h"
#include "ui/select/SelecterItemUI.h"

/// The screen on which the player picks the fighters and the map.
class SelectFighterStage : public Istage {
public:
    /// Goes on by itself when all picks are made.
    inline static bool AUTO_FINISH = true;

    Node* display() const override { return ui_; }
    void build() override;
    void afterBuild() override {}
    void destory(std::function<void()> back = {}) override;

    /// One step on: fighters, the opponent's fighters, map, fight.
    void nextStep();
    /// Takes a side's picks from elsewhere.
    void setSelect(int player, const std::vector<std::string>& selects);
    void goLoadGame();
    bool p1SelectFinish() const { return p1Slt_ && p1Slt_->selectFinish(); }
    bool p2SelectFinish() const { return p2Slt_ && p2Slt_->selectFinish(); }

private:
    void initFighter();
    void initSelecter(Ref<SelecterItemUI>& slt, int player);
    bool moveSlt(SelecterItemUI* slt, int x, int y);
    void render();
    void renderSelecter(SelecterItemUI* slt);
    void renderMap();
    void playerSeltBack(SelecterItemUI* slt);
    void fadOutList(std::function<void()> back);
    void initMap();
    void startAcradeGame();
    void selectFinish();
    void clear();

    Ref<Clip> ui_;
    Ref<SelectGrid> grid_;
    Ref<SelecterItemUI> p1Slt_, p2Slt_;
    Ref<MapSelectUI> mapSelectUI_;
    int curStep_ = 0;
    bool twoPlayerSelectFin_ = false;
    Timer timer_;
};
