#pragma once
#include "interfaces/IGameUI.h"
#include "utils/TickCounter.h"
#include <string>

class FightUI;
class GameRunFighterGroup;

/// Holds the fight interface of one fight stage, and is the dialog service of every screen.
class GameUI : public RefCounted {
public:
    /// The bars of a fight stand still, and come and go at once.
    inline static bool BITMAP_UI = true;
    /// Chinese texts stand beside the English ones.
    inline static bool SHOW_CN_TEXT = true;

    GameUI();

    /// Null before the first round.
    IGameUI* getUI() const;
    Container* getUIDisplay() const { return getUI()->getUI(); }
    /// Binds the fighters of a round; the first call creates the interface.
    void initFight(GameRunFighterGroup* p1, GameRunFighterGroup* p2);
    void render();
    void fadIn();
    void fadOut();
    void destory();

    // Dialogs. At most one question and one alert are open; a new one replaces the old one silently.
    static bool showingDialog();
    static void confrim(const std::string& enMsg, const std::string& cnMsg, std::function<void()> yes = {},
                        std::function<void()> no = {});
    static void alert(const std::string& enMsg, const std::string& cnMsg, std::function<void()> close = {});
    static void closeConfrim();
    static void closeAlert();
    /// What the back key does on the way into a fight: asks whether to go to the title, or closes the dialog that is open.
    static void backTitle();

private:
    ~GameUI() override;

    Ref<FightUI> ui_;
    TickCounter animateTicks_;
};
