/*
 * Builds movies from the text of fighter files and checks them as the game would play them. make()
 * puts a test's lines behind a fixed header, has makeFighterMovie turn the Storyboard into a movie
 * and reads its bytes back. Tests then stop form1.mc on a frame and ask for areas, labels and
 * children, or take a pose from figure(0) and compute where its joints are. Others look at refused
 * files, at a form taken over from another fighter and at measured strike boxes. The last one
 * draws on a screen, which it has to open and close itself.
 */
#include "GameConfig.h"
#include "harness/Game.h"
#include "harness/Screen.h"
#include "platform/Device.h"
#include "platform/core/Log.h"
#include "platform/display/Clip.h"
#include "platform/display/Stage.h"
#include "platform/figure/Figure.h"
#include "platform/files/Files.h"
#include "studio/draw/Figure.h"
#include "studio/fighter/FighterMovie.h"
#include "studio/fighter/Moves.h"
#include <fstream>
#include <gtest/gtest.h>
#include <regex>

namespace {
/// A fighter with a sabre in each hand, with a file of the test's own.
struct FighterMovie : testing::Test {
    FighterMovie() { traceTo([](std::string_view) {}); }            // cues fail outside a fight

    /// `lines` begin on line 15.
    static Ref<Movie> make(const std::string& lines)
    {
        // The header has 14 lines, and the faults below name lines counted from there: a line more
        // or less here would shift them all. Its ranges end on frame 180, so tests put their own
        // sequences behind that. Of its two blows only zh1 has hurtType=1, on which the test of
        // the rolling barrel relies.
        const std::string text = "look M002\nform\nhits power hitType\n  k1 40 1\n  zh1 90 7 hurtType=1\n"
                                 "走 2-24\n  24 loop 走\n瞬步 25-49\n  30 dash\n击飞_起 58-72\n起身 73-80\n开场 81-120\n"
                                 "胜利 121-150\n失败 151-180\n";
        MovieBuilder movie;
        makeFighterMovie(root, Storyboard(root, "M010", text + lines), movie);
        // Reading the finished bytes back makes the tests see what was really written, not what
        // the builder still holds.
        return Movie::read("M010", movie.finish());
    }
    inline static const std::string root = PROJECT_FOLDER;
};
}

TEST_F(FighterMovie, StrikesWhereTheBladeIsSeen)
{
    // The first two lines say when they strike. The third leaves it open, so its frame has to be
    // found.
    const Ref<Movie> movie = make("砍1 200-220 cut k1@209-211\n砍2 221-250 lunge_thrust k1@232-234\n砍3 251-280 jab k1\n");
    const Ref<Clip> clip = movie->clip("form1.mc");
    const file::Body body = bodyOf(Cast::of(root).fighter("M002").forms[0]);
    // Takes the pose that the timeline gives on this frame and brings the joint from the
    // skeleton's coordinates into those of the game, in which the areas are measured.
    const auto tip = [&](int frame, file::Joint joint) {
        const Skeleton skeleton(movie->figure(0).pose(*clip->symbol().data, frame), body);
        return skeleton.toGame() * skeleton.joint(joint);
    };
    const auto box = [&](int frame) {
        clip->gotoAndStop(frame);
        return clip->area("k1");
    };
    // Both are the first frame of a blow, so the frame before must have no area yet. The tip must
    // have come more than 10 pixels forward within five frames, so that the area opens in the
    // swing and not after it.
    for (const int frame : {209, 232}) {
        EXPECT_FALSE(box(frame - 1)) << frame;
        ASSERT_TRUE(box(frame)) << frame;
        EXPECT_TRUE(box(frame)->contains(tip(frame, file::Joint::Tip))) << frame;
        EXPECT_GT(tip(frame, file::Joint::Tip).x, tip(frame - 5, file::Joint::Tip).x + 10) << frame;
        EXPECT_TRUE(actOn(*clip->symbol().data, frame)->strike_with()) << frame << ": no streak shows it";
    }
    int first = 251;                                            // left to itself, a blow lands when the fist is out
    while (first < 280 && !box(first)) ++first;
    // The search stops at 280 if no area turns up, and this ends the test before an empty one is
    // read.
    ASSERT_LT(first, 280);
    EXPECT_TRUE(box(first)->contains(tip(first, file::Joint::FarHand)));
}

