/*
 * Walks through the game by key presses, from the title over the choice of fighters and maps into
 * fights and out again, and checks which screen follows. `choose` takes an entry of the title
 * menu, `reaches` waits for a screen, `pick` confirms a choice and `winFight` decides a fight; the
 * tests chain them in the order in which a player meets the screens. The score, the chosen map and
 * the keys live in objects shared by the whole program, not in the fixture. The last test gives up
 * any plan and presses keys at random.
 */
#include "data/FighterModel.h"
#include "data/MapModel.h"
#include "events/GameEvent.h"
#include "harness/Fight.h"
#include "input/GameInputer.h"
#include "map/MapMain.h"
#include "platform/core/Random.h"
#include "platform/input/Events.h"
#include "state/CongratulateState.h"
#include "state/CreditsState.h"
#include "state/GameOverState.h"
#include "state/HowToPlayState.h"
#include "state/LoadingState.h"
#include "state/LogoState.h"
#include "state/MenuState.h"
#include "state/SelectFighterStage.h"
#include "ui/GameUI.h"
#include <gtest/gtest.h>

namespace {

/// A player with a keyboard, who starts at the title.
struct Road : testing::Test {
    // The value is the number of steps down from the first entry, so TRAINING takes four presses
    // and CREDITS six.
    enum Entry { ACRADE, VS_CPU, VS_PEOPLE, TRAINING = 4, CREDITS = 6 };

    void choose(Entry entry)
    {
        game.toTitle();
        game.press('J');
        game.run(0.5);
        for (int i = 0; i < entry; ++i) game.press(KEY_DOWN);
        // Only the arcade mode is followed here through the screen that explains the keys.
        if (entry != ACRADE) return game.press(KEY_ENTER);
        // Enter stays down across the change of screens and for two seconds more. A press that
        // began in the menu must not count on the next screen.
        game.setKey(KEY_ENTER, true);
        ASSERT_TRUE(reaches<HowToPlayState>());
        game.run(2);
        game.setKey(KEY_ENTER, false);
        ASSERT_TRUE(game.screen<HowToPlayState>()) << "skipped by the key that has chosen the mode";
        game.press(KEY_SPACE);          // any key skips it
    }
    template <class Screen> testing::AssertionResult reaches(double seconds = 30)
    {
        // The last line of the trace goes into the message, since a screen that never came says
        // nothing about the reason.
        if (game.until([this] { return game.screen<Screen>(); }, seconds)) return testing::AssertionSuccess();
        return testing::AssertionFailure() << "stays; last line: " << game.trace.back();
    }
    /// Confirms what is under the cursor, once the screen listens.
    void pick()
    {
        game.run(1.5);
        game.press(KEY_ENTER);
    }
    void winFight(int side)
    {
        // Two won rounds decide the fight. The second that passes after each knock-out lets the
        // round end before the next one is awaited.
        for (int round = 0; round < 2; ++round) {
            ASSERT_TRUE(fight.toRound());
            fight.knockOut(side == 1 ? fight.p2() : fight.p1());
            game.run(1);
        }
    }

    bool paused = false;                // what listens may still be called while the game ends
    std::string told;
    // Has to stay below `paused` and `told`: members end in reverse order, so both are still there
    // for a listener that is called while the fight ends. `game` refers into it and so comes after
    // it.
    Fight fight;
    Game& game = fight.game;
};

} // namespace

TEST_F(Road, ThroughArcadeToTheCongratulations)
{
    choose(ACRADE);
    ASSERT_TRUE(reaches<SelectFighterStage>());
    pick();
    std::vector<std::string> maps;
    do {
        ASSERT_TRUE(reaches<GameState>());
        maps.push_back(game.screen<GameState>()->getMap()->data->id);
        winFight(1);
        // A won fight leads either to loading the next one or to the congratulations, and which of
        // the two it is decides whether the loop goes on.
        ASSERT_TRUE(game.until([this] { return game.screen<LoadingState>() || game.screen<CongratulateState>(); }));
    } while (game.screen<LoadingState>());
    EXPECT_EQ(maps.size(), 8u);
    EXPECT_NE(maps[0], maps[1]);
    EXPECT_GT(GameData::I().score, 0);
    EXPECT_EQ(MainGame::I().root()->count(), 1) << "the curtain of the last fight still hangs";

    game.run(3);
    game.press(KEY_ENTER);
    EXPECT_FALSE(game.screen<LogoState>()) << "the way on shows when the picture has passed";
    game.press(KEY_ESCAPE);
    game.press(KEY_ENTER);
    ASSERT_TRUE(reaches<LogoState>(1));
    EXPECT_TRUE(reaches<MenuState>());
}

