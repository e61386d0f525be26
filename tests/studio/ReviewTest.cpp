/*
 * Each row spoils one fighter's storyboard text with a regular expression and names a failure that
 * the review must then report. The text is read from disk, altered in memory and built into a
 * board, which the trial prepares as a player and the review judges. One trial serves all rows and
 * also lends the review its fights.
 */
#include "platform/files/Files.h"
#include "studio/play/Review.h"
#include "studio/play/Trial.h"
#include <gmock/gmock.h>
#include <regex>

// The review passes every fighter of the game. That says something only as long as it fails one who is broken.
TEST(Reviews, FindWhatIsTakenFromAFighter)
{
    // In `from` a plus after a blank means one or more blanks: "(k4 +50 +3) +5" finds the columns
    // k4, 50, 3 and 5, and "$1 30" keeps the first three and turns the 5 into 30.
    const struct {
        const char *fighter, *from, *to, *failure;
    } damages[]{
        {"M011", R"( \w+@\d+-\d+\S*)", "", "砍1 harms nobody"},
        {"M120", ".*gotoAndPlay 上必杀2", "", "上必杀2 is never reached"},
        {"M009", "k2@390-392", "k2@401-403", "砍2 does not link"},
        {"M009", R"(snowman:48\S*)", "snowman:20-200", "never hits: cbs from frame 1084"},
        {"M151", "zh1@297-303=slash:24>90", "zh1@297-303=slash:24+90", "招1 has a hole"},
        {"M173", R"((bird\S*)\^-2.)", "$1", "招3 hurts M001 M009, but never M025"},
        {"M082", "paw:66.50", "paw:66+120", "form 3: 超必杀 has a hole"},
        {"M009", R"(tk@(\d+-\d+)\S*)", "tk@$1=slash:10^150", "跳砍 passes over one who stands"},
        {"M009", "(k4 +50 +3) +5", "$1 30", "必杀 misses after 砍4"},
        {"M078", R"( \(endless\))", "", "招3 goes on until the player ends it"},
        {"M009", "k1  +40", "k1 80", "the power of k1 is 80, not from 10 to 60"},
        {"M009", "k1@372-373", "k1@372-373 (harmless)", "砍1 is not (harmless)"},
        {"M009", "367-380(.*\n.*\n.*\n)", "367-373$1# never shown\n", "frame 374 is played"},
        {"M016", "  489     ", "  487     gotoAndPlay 砍1\n  489     ", "the blow that he answers hurts him"},
        {"M202", "mode .*", "", "砍1白 is never reached"},
        {"M051", "unHoldSkill 招12", "-", "招12 is never reached"},
        {"M062", "drevai +1126", "          1126", "form 4: no move leads into it"},
    };
    const std::string root = PROJECT_FOLDER;
    Trial trial(root);
    for (const auto& [fighter, from, to, failure] : damages) {
        const std::string text = readTextFile(root + "/" + Storyboard::fileOf(fighter));
        // Replaces every match, not just the first, and a dot stops at the end of a line. A
        // pattern that finds nothing would leave the fighter whole.
        const Storyboard board(root, fighter, std::regex_replace(text, std::regex(from), to));
        const Trial::Player player = trial.prepare(board);
        // The return type has to be spelled out, or the lambda would return a Fight by value.
        const Review review(root, board, [&](const std::string& partner) -> Fight& { return trial.spar(player, partner); });
        EXPECT_THAT(review.failures, testing::Contains(testing::HasSubstr(failure)));
    }
}
