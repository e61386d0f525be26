#include "data/GameData.h"
#include "harness/Game.h"
#include "mob/GameInterfaceManager.h"
#include "platform/input/Events.h"
#include "state/MenuState.h"
#include "state/SettingState.h"
#include <fstream>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {
/// Lets somebody play in a run of its own, and gives the save file that is left.
std::string savedBy(void (*play)(Game& game))
{
    const auto kept = std::filesystem::temp_directory_path() / ("bells-kept-" + std::to_string(getpid()));
    if (const pid_t run = fork(); run == 0) {
        Game game;
        play(game);
        std::filesystem::copy_file(game.storage / "gaxsave.sav", kept);
        _exit(0);
    } else {
        waitpid(run, nullptr, 0);
    }
    std::stringstream text;
    text << std::ifstream(kept).rdbuf();
    std::filesystem::remove(kept);
    return text.str();
}

void toSettings(Game& game)
{
    game.toTitle();
    game.press(KEY_ENTER);
    game.run(1);
    for (int i = 0; i < 5; ++i) game.press(KEY_DOWN);
    game.press(KEY_ENTER);
    ASSERT_TRUE(game.until([&] { return game.screen<SettingState>(); }, 3));
    game.run(0.5);
}
}

TEST(Settings, ChosenByKeysOutliveTheRun)
{
    const std::string saved = savedBy([](Game& game) {
        toSettings(game);
        game.press(KEY_ENTER);                          // the keys of player 1
        game.run(0.5);
        game.press(KEY_ENTER);                          // all of them, one after another
        for (const char key : std::string("TGFHZXCVBN")) game.press(key);
        game.press(KEY_DOWN), game.press(KEY_DOWN);
        game.press(KEY_ENTER);                          // apply
        game.run(0.5);
        game.press(KEY_DOWN), game.press(KEY_DOWN);
        game.press(KEY_RIGHT);                          // the computer's level
        for (int row = 0; row < 3; ++row) game.press(KEY_DOWN);
        game.press(KEY_RIGHT);                          // the screen mode
        game.press(KEY_ESCAPE);                         // leads to apply
        game.press(KEY_ENTER);
    });

    Game game(saved);
    game.toTitle();
    const auto& config = GameData::I().config;
    EXPECT_EQ(config.AI_level, 2);
    EXPECT_EQ(GameInterfaceManager::config.screenMode, 0);
    EXPECT_EQ(config.key_p1.up, 'T');
    EXPECT_EQ(config.key_p1.beckons, 'N');
    EXPECT_EQ(config.key_p2.up, KEY_UP);
}

TEST(Settings, TellWhenTheyCannotBeSaved)
{
    Game game;
    toSettings(game);
    std::filesystem::remove_all(game.storage);
    game.press(KEY_UP);                                 // from the first row to the last: apply
    game.press(KEY_ENTER);
    EXPECT_TRUE(Game::shows("无法写入存档"));
    game.press(KEY_ENTER);
    EXPECT_TRUE(game.until([&] { return game.screen<MenuState>(); }, 2));
}