TEST_F(Road, OnAfterALostFightAndToTheEndAfterTheNext)
{
    choose(ACRADE);
    ASSERT_TRUE(reaches<SelectFighterStage>());
    pick();
    ASSERT_TRUE(reaches<GameState>());
    EXPECT_LT(fight.p2()->getCtrler()->hitModel->getHitVOLike("")[0]->powerRate, 1) << "the first opponent strikes gently";
    // The first fight is won so that the lost one is on a later stage. Otherwise "the same stage
    // again" and "the first stage" would be the same map, and the checks below could not tell them
    // apart.
    winFight(1);
    ASSERT_TRUE(reaches<LoadingState>());
    ASSERT_TRUE(reaches<GameState>());
    const std::string map = GameData::I().selectMap;
    winFight(2);
    ASSERT_TRUE(reaches<GameOverState>());
    const int score = GameData::I().score;
    game.hold('J', 3);
    ASSERT_TRUE(game.screen<GameOverState>()) << "a blow is no answer";
    // Right and left cancel each other out, so Enter takes the answer that was chosen at first,
    // which is to go on.
    game.press(KEY_RIGHT);
    game.press(KEY_LEFT);
    game.press(KEY_ENTER);
    ASSERT_TRUE(reaches<SelectFighterStage>());
    // Going on costs 10000 points but never leads below zero: 12500 becomes 2500, and 4000 becomes
    // 0.
    EXPECT_EQ(GameData::I().score, std::max(score - 10000, 0));
    pick();
    ASSERT_TRUE(reaches<GameState>());
    EXPECT_EQ(GameData::I().selectMap, map) << "the same stage again";

    winFight(2);
    ASSERT_TRUE(reaches<GameOverState>());
    game.run(3);
    for (int i = 0; i < 2; ++i) game.press(KEY_ESCAPE);                 // to NO, and on
    game.run(8);
    EXPECT_TRUE(game.screen<GameOverState>()) << "waits for the player";
    game.press(KEY_LEFT);
    game.press(KEY_ESCAPE);
    ASSERT_TRUE(reaches<LogoState>(1)) << "the game is over: nothing but the way back can be chosen";
    choose(ACRADE);
    ASSERT_TRUE(reaches<SelectFighterStage>());
    pick();
    ASSERT_TRUE(reaches<GameState>());
    EXPECT_NE(GameData::I().selectMap, map) << "a new game begins at the first stage";
}

TEST_F(Road, AgainstTheComputerOnAChosenMap)
{
    choose(VS_CPU);
    ASSERT_TRUE(reaches<SelectFighterStage>());
    pick();
    // The first pick was the player's own fighter; the opponent is still open and is chosen by the
    // next one.
    EXPECT_EQ(GameData::I().p2Select->fighter1, "");
    pick();
    game.run(1.5);
    // Taken together this is one step to the left of where the cursor starts, round the end of the
    // list to the last map.
    for (int key : {KEY_LEFT, KEY_LEFT, KEY_RIGHT}) game.press(key);
    game.press(KEY_ENTER);
    ASSERT_TRUE(reaches<GameState>());
    EXPECT_EQ(game.screen<GameState>()->getMap()->data, MapModel::I().getAllMaps().back());
    EXPECT_FALSE(GameData::I().p2Select->fighter1.empty());
    EXPECT_EQ(MessionModel::I().AI_LEVEL, GameData::I().config.AI_level);
    winFight(2);
    EXPECT_TRUE(reaches<SelectFighterStage>());
}

