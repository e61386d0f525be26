/*
 * Holds the widgets of the fight screen and passes the calls of IGameUI on to them. The end of a
 * round is a small show of its own: it keeps a reference to this object and comes back through
 * banner(), showWins() and fadOutQi().
 */
#pragma once
#include "interfaces/IGameUI.h"
#include "ui/fight/Banner.h"
#include "ui/fight/FightBar.h"
#include "ui/fight/FightQiBarMode.h"
#include "ui/fight/HitsUI.h"
#include "ui/fight/PauseDialog.h"
#include "ui/fight/QiBar.h"
#include "ui/fight/RoundEndShow.h"
#include <memory>

/// Everything drawn over a fight: bars, gauges, hit counters, banners, markers over the fighters, the pause dialog.
class FightUI : public IGameUI {
public:
    // One value for the whole program, so it outlasts the single FightUI and the round.
    inline static FightQiBarMode QI_BAR_MODE = FightQiBarMode::AUTO;

    FightUI();

    /// Binds the fighters of a round.
    void initlize(GameRunFighterGroup* p1, GameRunFighterGroup* p2);
    Banner& banner() { return banner_; }
    void showWins(const FighterMain* fighter, int wins) { fightbar_.showWin(fighter, wins); }
    /// Hides the gauges alone.
    void fadOutQi(bool animate = true);

    void destory() override;
    void fadIn(bool animate = true) override;
    void fadOut(bool animate = true) override;
    Container* getUI() override { return ui_; }
    void render() override;
    void renderAnimate() override;
    void showHits(int hits, int id) override;
    void hideHits(int id) override;
    void showStart(std::function<void()> finishBack) override;
    void showEnd(std::function<void()> finishBack, const RoundResult& result) override;
    void clearStartAndEnd() override { banner_.clear(); }
    void pause() override;
    void resume() override;

private:
    // Private, so that no FightUI can stand on the stack or be deleted from outside through this
    // type.
    ~FightUI() override;
    void placeMarkers();
    void moveQiBars();

    Ref<Clip> ui_;
    Banner banner_;
    FightBar fightbar_;
    QiBar qibar1_, qibar2_;
    HitsUI hits1_, hits2_;
    Ref<Node> p1PosUI_, p2PosUI_;               ///< point at the fighters
    Ref<PauseDialog> pauseDialog_;
    // Declared last and therefore destroyed first, before the banner and the bars that it reaches
    // through its reference.
    std::unique_ptr<RoundEndShow> end_;
};
