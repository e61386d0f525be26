/*
 * Opens the questions and alerts of GameUI above the title and checks which answer a key gives,
 * who hears of it and what is left open. The callers' callbacks and the host's messages are
 * written into one string, so a single comparison proves their order as well. Dialogs are reached
 * through static functions, so the last test can still ask for them when its game is gone.
 */
#include "harness/Game.h"
#include "platform/display/Stage.h"
#include "platform/input/Events.h"
#include "ui/GameUI.h"
#include <gtest/gtest.h>

namespace {
/// Dialogs above the title; `told` collects what the host and the callers hear.
struct Dialogs : testing::Test {
    Dialogs()
    {
        game.toTitle();
        // Listens once the title is reached, so that what is sent on the way there stays out of
        // `told`.
        Stage::I().message.add(this, [this](const std::string&, const std::string& data) { told += data + " "; });
    }
    // The listener holds `this`. The body of a destructor runs before the members end, so nothing
    // sent while `game` ends is written into `told`.
    ~Dialogs() override { Stage::I().message.remove(this); }
    std::function<void()> hear(const std::string& what)
    {
        // Copies `what`, since the caller's string is gone by the time a dialog answers.
        return [=, this] { told += what + " "; };
    }
    Game game;
    std::string told;
};
}

TEST_F(Dialogs, TellTheCallerFirstAndThenTheHost)
{
    // In the third row KEY_LEFT goes to YES first, so the back key says NO wherever the cursor
    // stands. In the fourth, up and down leave it on NO, and the one step to the left makes it
    // YES.
    const struct {
        const char* what;
        std::vector<int> keys;
        const char* told;
    } cases[] = {
        {"NO is chosen first", {KEY_ENTER}, R"(no ["close_confrim",false] )"},
        {"from NO round to YES", {KEY_RIGHT, KEY_ENTER}, R"(yes ["close_confrim",true] )"},
        {"the back key says NO", {KEY_LEFT, KEY_ESCAPE}, R"(no ["close_confrim",false] )"},
        {"up and down choose nothing", {KEY_UP, KEY_DOWN, KEY_LEFT, KEY_ENTER}, R"(yes ["close_confrim",true] )"},
    };
    for (const auto& [what, keys, expected] : cases) {
        SCOPED_TRACE(what);
        GameUI::confrim("GO?", "走吗？", hear("yes"), hear("no"));
        EXPECT_EQ(told, R"(["show_confrim"] )");
        told.clear();
        for (int key : keys) game.press(key);
        EXPECT_EQ(told, expected);
        EXPECT_FALSE(GameUI::showingDialog());
        told.clear();
    }
    GameUI::alert("DONE", "好了", hear("closed"));
    game.press(KEY_RIGHT);
    game.press(KEY_ENTER);
    EXPECT_EQ(told, R"(["show_alert"] closed ["close_alert"] )");
}

TEST_F(Dialogs, TakeNoKeyForAnAnswerThatWasDownBefore)
{
    // J is held before the dialog opens and must not answer it within half a second. A fresh press
    // of K does, although J is still down.
    for (const bool question : {true, false}) {
        game.setKey('J', true);
        if (question) GameUI::confrim("GO?", "走吗？");
        else GameUI::alert("DONE", "好了");
        game.run(0.5);
        EXPECT_TRUE(GameUI::showingDialog());
        game.press('K');
        EXPECT_FALSE(GameUI::showingDialog());
        game.setKey('J', false);
    }
}

TEST_F(Dialogs, GiveWayInSilence)
{
    GameUI::alert("DONE", "好了");
    GameUI::confrim("FIRST?", "", hear("yes"), hear("no"));
    GameUI::confrim("SECOND?", "", hear("yes"), hear("no"));
    EXPECT_FALSE(Game::shows("FIRST?"));
    EXPECT_TRUE(Game::shows("SECOND?"));
    // Closed by code, a question tells neither caller nor host, and neither does one that another
    // replaces. So `told` ends with the three openings.
    GameUI::closeConfrim();
    EXPECT_TRUE(GameUI::showingDialog()) << "the alert is still open";
    GameUI::closeAlert();
    EXPECT_FALSE(GameUI::showingDialog());
    EXPECT_EQ(told, R"(["show_alert"] ["show_confrim"] ["show_confrim"] )");
}

TEST(Game, TakesItsDialogsWithIt)
{
    {
        // The inner block ends the game while both dialogs are open.
        Game game;
        game.toTitle();
        GameUI::confrim("EXIT GAME", "退出游戏？");
        GameUI::alert("DONE", "好了");
    }
    EXPECT_FALSE(GameUI::showingDialog());
}