TEST_F(FighterMovie, DrawsStreaksThatBeginThinAndEndWhereItStrikes)
{
    // Stands in for the screen and keeps the corners of the strip drawn last. Two neighbours make
    // one cross-section, so width() needs an even index with another corner behind it.
    struct Streak : Canvas {
        std::vector<Vertex> edges;                              // by turns the outer and the inner one
        void picture(const State&, const Image&, const Rect&, const Rect&, bool) override {}
        void strip(const State&, std::span<const Vertex> strip) override { edges.assign(strip.begin(), strip.end()); }
        double width(size_t i) const { return std::hypot(edges[i].x - edges[i + 1].x, edges[i].y - edges[i + 1].y); }
    };
    const Ref<Movie> movie = make("砍1 200-220 cut k1@209-211\n砍2 221-250 high_kick k1@232-234\n");
    const file::Symbol& timeline = *movie->symbol("form1.mc")->data;
    for (const auto& [frame, joint] : {std::pair{210, file::Joint::Tip}, {233, file::Joint::NearFoot}}) {
        SCOPED_TRACE(frame);
        Streak streak;
        movie->figure(0).drawStreaks(streak, {}, timeline, frame, false);
        ASSERT_FALSE(streak.edges.empty());
        const Skeleton skeleton(movie->figure(0).pose(timeline, frame), bodyOf(Cast::of(root).fighter("M002").forms[0]));
        const Point strikes = skeleton.toGame() * skeleton.joint(joint);
        // The outer corner of the last pair: with 20 corners this is 18, and 19 is the inner one.
        const size_t last = streak.edges.size() - 2;
        EXPECT_NEAR(streak.edges[last].x, strikes.x, 1);
        EXPECT_NEAR(streak.edges[last].y, strikes.y, 1);
        // Index 4 is the third pair from the thin end. It must have less than a quarter of the
        // width at the blow.
        EXPECT_LT(streak.width(4), streak.width(last) / 4);
    }
}

TEST_F(FighterMovie, RunsWhereAWalkWouldSlide)
{
    // Builds a fighter of this speed and returns how far his near foot gets ahead of the far one
    // at most, over the frames of 走. Only the speed differs between the two calls, so a longer
    // stride can come from nothing else.
    const auto stride = [](const std::string& speed) {
        const Ref<Movie> movie = make("stats speed=" + speed + "\n");
        const file::Body body = bodyOf(Cast::of(root).fighter("M002").forms[0]);
        double widest = 0;
        for (int frame = 2; frame <= 24; ++frame) {
            const Skeleton skeleton(movie->figure(0).pose(*movie->symbol("form1.mc")->data, frame), body);
            widest = std::max(widest, skeleton.joint(file::Joint::NearFoot).x - skeleton.joint(file::Joint::FarFoot).x);
        }
        return widest;
    };
    EXPECT_GT(stride("14"), 1.3 * stride("5"));
}

TEST_F(FighterMovie, HoldsWhatItsCuesAskFor)
{
    // One line of cues may name several frames: the fire cue stands for 205 and for 209.
    const Ref<Movie> movie = make(R"(
招1       200-220    wide_slash
  205 209 fire zh1atm x=20 y=20
  212     addAttacker twin x.offset=0 x.moveToTarget=true
砍1       221-240    rush
  230     setHitTarget reach 砍1
drevai    241-250    transform
clip twin
          1-30       cut    k1@10-12)");
    const Ref<Clip> clip = movie->clip("form1.mc");
    // Returns the shot that hangs in the clip on this frame, or none. The Ref lets both shots be
    // compared as living objects after the clip has moved on.
    const auto bullet = [&](int frame) {
        clip->gotoAndStop(frame);
        return Ref<Clip>(clip->child<Clip>("zh1atm"));
    };
    const Ref<Clip> first = bullet(205), second = bullet(209);
    ASSERT_TRUE(first && second);
    EXPECT_NE(first.get(), second.get());                       // each shot flies off for good
    EXPECT_FALSE(bullet(206));
    EXPECT_TRUE(second->hasLabel("hit") && second->area("main"));

    clip->gotoAndStop(212);
    Clip* const twin = clip->child<Clip>("twin");
    ASSERT_TRUE(twin);
    // The clip twin is written with 30 frames, so two are added to have all of these shown.
    EXPECT_EQ(twin->totalFrames(), 32);                         // the engine never shows the last two
    // The area appears with the cue on 230 that names it, not with the label on 221.
    clip->gotoAndStop(229);
    EXPECT_FALSE(clip->area("reach"));
    clip->gotoAndStop(235);
    EXPECT_TRUE(clip->area("reach"));
    EXPECT_FALSE(clip->hasLabel("drevai")) << "there is no form to turn into";
    // No line of the test names these labels, yet the movie must have them.
    for (const char* label : {"防御", "防御震", "跳", "被打", "被打空", "被抓", "被打后", "击飞_弹", "击飞_倒"})
        EXPECT_TRUE(clip->hasLabel(label)) << label;
    for (const char* label : {"落", "落地"})                     // he may have landed in the middle of a blow
        EXPECT_TRUE(actOn(*clip->symbol().data, clip->symbol().frameOf(label))->air()) << label;
    // Goes through the whole timeline, since a single frame without this area is enough to fail.
    for (int frame = 1; frame <= clip->totalFrames(); ++frame) {
        clip->gotoAndStop(frame);
        EXPECT_TRUE(clip->area("bdmn")) << frame;
    }
}

