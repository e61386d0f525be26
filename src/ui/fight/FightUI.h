#pragma once
#include "interfaces/IGameUI.h"
#include "platform/time/Timer.h"
#include "ui/fight/FightBar.h"
#include "ui/fight/HitsUI.h"
#include "ui/fight/PauseDialog.h"
#include "ui/fight/QiBar.h"

class startKOmc;

/// Where the super-move gauges stand: where the interface movie puts them, or beside the top bar.
enum class FightQiBarMode { AUTO, TOP, BOTTOM };

/// Everything drawn over a fight: bars, gauges, hit counters, banners, markers over the fighters, the pause dialog.
class FightUI : public IGameUI {
public:
    inline static FightQiBarMode QI_BAR_MODE = FightQiBarMode::AUTO;

    FightUI();

    /// Binds the fighters of a round.
    void initlize(GameRunFighterGroup* p1, GameRunFighterGroup* p2);
    void showWins(FighterMain* fighter, int wins);

    void destory() override;
    void fadIn() override;
    void fadOut() override;
    Container* getUI() override;
    void render() override;
    void renderAnimate() override;
    void showHits(int hits, int id) override;
    void hideHits(int id) override;
    void showStart(std::function<void()> finishBack) override;
    void showEnd(std::function<void()> finishBack, const RoundResult& result) override;
    void clearStartAndEnd() override;
    void pause() override;
    void resume() override;

private:
    ~FightUI() override;
    void playBanner(const char* label, double y, std::function<void()> complete = {});
    void showKO();
    void showTimeOver();
    void watchLoser();
    void showWinner();
    void renderMarkers();
    void finish();

    Ref<Clip> ui_;
    Clip* banner_;
    startKOmc* bannerScript_;
    FightBar fightbar_;
    QiBar qibar1_, qibar2_;
    HitsUI hits1_, hits2_;
    Ref<Node> p1PosUI_, p2PosUI_;
    Ref<PauseDialog> pauseDialog_;

    /// The end of a round: the banner plays, the loser falls, a pause, the winner.
    enum class End { None, Banner, Falling, Delay } end_ = End::None;
    Ref<FighterMain> winner_, loser_;
    bool drawGame_ = false;
    std::function<void()> finishBack_;
    int showWinnerDelay_ = 0;
    std::optional<double> flyTimer_;            ///< when the loser's last flight began
    Timer koTimer_;
};
