/*
 * Runs each fighter listed in fighter.xml through three checks, one test instance per fighter.
 * fighters() reads the ids that parameterise the Movies fixture, and each test sets up a Fight
 * with one of them. The first reviews the fighter's storyboard, the second watches the final poses
 * of winner and loser in each form, and the third lets computers fight at levels 1, 3 and 6. The
 * first and the third call refuseErrors(), which turns error lines of the trace into test
 * failures.
 */
#include "platform/core/Log.h"
#include "platform/files/Files.h"
#include "studio/play/Review.h"
#include <gtest/gtest.h>
#include <pugixml.hpp>

namespace {
/// All that the game knows.
std::vector<std::string> fighters()
{
    pugi::xml_document file;
    file.load_file((programFolder() / "assets/config/fighter.xml").c_str());
    std::vector<std::string> names;
    for (const auto& fighter : file.first_child().children("fighter")) names.push_back(fighter.attribute("id").as_string());
    return names;
}

/// Every fighter of the game, also those to come.
struct Movies : testing::TestWithParam<std::string> {
    void refuseErrors()
    {
        traceTo([](std::string_view line) {
            if (Fight::isError(line)) ADD_FAILURE() << line;
        });
    }
};
INSTANTIATE_TEST_SUITE_P(, Movies, testing::ValuesIn(fighters()), [](const auto& fighter) { return fighter.param; });
}

TEST_P(Movies, EveryMoveEndsAndEveryBlowLands)
{
    Fight fight;
    fight.fighter = GetParam();
    refuseErrors();
    // Sets the partner, with a small m in front of his number, and hands back the same fight.
    const auto against = [&](const std::string& partner) -> Fight& { return fight.opponent = "m" + partner.substr(1), fight; };
    const Storyboard board(PROJECT_FOLDER, "M" + GetParam().substr(1));
    for (const std::string& failure : Review(PROJECT_FOLDER, board, against).failures) ADD_FAILURE() << failure;
    EXPECT_EQ(std::ranges::any_of(board.forms, &Storyboard::Form::unreached), GetParam() == "m214") << "put into a form by hand";
}

TEST_P(Movies, WinnerAndLoserKeepTheirPoses)
{
    Fight fight;
    fight.fighter = GetParam();
    const size_t forms = Storyboard(PROJECT_FOLDER, "M" + GetParam().substr(1)).forms.size();
    for (size_t form = 1; form <= forms; ++form) {
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        ASSERT_TRUE(fight.toRound());
        FighterMain &winner = *fight.p1(), &loser = *fight.p2();
        // Form n is on frame n + 1 of the display, so form 1 is on frame 2.
        for (FighterMain* fighter : {&winner, &loser}) fighter->getDisplay()->gotoAndStop(int(form) + 1);
        winner.win(), loser.lose();
        const auto shown = [](const FighterMain& fighter) { return fighter.getMC()->clip()->currentLabel(); };
        // True as soon as one of them leaves his pose, so the ten seconds have to pass without it.
        const auto runsOn = [&] { return !shown(winner).starts_with("胜利") || !shown(loser).starts_with("失败"); };
        EXPECT_FALSE(fight.game.until(runsOn, 10)) << "form " << form << " shows " << shown(winner) << " and " << shown(loser);
    }
}

TEST_P(Movies, ComputersFightToTheEnd)
{
    const std::vector<std::string> all = fighters();
    // The next in the list is the opponent; the last meets the first.
    const auto next = std::find(all.begin(), all.end(), GetParam()) + 1;
    Fight fight;
    fight.fighter = GetParam();
    fight.opponent = next == all.end() ? all.front() : *next;
    for (const int level : {1, 3, 6}) {
        MessionModel::I().AI_LEVEL = level;
        fight.start(GameMode::SINGLE_VS_CPU);
        refuseErrors();
        fight.letComputersFight(level);
        EXPECT_TRUE(fight.game.until([&] { return fight.match.fightFinished; }, 600)) << "level " << level;
    }
}