TEST_F(FighterMovie, StrikesWhomItsRushHasTouchedAndWhomItsGripHolds)
{
    const Ref<Movie> movie = make(R"(
砍1       200-220    rush
  202     setHitTarget reach 砍2; move 30
砍2       221-240    leap_knee  k1@222-224
  240     idle
摔1       241-270    over_back  zh1@255-257
  250     moveTarget followmc=grip
  270     idle)");
    const Ref<Clip> clip = movie->clip("form1.mc");
    const auto box = [&](int frame, const char* name) {
        clip->gotoAndStop(frame);
        return clip->area(name).value_or(Rect{});
    };
    // The rush jumps to 砍2 as soon as its reach touches someone, and k1 opens one frame after that
    // label. So k1 must extend at least as far as the reach did, or one touched at its very edge
    // would not be struck.
    EXPECT_GE(box(222, "k1").right(), box(205, "reach").right()) << "the frame of the label is over before it can strike";
    // Here the opponent is moved to the grip, so the blow has to extend at least to where the grip
    // begins.
    EXPECT_GE(box(255, "zh1").right(), box(255, "grip").x);
}

TEST_F(FighterMovie, LooksForTheOpponentAlsoWhereAMissedRushPlaysOn)
{
    // On 220 a rush that touched nobody jumps over 必杀1 to 必杀0. The search has to go on there from
    // 241 to 260, though the cue that began it stands in another sequence. 必杀1 lies between them
    // but is entered by a touch, so on 221 nothing is looked for any more.
    const Ref<Clip> clip = make(R"(
必杀      200-220    rush
  202     setHitTarget reach 必杀1; move 30
  220     gotoAndPlay 必杀0
必杀1     221-240    leap_knee  k1@222-224
  240     idle
必杀0     241-260    land
  260     idle)")->clip("form1.mc");
    for (const auto& [frame, looks] : {std::pair{220, true}, {221, false}, {241, true}, {260, true}}) {
        clip->gotoAndStop(frame);
        EXPECT_EQ(clip->area("reach").has_value(), looks) << frame;
    }
}

TEST_F(FighterMovie, ShowsTheDrawingsThatItsLinesName)
{
    // A # directly behind a drawing begins its colour; one after a space begins a remark. The
    // lines hold both, so that neither is taken for the other.
    const Ref<Movie> movie = make("招1 200-260 cast_ground k1@220-229=barrel:10>100#FFCC00 @235-260=moon^90 # rolls\n"
                                  "  205 fire zh1atm x=20\nshot zh1atm owl:12\n"
                                  "clip mark 205-209 # stands ready\n  2-20 - @2-20=ring\n");
    const Ref<Clip> clip = movie->clip("form1.mc");
    clip->gotoAndStop(205);
    clip->child<Clip>("mark")->gotoAndStop(9);
    EXPECT_FALSE(clip->child("mark")->bounds().empty());
    // The 12 counts from the middle to the edge, so the area is twice as high.
    EXPECT_EQ(clip->child<Clip>("zh1atm")->area("main")->height, 24);
    clip->gotoAndStop(229);
    // By its last frame the barrel has gone its 100 pixels, and its box extends 10 beyond its
    // middle.
    EXPECT_EQ(clip->area("k1")->right(), 142);
    // Child 0 is drawn first, so the fighter appears in front of it.
    EXPECT_EQ(clip->child("ground"), clip->at(0)) << "it hides the fighter";
    clip->gotoAndStop(248);
    // Up is negative here: the moon, raised by 90, must show above -150.
    EXPECT_LT(clip->bounds().y, -150);
    EXPECT_TRUE(clip->child("scenery")) << "it hides the opponent";
}

