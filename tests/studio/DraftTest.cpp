/*
 * Tests that draftFighter completes a half-written fighter so that he can really fight. A text
 * goes through a Storyboard into the fixture's Trial, which spars it against M001, and the
 * Rehearsal made of that fight holds the takes, faults and misses that are judged. Gtest builds a
 * new fixture for each test, so neither sees errors that the other left in its Trial.
 */
#include "harness/Rehearsal.h"
#include "studio/draft/Draft.h"
#include <gmock/gmock.h>

using testing::ContainsRegex, testing::IsEmpty;

namespace {
const std::string root = PROJECT_FOLDER;

/// Only tables and cues, but for one sequence that its author has written.
const std::string cues = R"(# His author's words.

form
stats   speed=10 jumpPower=15
hits        power  hitType     hitx     hity hurtTime
  k1           40        2        9        0      400
  k2           40        2        2        0      400
  tz           60        3        2        0      400  hurtType=1
  zh1          80        3        2        0      400
  zh2          80        3        2        0      400
  bs1          20        4        4        0      600
  bs          100        5        8       -8        0  hurtType=1

走
  24      loop 走
瞬步
  30      dash
  40      idle
跳招
  50      setTouchFloor 跳招end; move 5 20
  58      loop 跳招loop
  70      idle
砍1
  80      movePercent 0.2
  86      stopMove; setAttack 砍2
  95      idle
# pushed so far that no fist reaches him
砍2
  115     idle
招1       120-140    jab            zh1@125-127     # as he wants it
  140     idle
招2
  150     addAttacker stone x.offset=0 x.moveToTarget=true applyG=false
  165     idle
必杀
  175     effect.bisha false grim
  195     effect.endBisha
  260     idle
)";

struct Drafts : testing::Test {
    /// The most blows that he lands in a row with these commands, from a step away.
    int combo(const Rehearsal& rehearsal, const std::vector<std::string>& commands)
    {
        // Uses the first take with exactly these commands and a gap of 20. Without one the result
        // is 0, so a take that is lacking fails the expectations below.
        for (const Rehearsal::Take& take : rehearsal.takes) {
            if (take.commands != commands || take.stand.gap != 20) continue;
            int hits = 0;
            // A blow on one who still reels adds to the row, any other starts it again at 1:
            // reeling no, yes, yes gives 1, 2, 3. Blows outside form1.mc don't count.
            for (const Rehearsal::Moment& moment : take.moments)
                if (!moment.landed.empty() && moment.clip == "form1.mc") hits = moment.reeling ? hits + 1 : 1;
            return hits;
        }
        return 0;
    }
    Rehearsal rehearse(const std::string& fighter, const std::string& text)
    {
        return Rehearsal(trial.spar(trial.prepare(Storyboard(root, fighter, text)), "M001"), {{}});
    }
    Trial trial{root};
};
}

TEST_F(Drafts, CompleteAFileSoThatEverythingLands)
{
    const std::string draft = draftFighter(trial, root, "M010", cues, false);
    SCOPED_TRACE(draft);
    const Rehearsal rehearsal = rehearse("M010", draft);
    EXPECT_THAT(rehearsal.faults, IsEmpty());
    EXPECT_THAT(rehearsal.misses, IsEmpty());
    EXPECT_THAT(trial.errors, IsEmpty());
    EXPECT_EQ(combo(rehearsal, {"砍1", "砍2"}), 2);
    EXPECT_GE(combo(rehearsal, {"必杀"}), 8);
    // The pattern can't cross the end of a line, so the blow must have been added on the line of
    // the label itself.
    EXPECT_THAT(draft, ContainsRegex("跳招loop[^\n]*tz@"));
    EXPECT_THAT(draft, ContainsRegex("clip stone\n[^\n]*zh2@"));

    std::istringstream written(cues);
    size_t at = 0;
    // The search goes on from where the line before was found. So the author's lines must survive
    // unchanged and in their order, while new text may stand between them.
    for (std::string line; std::getline(written, line);) ASSERT_NE(at = draft.find(line, at), draft.npos) << line;
    // A finished draft that is drafted again must come out the same.
    EXPECT_EQ(draftFighter(trial, root, "M010", draft, false), draft);
}

TEST_F(Drafts, GiveAFormThatIsTakenOverMovementsOfItsOwn)
{
    const std::string draft = draftFighter(trial, root, "M011", "form like=M009/1\n", false);
    SCOPED_TRACE(draft);
    const auto movementOf = [](const Storyboard& board) {
        // The board needs an entry 砍1. Its movement is returned by value, for the boards passed in
        // below are temporaries.
        return std::ranges::find(board.forms[0].clip.entries, "砍1", &Entry::label)->move;
    };
    EXPECT_NE(movementOf(Storyboard(root, "M011", draft)), movementOf(Storyboard(root, "M009")));
    EXPECT_THAT(rehearse("M011", draft).misses, IsEmpty());
}