TEST_F(Road, TwoAtOneKeyboardWithKeysOfTheirOwn)
{
    GameData& data = GameData::I();
    data.config.key_p1.setKeys('I', 'K', 'J', 'L', 'Z', 'X', 'C', 'A', 'S', 'D');
    // The new keys have to be handed on to the input before they count.
    GameInputer::updateConfig();
    choose(VS_PEOPLE);
    ASSERT_TRUE(reaches<SelectFighterStage>());
    game.run(1.5);
    // L and J are now his right and left and cancel out, so he is back at the default fighter when
    // Z picks. The int casts give the list a single type, without which the loop would not
    // compile.
    for (int key : {int('L'), int('J'), int(KEY_LEFT), int(KEY_ENTER)}) game.press(key);
    EXPECT_EQ(data.p1Select->fighter1, "") << "neither his old attack key nor the other's Enter picks for him";
    EXPECT_NE(data.p2Select->fighter1, "");
    game.press('Z');
    EXPECT_EQ(data.p1Select->fighter1, data.config.select_config.charList.p1Default()->fighterID) << "the arrows were not his";
    game.run(1);
    pick();                             // the map
    ASSERT_TRUE(reaches<GameState>());
    ASSERT_TRUE(fight.toRound());

    const double left = fight.p1()->x, right = fight.p2()->x;
    // Each key has to move its own fighter and leave the other one where he is.
    game.hold(KEY_LEFT, 0.2);
    EXPECT_EQ(fight.p1()->x, left);
    EXPECT_LT(fight.p2()->x, right);
    game.hold('L', 0.2);
    EXPECT_GT(fight.p1()->x, left);
    winFight(2);
    EXPECT_TRUE(reaches<SelectFighterStage>());
}

TEST_F(Road, OutOfAPausedFight)
{
    choose(TRAINING);
    ASSERT_TRUE(reaches<SelectFighterStage>());
    // Three choices: his own fighter, the opponent and the map.
    pick();
    pick();
    pick();
    ASSERT_TRUE(reaches<GameState>());
    game.run(1);
    EXPECT_TRUE(fight.match.actionEnable);

    GameEvent::addEventListener(GameEvent::PAUSE_GAME, this, [&](auto&) { paused = true; });
    GameEvent::addEventListener(GameEvent::RESUME_GAME, this, [&](auto&) { paused = false; });
    game.press(KEY_ESCAPE);
    EXPECT_TRUE(paused);
    game.press(KEY_ENTER);
    EXPECT_FALSE(paused) << "CONTINUE is chosen first";

    game.setKey('W', true);             // he may still hold a direction
    game.press(KEY_ESCAPE);
    // From CONTINUE, up goes round to the move list at the other end. The W that is still held
    // must not disturb this step.
    game.press(KEY_UP);
    game.setKey('W', false);
    game.press(KEY_ENTER);              // the move list
    game.run(0.2);
    game.press(KEY_UP);
    game.press(KEY_ENTER);              // and back
    EXPECT_TRUE(paused);
    // The cursor still stands on the move list, so Enter opens it a second time.
    game.press(KEY_ENTER);
    game.press(KEY_ESCAPE);
    EXPECT_FALSE(paused) << "the back key ends the pause from the move list, too";

    game.press(KEY_ESCAPE);
    game.press(KEY_DOWN);
    game.press(KEY_ENTER);
    // No time is given: the menu has to be there as soon as the key has been handled.
    EXPECT_TRUE(reaches<MenuState>(0));
    EXPECT_FALSE(fight.match.gameState);
    choose(CREDITS);
    ASSERT_TRUE(reaches<CreditsState>());
    game.run(0.1);
    game.press(KEY_ESCAPE);
    EXPECT_TRUE(reaches<MenuState>(1));
}

TEST_F(Road, IsToldToTheHost)
{
    Stage::I().message.add(this, [&](const std::string&, const std::string& data) { told += data; });
    choose(VS_CPU);
    ASSERT_TRUE(reaches<SelectFighterStage>());
    for (int i = 0; i < 3; ++i) pick();
    ASSERT_TRUE(reaches<GameState>());
    ASSERT_TRUE(fight.toRound());
    // Pause, up to the move list and into it, out of the pause with the back key, pause again, and
    // down to the way back to the title. The second row of the expected messages follows these
    // steps.
    for (int key : {KEY_ESCAPE, KEY_UP, KEY_ENTER, KEY_ESCAPE, KEY_ESCAPE, KEY_DOWN, KEY_ENTER}) game.press(key);
    EXPECT_TRUE(reaches<MenuState>(0));
    EXPECT_EQ(told, R"(["select_fighter"]["select_map"]["select_finish"]["loading_start"]["loading_finish"])"
                    R"(["game_pause"]["move_list"]["game_resume"]["game_pause"]["back_title"])");
}