TEST_F(FighterMovie, StrikesWithEachOfTwoDrawingsWhereItIsThen)
{
    // Both drawings share the blow k1 and the same frames, but only the barrel moves. An area made
    // once for all frames would extend past 140 from the start; so it must be below 60 on 220 and
    // follow the barrel until 249.
    const Ref<Clip> clip = make("招1 200-260 cast_ground k1@220-249=barrel:10>100 k1@220-249=blaze:10\n")->clip("form1.mc");
    clip->gotoAndStop(220);
    EXPECT_LT(clip->area("k1")->right(), 60);
    clip->gotoAndStop(249);
    EXPECT_GT(clip->area("k1")->right(), 140);
}

TEST_F(FighterMovie, StrikesWhomItsBarrelReachesAfterTheBlow)
{
    // Both blows are given the same three frames and the same drawing. They differ in hurtType=1,
    // which only zh1 has in the header, and so zh1 alone stays dangerous while the barrel rolls on
    // after 222.
    const Ref<Clip> clip = make("招1 200-260 cast_ground k1@220-222=barrel zh1@220-222=barrel\n")->clip("form1.mc");
    for (const int frame : {223, 230}) {
        clip->gotoAndStop(frame);
        ASSERT_TRUE(clip->area("zh1")) << frame;
        // The bounds are asked for in the coordinates of the clip, as those of the area are.
        EXPECT_TRUE(clip->area("zh1")->intersects(clip->child("ground")->boundsIn(clip.get()))) << frame;
        EXPECT_FALSE(clip->area("k1")) << frame << ": whom it doesn't knock flying, it would roll over again and again";
    }
    // With knocks on 220 and one gap later, the third would fall on this frame. So the area must
    // have ended by now.
    clip->gotoAndStop(220 + 2 * GameConfig::DEFENSE_GAP_FRAME_DOWN);
    EXPECT_FALSE(clip->area("zh1")) << "a guard would take a third knock";
}

TEST_F(FighterMovie, BurnsFromTheGroundUpToWhomItHitsHighAbove)
{
    // The blow is raised by 90 pixels, but the fire must still be seen from below the ground line,
    // 0, up into the area that hits.
    const Ref<Clip> clip = make("招1 200-260 cast_ground k1@220-229=blaze:12^90\n")->clip("form1.mc");
    clip->gotoAndStop(224);
    const Rect flame = clip->child("ground")->boundsIn(clip.get());
    EXPECT_LT(flame.y, clip->area("k1")->bottom());
    EXPECT_GT(flame.bottom(), 0);
}

TEST_F(FighterMovie, GathersPowerForAsLongAsItIsGiven)
{
    const Ref<Movie> movie = make("必杀 200-359 roar\n上必杀 360-519 charge_up\n");
    // The lambda holds the clip itself, because its symbol's data are needed on each call.
    const auto lean = [&, clip = movie->clip("form1.mc")](int frame) {
        return movie->figure(0).pose(*clip->symbol().data, frame).lean;
    };
    for (const int last : {359, 519}) {
        double way = 0;
        // Adds up how much the lean changes over the last 40 frames, whichever way it goes.
        // Swaying to and fro would cancel out without abs(), and a pose that stands still gives 0.
        for (int frame = last - 40; frame < last; ++frame) way += std::abs(lean(frame + 1) - lean(frame));
        EXPECT_GT(way, 10) << last;
    }
}

