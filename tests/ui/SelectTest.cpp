/*
 * Plays the fighter select screen with simulated key presses and checks what then shows. The
 * fixture brings the game to the title; start() then puts in a made-up cast and a mode and opens
 * the screen, while some tests go there without it. Results are read back in two ways: from the
 * display tree, through cursor(), count() and textWith(), and from the picks held in the GameData
 * singleton. Cast, mode and key settings are shared state, so a test sets them before the screen
 * opens.
 */
#include "data/FighterModel.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "data/MapModel.h"
#include "harness/Cast.h"
#include "harness/Game.h"
#include "input/GameInputer.h"
#include "platform/display/Clip.h"
#include "platform/display/Stage.h"
#include "platform/display/TextField.h"
#include "platform/input/Events.h"
#include "state/LoadingState.h"
#include "state/SelectFighterStage.h"
#include <gmock/gmock.h>

namespace {

struct Select : testing::Test {
    Select() { game.toTitle(); }

    /// Up to the moment when the cursor takes keys.
    void start(int mode, const std::vector<std::vector<std::string>>& cast)
    {
        // Cast and mode must be in place before goSelect(), which opens the screen for them.
        showCast(cast);
        GameMode::currentMode = mode;
        MainGame::I().goSelect();
        game.run(1);
    }
    /// Where the cursor stands on the screen, if it can be seen.
    static std::optional<Rect> cursor(const Container& parent)
    {
        // The search goes depth first and passes over a hidden or fully transparent container with
        // all it holds. If two cursors show, the first in the tree is returned. The rectangle is
        // in root coordinates, so it can be compared with places on the screen.
        for (int i = 0; i < parent.count(); ++i) {
            auto* child = dynamic_cast<Container*>(parent.at(i));
            if (!child || !child->visible || child->alpha <= 0) continue;
            const auto* clip = dynamic_cast<const Clip*>(child);
            if (clip && clip->symbol().name == "select_item_mc") return clip->boundsIn(MainGame::I().root());
            if (const auto found = cursor(*child)) return found;
        }
        return {};
    }

    /// How many clips of a symbol show.
    static int count(const Container& parent, const std::string& symbol)
    {
        // The parent counts itself, visible or not; below it a hidden child is left out with its
        // whole subtree. Unlike cursor(), this does not look at alpha.
        const auto* clip = dynamic_cast<const Clip*>(&parent);
        int found = clip && clip->symbol().name == symbol;
        for (int i = 0; i < parent.count(); ++i)
            if (auto* child = dynamic_cast<Container*>(parent.at(i)); child && child->visible) found += count(*child, symbol);
        return found;
    }

    /// The text that has this in it.
    static const TextField* textWith(const Container& parent, const std::string& part)
    {
        for (int i = 0; i < parent.count(); ++i) {
            const auto* text = dynamic_cast<TextField*>(parent.at(i));
            // For a container, text becomes whatever the search inside it found, or null, and then
            // the loop goes on. Visibility is not checked, so a hidden field can be returned.
            if (auto* child = dynamic_cast<Container*>(parent.at(i))) text = textWith(*child, part);
            if (text && text->text().find(part) != std::string::npos) return text;
        }
        return nullptr;
    }

    Game game;
};

} // namespace

TEST_F(Select, EveryFighterOfALargeCastCanBeReached)
{
    const auto cast = crowd(215);
    start(GameMode::SINGLE_ACRADE, cast);
    // One press to the right per name leads round the row and back to its first name, so each step
    // down starts from there.
    for (auto& row : cast) {
        for (auto& name : row) {
            EXPECT_TRUE(Game::shows(name));
            game.press(KEY_RIGHT);                      // after the last comes the first
        }
        game.run(0.2);
        const auto place = cursor(*game.screen<SelectFighterStage>()->display());
        ASSERT_TRUE(place) << row[0];
        // Whichever row it is in, the cursor must lie wholly between y 380 and 600, or the player
        // could not see where he is.
        EXPECT_GT(place->y, 380);
        EXPECT_LT(place->bottom(), 600);
        game.press(KEY_DOWN);
    }
    EXPECT_TRUE(Game::shows("F006")) << "the last row stands in the middle";
    // The last step down went round from the last row to the first. It ended on F006 and not at
    // the start of the row, because the short last row is centred; up leads back to F211, where
    // that row begins.
    game.press(KEY_UP);
    EXPECT_TRUE(Game::shows("F211"));
}

TEST_F(Select, AllNamesAreInBothScriptsAndFitWhereTheyShow)
{
    // The room left for the text is 198 on a face and 274 on a plate.
    constexpr double ON_FACE = 238 - 2 * 20, ON_PLATE = 304 - 2 * 15;           // less their margins
    const auto expectToFit = [](const std::string& name, double room) {
        // The whole name must match: characters outside printable ASCII, one or more spaces, then
        // a capital followed by more capitals or spaces. A failed ASSERT_TRUE below leaves just
        // this lambda, so the loops go on with the next name.
        EXPECT_THAT(name, testing::MatchesRegex("[^ -~]+ +[A-Z][A-Z ]+"));
        const TextField* text = textWith(Stage::I(), name);
        ASSERT_TRUE(text) << name;
        EXPECT_LE(text->textWidth(), room) << name;
    };
    GameMode::currentMode = GameMode::SINGLE_VS_CPU;
    MainGame::I().goSelect();
    game.run(1);
    const auto& grid = GameData::I().config.select_config.charList;
    int row = 0;
    for (const auto& cell : grid.list) {
        const FighterVO* fighter = FighterModel::I().getFighter(cell.fighterID);
        if (!fighter) continue;
        // std::exchange stores the new row and yields the old one, so down is pressed once where
        // the row changes; this relies on the list being in row order. Down may land in any
        // column, hence the walk to the right, of at most HCount steps, until the name shows.
        if (std::exchange(row, cell.y) != cell.y) game.press('S');
        for (int i = 0; i < grid.HCount && !Game::shows(fighter->name); ++i) game.press('D');
        expectToFit(fighter->name, ON_FACE);
    }
    // The same key picks for both sides here, first the player's fighter and then the opponent's.
    // After that D steps through the maps, which must come in the order of getAllMaps().
    for (int side = 0; side < 2; ++side) {
        game.press('J');
        game.run(2);
    }
    for (const auto& map : MapModel::I().getAllMaps()) {
        expectToFit(map->name, ON_PLATE);
        game.press('D');
    }
}