TEST_F(Road, BackToTheTitleFromEveryStepOfTheWay)
{
    // Tries all the answers in turn. The back key and Enter on the first choice both say NO and
    // leave the player where he is; the step to the left reaches YES, which leads to the title.
    const auto leave = [this] {
        game.press(KEY_ESCAPE);
        EXPECT_TRUE(GameUI::showingDialog());
        game.press(KEY_ESCAPE);
        EXPECT_FALSE(GameUI::showingDialog());
        game.press(KEY_ESCAPE);
        game.press(KEY_ENTER);
        EXPECT_FALSE(GameUI::showingDialog());
        game.run(1.5);
        game.press(KEY_ESCAPE);             // NO was chosen first, and chose nothing below
        game.press(KEY_LEFT);
        game.press(KEY_ENTER);
        ASSERT_TRUE(game.screen<MenuState>());
        EXPECT_FALSE(GameUI::showingDialog());
        // Long enough for a loading or a timer that was started before to finish and, if it were
        // not stopped, to change the screen.
        game.run(8);
        EXPECT_TRUE(game.screen<MenuState>()) << "nothing that was under way comes after";
    };
    // With 0, 1 or 2 picks he leaves while choosing a fighter, the opponent or the map, with 3
    // while the fight is loading.
    for (int picks = 0; picks < 4; ++picks) {
        SCOPED_TRACE(picks);
        choose(VS_CPU);
        ASSERT_TRUE(reaches<SelectFighterStage>());
        for (int i = 0; i < picks; ++i) pick();
        if (picks == 3) { ASSERT_TRUE(reaches<LoadingState>()); }
        game.run(1.5);
        leave();
    }
}

TEST_F(Road, BackFromAMovieThatFailsToLoad)
{
    // Every fighter points to a movie that does not exist, so it does not matter whom the player
    // or the game chooses.
    for (auto& [id, fighter] : FighterModel::I().getAllFighters()) fighter->fileUrl = "assets/fighter/lost.mov";
    choose(ACRADE);
    ASSERT_TRUE(reaches<SelectFighterStage>());
    pick();
    ASSERT_TRUE(reaches<LoadingState>());
    ASSERT_TRUE(game.until(GameUI::showingDialog, 5));
    game.press(KEY_ESCAPE);
    EXPECT_TRUE(game.screen<MenuState>());
    EXPECT_FALSE(GameUI::showingDialog());
}

TEST_F(Road, NeverEndsForAPlayerWhoPressesAnyKey)
{
    // The fixed seed gives the same presses in every run, so a failure can be repeated.
    Random player(7);
    // J and Enter stand here twice, which gives each of them 2 chances in 16.
    const std::vector<int> keys{'W', 'S', 'A', 'D', 'J', 'J', 'K', 'L', 'U', 'I', 'O',
                                KEY_LEFT, KEY_DOWN, KEY_ENTER, KEY_ENTER, KEY_ESCAPE};
    const Istage* screen = nullptr;
    int screens = 0, pressesHere = 0;
    for (int i = 0; i < 20000; ++i) {
        // As long as next() stays below 1 the index stays within the list: 0.5 gives 8, which is
        // 'U'.
        const int key = keys[size_t(player.next() * double(keys.size()))];
        game.setKey(key, true);
        // A key is down for one or two frames and then up for none to five, so some presses follow
        // each other without a pause.
        fight.frames(1 + int(player.next() * 2));
        game.setKey(key, false);
        fight.frames(int(player.next() * 6));
        ++pressesHere;
        // A change of screen starts the count anew. 5000 presses on one screen mean that no key
        // leads out of it.
        if (const Istage* now = MainGame::stageCtrl->currentStage(); now != screen) {
            screen = now;
            pressesHere = 0;
            ++screens;
        }
        ASSERT_LT(pressesHere, 5000) << "stuck after " << screens << " screens";
    }
    EXPECT_GT(screens, 50);
    // An error in one of these places does not end the run but leaves a line in the trace, so it
    // has to be looked for at the end.
    for (const char* part : {"GameRender: ", "Frame listener: ", "Frame script: ", "Timer: ", "Tween: ", "complete: "})
        EXPECT_FALSE(game.traced(part)) << "something failed in a " << part;
}