TEST_F(FighterMovie, RefusesWhatDoesNotFitTogether)
{
    // The lines of each case follow the header, whose last range is 151-180. That is why a cue on
    // 170 finds a sequence while one on 190 finds none, and why a second line is reported as 16.
    // Reasons that start with the file's name also check the line number; the shorter ones check
    // only the words.
    const struct {
        const char *lines, *reason;
    } faults[]{
        {"砍1 170-190 cut k1", "M010.fighter:15: begins on frame 170, before line 14 has ended"},
        {"砍1 220-200 cut k1", "M010.fighter:15: 220-200 ends before it begins"},
        {"砍1 200-220 kut k1", "M010.fighter:15: there is no movement \"kut\"; did you mean \"cut\"?"},
        {"砍1 200-220 cut k1@190-195", "M010.fighter:15: \"k1\" stands outside the frames of its line"},
        {"砍1 200-220 cut k1=pillor", "M010.fighter:15: there is no drawing \"pillor\""},
        {"砍1 200-220 walk k1", "M010.fighter:15: the movement strikes no blow"},
        {"砍1 200-220 cut k9", "M010.fighter:15: \"k9\" is no blow"},
        {"砍1 cut", "M010.fighter:15: \"砍1\" needs its frames"},
        {"砍1\n  210 idle", "M010.fighter:15: \"砍1\" needs its frames"},
        {"  170 idle\n  170 stop", "M010.fighter:16: frame 170 has its cues above"},
        {"  170 setAtack", "M010.fighter:15: there is no cue \"setAtack\"; did you mean \"setAttack\"?"},
        {"  170 attacker.endAct", "there is no cue \"attacker.endAct\""},
        {"stats speed=5; idle", "M010.fighter:15: a table holds no cues"},
        {"  170 addQi", "addQi needs more arguments"},
        {"  170 addQi much", "addQi needs a number, not \"much\""},
        {"  170 addQi 5 5", "addQi has no use for \"5\""},
        {"  170 effect.shine red", "effect.shine needs a colour"},
        {"  170 fire zh1atm x.strat=5", "fire has no use for \"strat=5\""},
        {"  170 if stopMove: idle", "stopMove answers nothing"},
        {"  170 if fighter.justHit k1 idle", "write: if QUESTION: CUES else CUES"},
        {"  170 stopMove\n    setAttack 砍2", "M010.fighter:16: setAttack names \"砍2\", which is no label here"},
        {"  170 if fighter.justHit k2: idle", "names \"k2\", which is no blow of this form; did you mean \"k1\"?"},
        {"  170 effect.bisha false grim", "names \"grim\", which is no face"},
        {"  170 fire ball", "names \"ball\", which is no blow"},
        {"  170 addAttacker twin", "write \"clip twin\""},
        {"clip twin\n  2 attacker.gotoAndPlay 走", "names \"走\", which is no label here"},
        {"form\n瞬步 25-49\n  30 dash", "M010.fighter:15: the form lacks \"走\""},
        {"form\n走 2-24\n瞬步 25-49\n  30 dash", "M010.fighter:16: \"走\" lacks the cue \"loop\""},
        {"form\n走 2-24\n  24 loop 走\n瞬步 25-49", "M010.fighter:18: \"瞬步\" lacks the cue \"dash\""},
        {"form like=M005/7", "M010.fighter:15: there is no form M005/7"},
        {"  190 idle", "M010.fighter:15: no range covers frame 190"},
        {"# never shown\n  170 idle", "frame 170 of form 1 stands under \"# never shown\", but a range covers it"},
        {"# never shown\n  190 idle\n砍1 200-220 cut k1\n  230 idle", "M010.fighter:18: no range covers frame 230"},
        {"砍1 200-220 cut k1 (armless)", "M010.fighter:15: (armless): write (harmless)"},
        {"hits power hitType\n  k1 40 44", "M010.fighter:16: there is no hitType 44"},
        {"hits power\n  k1 40\n  k1 50", "M010.fighter:17: \"k1\" stands above already"},
        {"shot zh1atm bell", "M010.fighter:15: no cue fires \"zh1atm\""},
        {"sounds hurt=snd_hurt1 die=snd_dye", "M010.fighter:15: content/cries.txt has no \"snd_dye\"; did you mean \"snd_die\"?"},
        {"look M999", "M010.fighter:15: content/roster.json has no M999"},
        {"voice tenor", "M010.fighter:15: content/sounds/voices.txt has no voice \"tenor\""},
    };
    for (const auto& [lines, reason] : faults) {
        try {
            make(lines);
            ADD_FAILURE() << "accepted, though: " << reason;
        } catch (const std::runtime_error& error) {
            // The reason may stand anywhere in the message, so a case without a line number
            // doesn't fail over what comes before it.
            EXPECT_NE(std::string(error.what()).find(reason), std::string::npos) << error.what();
        }
    }
}