TEST_F(Select, AKeyHeldSinceTheTitleMenuPicksNobody)
{
    game.press('K');                                    // any key
    game.run(1);
    game.press('S');
    // setKey() leaves the key down while the screens change, so the select screen opens with J
    // already held.
    game.setKey('J', true);                             // VS CPU
    ASSERT_TRUE(game.until([&] { return game.screen<SelectFighterStage>(); }, 5));
    game.run(2);
    const auto picked = [] { return GameData::I().p1Select->fighter1; };
    EXPECT_EQ(picked(), "");
    game.setKey('J', false);
    // The release needs a moment to be noticed; then the next J is a fresh press and must pick.
    game.run(0.1);
    game.press('J');
    game.run(1);
    EXPECT_NE(picked(), "");
}

TEST_F(Select, AKeyHeldSinceTheLastPickChoosesNoStage)
{
    start(GameMode::SINGLE_VS_PEOPLE, {{"A", "B"}});
    game.press('J');
    game.run(0.5);
    // The start of this hold makes the last pick, and the rest of it runs on into the choice of
    // the map, which must still be open afterwards.
    game.hold(KEY_ENTER, 2);
    game.run(1);
    EXPECT_TRUE(game.screen<SelectFighterStage>() && game.screen<SelectFighterStage>()->choosingMap());
}

TEST_F(Select, CursorFindsItsWayRoundGaps)
{
    start(GameMode::SINGLE_ACRADE, {{"A", "B", "", "", "E"}, {"", "", "", "", ""}, {"", "", "H", "", "J"}});
    const struct {
        const char *keys, *stops;           // Up, Down, Left, Right, and where each leads; from A and back to it
    } cases[] = {
        {"RRR", "BEA"},                     // round the row
        {"LLL", "EBA"},
        {"DDLU", "HBAH"},                   // over the empty row to the nearest
        {"DLR", "BAB"},                     // down from the last row to the first; the right one of two equally near
        {"RDDR", "EJEA"},
    };
    // The cursor is not put back between cases: DDLU ends on H, and DLR starts there. In DDLU the
    // first step down, from A in column 0, takes H, two columns away, and not J, four away.
    for (auto& [keys, stops] : cases)
        for (int i = 0; keys[i]; ++i) {
            game.press(keys[i] == 'U' ? KEY_UP : keys[i] == 'D' ? KEY_DOWN : keys[i] == 'L' ? KEY_LEFT : KEY_RIGHT);
            EXPECT_TRUE(Game::shows(std::string(1, stops[i]))) << keys << " " << i;
        }
}

TEST_F(Select, WhenOneHasPickedTheGridShowsWhoStillChooses)
{
    for (const auto& [down, pick] : {std::pair<int, int>{'S', 'J'}, {KEY_DOWN, KEY_NUMPAD_0 + 1}}) {
        start(GameMode::SINGLE_VS_PEOPLE, crowd(215));
        // Just one player moves, so the cursors drift apart row by row, and the grid must keep
        // both in view.
        for (int i = 0; i < 7; ++i) {
            game.press(down);
            game.run(0.2);
            EXPECT_EQ(count(*game.screen<SelectFighterStage>()->display(), "select_item_mc"), 2) << "both can be seen";
        }
        game.press(pick);
        game.run(1.5);
        EXPECT_TRUE(cursor(*game.screen<SelectFighterStage>()->display())) << "after key " << pick;
        MainGame::I().goMenu();
    }
}

TEST_F(Select, TwoPlayersPickTeamsWithoutPickingTwice)
{
    GameData::I().config.key_p2.attack = 'P';
    // The changed key counts for the inputer once it has read the settings again.
    GameInputer::updateConfig();
    start(GameMode::TEAM_VS_PEOPLE, {{"A", "B", "C", "D"}});
    const auto picks = [](const SelectVO& side) { return side.fighter1 + side.fighter2 + side.fighter3; };
    auto* screen = game.screen<SelectFighterStage>();
    // No direction is pressed: after a pick the cursor moves on by itself. The first player gets
    // A, B, C and the second D, C, B, so both teams may hold B and C, but nobody is in one team
    // twice.
    for (int i = 0; i < 3; ++i) {
        game.press('J');
        game.run(1);
    }
    EXPECT_TRUE(screen->p1SelectFinish());
    EXPECT_EQ(picks(*GameData::I().p1Select), "ABC");
    EXPECT_EQ(count(*screen->display(), "selected_fighter_mc"), 3) << "the team's cards";
    EXPECT_FALSE(screen->p2SelectFinish());
    for (int i = 0; i < 3; ++i) {
        game.press('P');
        game.run(1);
    }
    EXPECT_EQ(picks(*GameData::I().p2Select), "DCB");
    game.run(1);
    game.press('J');
    EXPECT_TRUE(game.until([&] { return game.screen<LoadingState>(); }, 5)) << "the map was the last choice";
}
