/*
 * Works the settings screen by keys as a player would. The first test changes every row it visits,
 * takes the save file's text out of one game and starts another with it, to see the same values
 * come back. The second takes the storage folder away and checks that the choices still count and
 * that the player is told.
 */
#include "GameConfig.h"
#include "data/GameData.h"
#include "harness/lan/OtherGame.h"
#include "mob/GameInterfaceManager.h"
#include "platform/files/Storage.h"
#include "platform/input/Events.h"
#include "state/MenuState.h"
#include "state/SettingState.h"
#include <gtest/gtest.h>
#include <sstream>

namespace {
// Must start from a game that can reach its title. A failed ASSERT_TRUE leaves only this helper,
// so the calling test would go on.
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

/// Steps by that key to a row of the list, which tells its Chinese name only while it is chosen.
void stepTo(Game& game, const std::string& row, int key = KEY_DOWN)
{
    // The limit of 20 turns a row that is never found into a failed check instead of an endless
    // loop.
    for (int steps = 0; steps < 20 && !Game::shows(row); ++steps) game.press(key);
    EXPECT_TRUE(Game::shows(row)) << row;
}
}

TEST(Settings, ChosenByKeysOutliveTheRun)
{
    OtherGame before;
    const std::string saved = before.ask([](Game& game) {
        Stage::I().touchScreen = true;                  // has settings of its own
        toSettings(game);
        // Ten letters for each player, in the order in which the check below reads the keys: up,
        // down, left, right, attack and so on.
        for (const auto& [row, keys] : {std::pair{"玩家1", "TGFHZXCVBN"}, {"玩家2", "QWERASDFYU"}}) {
            stepTo(game, row);
            game.press(KEY_ENTER);
            game.run(0.5);
            game.press(KEY_ENTER);                      // all of them, one after another
            for (const char key : std::string_view(keys)) game.press(key);
            stepTo(game, "应用");
            game.press(KEY_ENTER);
            game.run(0.5);
        }
        for (const char* row : {"按钮设置", "按钮透明度", "电脑等级", "生命值", "对战时间", "屏幕模式", "画质等级"}) {
            stepTo(game, row);
            game.press(KEY_RIGHT);
        }
        stepTo(game, "应用");
        game.press(KEY_ENTER);
        return readStored("gaxsave.sav").value_or("");
    });

    // The text of the save file is all that is handed over to this game.
    Game game(saved);
    game.toTitle();
    const ConfigVO& config = GameData::I().config;
    const ExtendConfig& own = GameInterfaceManager::config;
    std::ostringstream settings;
    for (const KeyConfigVO& k : {config.key_p1, config.key_p2})
        for (const unsigned key : {k.up, k.down, k.left, k.right, k.attack, k.jump, k.dash, k.skill, k.superKill, k.beckons})
            settings << char(key);
    settings << ' ' << own.joyMode << ' ' << own.joyAlpha << ' ' << config.AI_level << ' ' << config.fighterHP << ' '
             << config.fightTime << ' ' << own.screenMode << ' ' << config.quality;
    // Key codes are printed as letters. One press to the right in each row gives level 2, hit
    // points 2, time 90, screen mode 0 and high quality.
    EXPECT_EQ(settings.str(), "TGFHZXCVBNQWERASDFYU 0 1 2 2 90 0 high");
}

TEST(Settings, CountAtOnceAndTellWhenTheyCannotBeSaved)
{
    Game game;
    toSettings(game);
    // Without its folder the save file cannot be written.
    std::filesystem::remove_all(game.storage);
    stepTo(game, "电脑等级");
    game.press(KEY_RIGHT);
    EXPECT_TRUE(Game::shows("电脑等级 - 简单"));
    stepTo(game, "画质等级", KEY_UP);                   // over the first row to the last
    game.press(KEY_RIGHT);
    // After the choice alone the rate is 30; it becomes 60 when the choice is applied, though
    // saving fails.
    EXPECT_EQ(GameConfig::FPS_GAME, 30);
    stepTo(game, "应用");
    game.press(KEY_ENTER);
    EXPECT_EQ(GameConfig::FPS_GAME, 60) << "the better picture";
    EXPECT_TRUE(Game::shows("无法写入存档"));
    game.press(KEY_ENTER);
    EXPECT_TRUE(game.until([&] { return game.screen<MenuState>(); }, 2));
}