TEST_F(FighterMovie, IsTheSameFromAFileOfAnyEditor)
{
    // Only the fighter's file comes from the given folder; everything else comes from root in both
    // cases. So a difference in the bytes can only stem from how the text was read.
    const auto made = [](const std::string& folder) {
        MovieBuilder movie;
        movie.sketch = true;
        makeFighterMovie(root, Storyboard(folder, "M016"), movie);
        return movie.finish();
    };
    const std::filesystem::path other = freshFolder();
    std::filesystem::create_directory(other / "movies");
    // Adds a byte order mark and turns line ends into CR LF, as some editors do. The stream is a
    // temporary and closes at the end of this statement, so the file is complete before it is
    // read.
    std::ofstream(other / "movies/M016.fighter")
        << "\xEF\xBB\xBF" << std::regex_replace(readTextFile(root + "/movies/M016.fighter"), std::regex("\n"), "\r\n");
    EXPECT_TRUE(made(other) == made(root));
    std::filesystem::remove_all(other);
}

TEST_F(FighterMovie, TakesAnotherFormOverButForWhatFollows)
{
    // What is written below the form line replaces the model's: a lone - empties the sounds, and
    // the cues on 369 and 370 take the place of those taken over. Frame 374 isn't mentioned and
    // keeps its cue.
    const Storyboard board(root, "M010", "form like=M009/1\nsounds -\n砍1 367-380 jab k1\n  369 -\n  370 move 3\n");
    const Storyboard model(root, "M009");
    const Storyboard::Form &form = board.forms[0], &other = model.forms[0];
    EXPECT_EQ(form.hits.size(), other.hits.size());
    EXPECT_TRUE(form.sounds.empty());
    EXPECT_EQ(form.clip.cues.at(369)[0].text, "-");
    // Exactly one cue, so the new one was not added to the model's.
    EXPECT_EQ(form.clip.cues.at(370).size(), 1u);
    EXPECT_EQ(form.clip.cues.at(370)[0].text, "move 3");
    EXPECT_EQ(form.clip.cues.at(374)[0].text, other.clip.cues.at(374)[0].text);
    // 砍1 is in the model already. Writing it again must change that entry and not add a second
    // one, or the two lists could not be compared by index.
    ASSERT_EQ(form.clip.entries.size(), other.clip.entries.size());
    for (size_t i = 0; i < form.clip.entries.size(); ++i)
        EXPECT_EQ(form.clip.entries[i].move, form.clip.entries[i].label == "砍1" ? "jab" : other.clip.entries[i].move);
}

TEST(Cues, AMovieFileWithOneThatTheGameLacksOrThatStandsAmongItsTablesIsRefused)
{
    // The cues are set on the script directly, past the checks that a Storyboard makes. A cue
    // unknown to the game is refused on an ordinary frame; on frame 0 even a known one is, alone
    // or behind a condition.
    for (const auto& [frame, cue] : {std::pair{3, "levitate 4"}, {0, "idle"}, {0, "if remembers rage: idle"}}) {
        MovieBuilder movie;
        movie.clip("mc", 5).script("form").cues = {{frame, cue}};
        EXPECT_THROW(Movie::read("odd", movie.finish()), std::runtime_error) << cue;
    }
}

TEST(Figures, ReachAsFarAsTheyWereMeasured)
{
    const Cast& cast = Cast::of(PROJECT_FOLDER);
    const Moves& moves = Moves::of(PROJECT_FOLDER);
    const struct {
        const char *move, *weapon;
        Rect box;
    } measured[]{{"jab", "", {10, -38, 23, 12}}, {"uppercut", "", {1, -61, 23, 31}}, {"spin_kick", "", {2, -37, 27, 15}},
        {"axe_kick", "", {-5, -55, 31, 48}}, {"cut", "sword", {20, -49, 33, 51}}, {"lunge_thrust", "sword", {18, -29, 43, 14}},
        {"ground_slam", "great", {20, -55, 42, 57}}, {"twirl", "spear", {-17, -68, 71, 70}}};
    for (const auto& [name, weapon, expected] : measured) {
        const Rect box = moves.strikeBox(*moves.find(name), cast.look({{"weapon", weapon}}));
        // The expected boxes are in whole pixels, so half a pixel is lost to rounding and the rest
        // allows for inexact sums.
        EXPECT_NEAR(box.x, expected.x, 0.51) << name;
        EXPECT_NEAR(box.y, expected.y, 0.51) << name;
        EXPECT_NEAR(box.width, expected.width, 0.51) << name;
        EXPECT_NEAR(box.height, expected.height, 0.51) << name;
    }
}

