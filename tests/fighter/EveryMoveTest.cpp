/*
 * Plays the moves of each fighter that has a movie, in each of its forms, against an opponent at
 * several distances. A move has to end by itself, leave the match running and, if it ever puts out
 * a blow that costs hit points, land one from at least one place. The fixture starts a training
 * match and takes over the first player's pad; the test then resets both fighters before each try.
 */
#include "data/TeamVO.h"
#include "fighter/Pad.h"
#include "fighter/ctrler/FighterCtrler.h"
#include "match/Fight.h"
#include <algorithm>
#include <gtest/gtest.h>

using Action = GameInputAction;
using State = FighterActionState;

namespace {
/// The movie of every fighter that has one.
std::vector<std::string> everyone()
{
    std::vector<std::string> fighters;
    for (const auto& folder : std::filesystem::directory_iterator(PROJECT_FOLDER "/movies")) {
        std::string name = folder.path().filename();
        if (!std::filesystem::exists(folder.path() / (name + ".content"))) continue;
        // Only the first letter changes, so a folder M009 gives the fighter m009.
        name[0] = 'm';
        fighters.push_back(name);
    }
    // A directory is read in no particular order; sorting keeps the list of tests the same from
    // run to run.
    std::sort(fighters.begin(), fighters.end());
    return fighters;
}

struct EveryMove : testing::TestWithParam<std::string> {
    EveryMove()
    {
        fight.fighter = GetParam();
        fight.start(GameMode::TRAINING);
        fight.toRound();
        a = fight.p1(), b = fight.p2();
        GameInputer::setInput(GameInputType::P1, {pad});
    }
    bool untilFree()
    {
        const auto free = [](FighterMain* fighter) { return fighter->actionState == State::NORNAL && !fighter->isInAir; };
        return fight.game.until([&] { return free(a) && free(b); }, 30);
    }
    /// A blow that costs hit points is out.
    bool strikes() const
    {
        // Goes through the whole team and not just the fighter, so that blows of other sprites in
        // it count as well.
        for (const auto& sprite : a->team->children)
            for (const HitVO* hitvo : sprite->getCurrentHits())
                if (hitvo->power > 0) return true;
        return false;
    }

    Fight fight;
    Ref<Pad> pad = makeRef<Pad>();
    FighterMain *a, *b;
};
INSTANTIATE_TEST_SUITE_P(Fighters, EveryMove, testing::ValuesIn(everyone()), [](auto& fighter) { return fighter.param; });
}

TEST_P(EveryMove, EndsByItselfAndReachesAnOpponent)
{
    const struct {
        const char* name;
        std::set<Action> keys;
        double height = 0;
    } moves[] = {
        {"attack", {Action::attack}}, {"skill1", {Action::down, Action::attack}}, {"skill2", {Action::up, Action::attack}},
        {"zhao1", {Action::skill}}, {"zhao2", {Action::down, Action::skill}}, {"zhao3", {Action::up, Action::skill}},
        {"catch1", {Action::right, Action::attack}}, {"catch2", {Action::right, Action::skill}},
        {"bisha", {Action::superSkill}}, {"bishaUP", {Action::up, Action::superSkill}},
        {"bishaSUPER", {Action::down, Action::superSkill}}, {"dash", {Action::dash}}, {"dashBack", {Action::down, Action::dash}},
        {"attackAIR", {Action::attack}, 120}, {"skillAIR", {Action::skill}, 120}, {"bishaAIR", {Action::superSkill}, 120},
    };
    const Point places[] = {{25, 0}, {60, 0}, {150, 0}, {40, 80}};          // how far away the opponent stands, and how high
    // Forms count from 1 and stop below totalFrames(): with 3 there are forms 1 and 2. The fighter
    // starts in the first, and doDrevai leads on to each later one.
    for (int form = 1; form < a->getDisplay()->totalFrames(); ++form) {
        if (form > 1) a->getCtrler()->doDrevai();
        for (const auto& move : moves) {
            SCOPED_TRACE("form " + std::to_string(form) + " " + move.name);
            bool struck = false, landed = false;
            for (const Point& place : places) {
                // One place where the move lands is enough, so the others are left out.
                if (landed) break;
                ASSERT_TRUE(untilFree());
                a->idle(), b->idle();
                fight.frames(2);
                b->x = (a->x = 400) + place.x;
                a->y -= move.height, b->y -= place.y;
                // Without gravity the raised opponent stays at his height while the move runs.
                b->isApplyG = place.y == 0;
                a->setDirect(1);
                // Far more than the usual hit points, so he outlasts the move, and being below the
                // maximum shows that something landed.
                a->qi = 300, a->energy = 100, b->hp = b->hpMax = 1e6;
                pad->held = move.keys;
                fight.frames(2);
                pad->held.clear();
                EXPECT_TRUE(fight.game.until([&] {
                    // Looked at again on each check, because a blow may be out for a moment only.
                    struck = struck || strikes();
                    landed = landed || b->hp < b->hpMax;
                    return a->actionState == State::NORNAL && !a->isInAir;
                }, 30));
                b->isApplyG = true;
                a->x = 700;
                // A move that stops the match has to let it go again; otherwise this push would
                // not get him beyond 700.
                a->setVelocity(5);
                fight.frames(2);
                EXPECT_GT(a->x, 700) << "the match stands still";
            }
            // A move that never put out a blow passes too.
            EXPECT_TRUE(landed || !struck) << "no blow of it hurts anybody";
        }
    }
}
