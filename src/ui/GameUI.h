#pragma once
#include "interfaces/IGameUI.h"
#include <functional>
#include <string>

class Node;
class GameRunFighterGroup;

/// Holds the fight interface of one fight stage, and is the dialog service of every screen.
class GameUI : public RefCounted {
public:
    /// Chinese texts stand beside the English ones.
    inline static bool SHOW_CN_TEXT = true;

    /// The holder of the fight stage that was built last.
    static GameUI& I();
    GameUI();

    IGameUI* getUI() const { return ui_; }
    Node* getUIDisplay() const;
    /// Binds the fighters of a round; the first call creates the interface.
    void initFight(GameRunFighterGroup* p1, GameRunFighterGroup* p2);
    void render();
    void fadIn();
    void fadOut();
    void destory();

    // Dialogs: at most one question and one alert at a time; a new one replaces the old one silently.
    static bool showingDialog();
    static void confrim(const std::string& enMsg, const std::string& cnMsg, std::function<void()> yes = {},
                        std::function<void()> no = {});
    static void alert(const std::string& enMsg, const std::string& cnMsg, std::function<void()> close = {});
    static void closeConfrim();
    static void closeAlert();
    /// What the back key does on a screen that leads back to the title: asks, or takes the open question away.
    static void toggleBackTitle();

private:
    ~GameUI() override;

    Ref<IGameUI> ui_;
    int animateGap_, animateFrame_ = 0;
};