TEST_F(FighterMovie, GoesOnBreathingWhereItsVictoryStops)
{
    const Ref<Movie> movie = make("");
    const Ref<Clip> clip = movie->clip("form1.mc");
    // The last frame of 胜利 in the header, on which the timeline stands still. From here the pose
    // depends on the held value, which runs from 0 to 1.
    clip->gotoAndStop(150);
    ASSERT_TRUE(clip->child<Clip>("pace"));
    const auto lean = [&](int frame, std::optional<double> held) {
        return movie->figure(0).pose(*clip->symbol().data, frame, held).lean;
    };
    // Together these make a breath without a jerk: it begins in the pose of the frame before, ends
    // where it began, and differs visibly halfway.
    EXPECT_NEAR(lean(150, 0), lean(149, {}), .5);
    EXPECT_NEAR(lean(150, 0), lean(150, 1), .01);
    EXPECT_GT(std::abs(lean(150, .5) - lean(150, 0)), 1);
}

// A jump glides into the new pose, also into one in which the timeline stands still. A fall takes longest.
TEST_F(FighterMovie, ReachesThePoseInWhichItIsHeld)
{
    const Ref<Movie> movie = make("");
    openScreen(200, 200);
    // Shows the poses one after another on one clip, each for so many pictures, and returns the
    // last picture. As the clip stays the same, it can glide from one pose to the next; a single
    // pose has nothing to come from.
    const auto drawn = [&](std::initializer_list<const char*> poses, int pictures = 12) {
        const Ref<Clip> clip = movie->clip("form1.mc");
        clip->x = 100, clip->y = 150;
        Ref<Image> picture;
        for (const char* pose : poses) {
            clip->gotoAndStop(pose);
            // A held pose has its pace run to the end, so that it is compared in its final state.
            if (Clip* const pace = clip->child<Clip>("pace")) pace->gotoAndStop(pace->totalFrames());
            Stage::I().add(clip);
            for (int i = 0; i < pictures; ++i) picture = takePicture();
        }
        // Clears the stage, so that the next call doesn't draw this fighter as well.
        Stage::I().removeAll();
        return picture;
    };
    const Ref<Image> lying = drawn({"击飞_倒"});
    // Counts the pixels that differ from the picture of him lying. Both must have the same size,
    // as they are compared by index.
    const auto unlikeLying = [&](const Image& picture) {
        int pixels = 0;
        for (size_t i = 0; i < lying->pixels().size(); ++i) pixels += lying->pixels()[i] != picture.pixels()[i];
        return pixels;
    };
    EXPECT_LT(unlikeLying(*drawn({"击飞_弹", "击飞_倒"})), 100) << "hair and cloth may still swing";
    // The same end pose after only three pictures must still look quite different, which shows
    // that the glide takes time.
    EXPECT_GT(unlikeLying(*drawn({"站立", "击飞_倒"}, 3)), 500) << "nobody has seen him fall";

    const auto rowsBelow = [](const Image& picture) {
        const auto& pixels = picture.pixels();
        // Searches backwards from the last pixel for one unlike the top left one, which counts as
        // background. At a width of 200, passing 1000 such pixels means 5 empty rows below the
        // figure. The corner must therefore stay free of him.
        const auto lowest = std::find_if(pixels.rbegin(), pixels.rend(), [&](uint32_t pixel) { return pixel != pixels.front(); });
        return (lowest - pixels.rbegin()) / picture.width;
    };
    EXPECT_NEAR(rowsBelow(*drawn({"击飞"})), rowsBelow(*lying), 3) << "a short flight is held on the ground";
    // The checks above are EXPECTs, which go on after a failure, so the device is closed then too.
    closeDevice();
}
