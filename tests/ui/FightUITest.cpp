/*
 * Plays real fights and reads the display tree of the fight interface: bars, hit counters, win
 * marks, pointers and banners. The fixture starts a fight and finds parts by their path; the tests
 * then set values on the fighters or the match, or call the interface directly, and compare
 * positions, scales and clip frames. Where the interface follows the fight, frames have to pass
 * between a change and the look at it. The QI_BAR_MODE and BITMAP_UI settings are static, so they
 * belong to no single fight.
 */
#include "fighter/Assister.h"
#include "fighter/script/HandleSetters.h"
#include "harness/Fight.h"
#include "match/World.h"
#include "ui/GameUI.h"
#include "ui/fight/FightUI.h"
#include "utils/MCNumber.h"
#include <gtest/gtest.h>

namespace {

struct Bars : testing::Test {
    // Returns void because ASSERT_TRUE leaves a function by a plain return. It ends this helper,
    // not the test that calls it.
    void start(int mode)
    {
        fight.start(mode);
        ASSERT_TRUE(fight.toRound());
    }
    /// A part of the interface by its path, such as "hpbarmc/bar2/redbar".
    template <class Part = Node> Part* part(const std::string& path) const
    {
        // Goes down one name at a time. For "hpbarmc/bar2/redbar", `at` is 0, 8 and 13 and `end`
        // is 7, 12 and 19; then `at` becomes 20, which is past the size of 19, and the loop ends.
        // A missing name throws with the whole path, which tells more than a null pointer would.
        Node* node = fight.match.gameState->gameUI()->getUIDisplay();
        for (size_t at = 0; at <= path.size();) {
            const size_t end = std::min(path.find('/', at), path.size());
            node = dynamic_cast<Container&>(*node).child(path.substr(at, end - at));
            if (!node) throw std::runtime_error("no " + path);
            at = end + 1;
        }
        // Null if the part exists but is of another type than the one asked for.
        return dynamic_cast<Part*>(node);
    }
    Fight fight;
};

// The least that an assist's clip needs for a script: it takes a controller and does nothing with
// it.
struct Friend : ClipScript, SetsAssistCtrler {
    void setAssistCtrler(AssisiterCtrler*) override {}
    void frame(int) override {}
};
// Makes the class known at start-up under the name that a movie built in a test gives to `script`.
ScriptClass friendly("Friend", [](Clip&) -> std::unique_ptr<ClipScript> { return std::make_unique<Friend>(); });

} // namespace

TEST_F(Bars, ShowWhatAFighterHas)
{
    start(GameMode::TRAINING);
    FighterMain& p2 = *fight.p2();
    // Each of the three parts stands for 100 qi. 250 fills two of them and half of the third,
    // which makes level 2.
    const struct {
        double qi;
        int level;                                      // and the fill of each part
        double fill[3];
        bool full;
    } gauges[]{{0, 0, {0, 0, 0}, false}, {40, 0, {.4, 0, 0}, false}, {250, 2, {1, 1, .5}, false}, {300, 3, {1, 1, 1}, true}};
    for (auto& gauge : gauges) {
        // The value is set again before every frame, so that nothing in the running fight can
        // shift it while the bars move to their new fill.
        for (int i = 0; i < 30; ++i) {
            p2.qi = gauge.qi;
            fight.frames(1);
        }
        SCOPED_TRACE(gauge.qi);
        for (int i = 0; i < 3; ++i) {
            const Node* bar = part("fzqi2/barmc/bar/bar" + std::to_string(i + 1));
            // A part that is hidden counts as empty, whatever its scale is.
            EXPECT_NEAR(bar->visible * bar->scaleX, gauge.fill[i], 0.01);
        }
        EXPECT_EQ(part("fzqi2/barmc/bar/bar4")->visible, gauge.full);
        // Clip frames count from 1, so level 0 stands on frame 1 and level 3 on frame 4.
        EXPECT_EQ(part<Clip>("fzqi2/numc/txtmc")->currentFrame(), gauge.level + 1);
    }

    // Gives the frame of the energy bar as one digit for each of 12 game frames. At 20 the digits
    // repeat after six: three times frame 2, three times frame 1.
    const auto looks = [&](double energy, bool overload) {
        std::string frames;
        for (int i = 0; i < 12; ++i) {
            p2.energy = energy;
            p2.energyOverLoad = overload;
            fight.frames(1);
            frames += std::to_string(part<Clip>("hpbarmc/energy2/barmc/bar")->currentFrame());
        }
        return frames;
    };
    EXPECT_EQ(looks(60, false), "111111111111");
    EXPECT_EQ(looks(20, false), "112221112221") << "flashes when it runs low";
    EXPECT_EQ(looks(60, true), "222222222222") << "stays in alert while it is overloaded";
}

TEST_F(Bars, LeaveWhatWasJustLostInRed)
{
    start(GameMode::SINGLE_VS_PEOPLE);
    const Node *bar = part("hpbarmc/bar2/bar"), *red = part("hpbarmc/bar2/redbar");
    FighterMain& p2 = *fight.p2();
    // The blow comes first and the hp after it, so the damage of the blow cannot change the 400,
    // which should show as a scale of 0.4.
    fight.hit(fight.p1(), &p2);
    p2.hp = 400;
    while (p2.actionState == FighterActionState::HURT_ING) {
        // The red bar waits at its full length for as long as he is being hurt, and shrinks only
        // afterwards. After 10 frames it is still on its way, after 60 more it has met the other
        // bar exactly.
        EXPECT_EQ(red->scaleX, 1);
        fight.frames(1);
    }
    EXPECT_NEAR(bar->scaleX, 0.4, 0.1);
    fight.frames(10);
    EXPECT_LT(red->scaleX, 0.9);
    EXPECT_GT(red->scaleX, 0.4);
    fight.frames(60);
    EXPECT_EQ(red->scaleX, 0.4);
}

TEST_F(Bars, CountHitsAwayFromTheScreensEdge)
{
    start(GameMode::TRAINING);
    IGameUI& ui = *fight.match.gameState->gameUI()->getUI();
    // Measured in the space of the counter's parent, so a shift of the counter itself shows up as
    // well as a shift of the digits.
    const auto number = [this](const std::string& counter) {
        const Node* digits = part<Container>(counter + "/ct")->at(0);
        return digits->boundsIn(part(counter)->parent());
    };
    for (const int side : {1, 2}) {
        const std::string counter = "hits" + std::to_string(side);
        ui.showHits(1, side);
        fight.frames(15);
        EXPECT_TRUE(part(counter)->visible);
        const Rect one = number(counter);
        ui.showHits(12, side);
        fight.frames(20);
        const Rect two = number(counter);
        const auto& digits = dynamic_cast<Container&>(*part<Container>(counter + "/ct")->at(0));
        // The second digit starts where the first one ends, without a gap or an overlap.
        EXPECT_NEAR(digits.at(0)->boundsIn(&digits).right(), digits.at(1)->boundsIn(&digits).x, 1);
        // From 1 to 12 the number gains a digit. On side 1 the left edge stays and it grows to the
        // right, on side 2 the right edge stays and it grows to the left, so it never moves
        // towards the edge of the screen.
        if (side == 1) EXPECT_NEAR(two.x, one.x, 12);
        else EXPECT_NEAR(two.right(), one.right(), 12);
        ui.hideHits(side);
        fight.frames(30);
        EXPECT_FALSE(part(counter)->visible);
    }
}

TEST_F(Bars, KeepClockScoreAndWins)
{
    start(GameMode::SINGLE_ACRADE);
    EXPECT_FALSE(part("hpbarmc/timemc/wuxian")->visible);
    fight.knockOut(fight.p2());
    fight.frames(1);
    ASSERT_TRUE(fight.toRound());
    // A mark on frame 1 is still empty; a won round moves it on.
    EXPECT_GT(part<Clip>("hpbarmc/win_p1/w1")->currentFrame(), 1);
    EXPECT_EQ(part<Clip>("hpbarmc/win_p1/w2")->currentFrame(), 1);
    const auto* score = dynamic_cast<MCNumber*>(part<Container>("hpbarmc/scoremc/ct")->at(0));
    EXPECT_EQ(int(score->number()), GameData::I().score);
    // Now each side has won one round, and the marks of side 2 can be looked at before the fight
    // is decided.
    fight.knockOut(fight.p1());
    fight.frames(1);
    ASSERT_TRUE(fight.toRound());
    EXPECT_GT(part<Clip>("hpbarmc/win_p2/w2")->currentFrame(), 1) << "side 2 fills its marks from the middle, too";
    EXPECT_EQ(part<Clip>("hpbarmc/win_p2/w1")->currentFrame(), 1);

    start(GameMode::TRAINING);
    EXPECT_TRUE(part("hpbarmc/timemc/wuxian")->visible);
    EXPECT_FALSE(part("hpbarmc/scoremc")->visible);
}

TEST_F(Bars, ComeAndGoAtOnceOrAlongTheirTimeline)
{
    start(GameMode::TRAINING);
    IGameUI& ui = *fight.match.gameState->gameUI()->getUI();
    FightUI::QI_BAR_MODE = FightQiBarMode::BOTTOM;      // beside the top bar the gauges never slide in
    const Node *top = part("hpbarmc"), *health = part("hpbarmc/bar1"), *gauge = part("fzqi1"), *level = part("fzqi1/barmc");
    // The places at rest, taken before anything fades. Each way of fading has to bring the parts
    // back to exactly these.
    const double healthY = health->y, levelX = level->x;
    for (const bool atOnce : {true, false}) {
        SCOPED_TRACE(atOnce);
        // With this set, the parts vanish at the call and are back in place within 4 frames.
        // Without it they are still visible right after the call, and 4 frames after fadIn they
        // are still on their way.
        GameUI::BITMAP_UI = atOnce;
        ui.fadOut();
        EXPECT_NE(top->visible, atOnce);
        EXPECT_NE(gauge->visible, atOnce);
        fight.frames(60);
        EXPECT_FALSE(top->visible || gauge->visible);
        ui.fadIn();
        fight.frames(4);
        EXPECT_EQ(health->y == healthY, atOnce);
        EXPECT_EQ(level->x == levelX, atOnce);
        fight.frames(60);
        EXPECT_TRUE(top->visible && gauge->visible);
        EXPECT_EQ(health->y, healthY);
        EXPECT_EQ(level->x, levelX);
        // With false as argument both settings act at once, so no frames pass between these calls
        // and the checks.
        ui.fadOut(false);
        EXPECT_FALSE(top->visible || gauge->visible);
        ui.fadIn(false);
        EXPECT_TRUE(top->visible && gauge->visible);
        EXPECT_EQ(health->y, healthY);
    }
}

TEST_F(Bars, LeaveTheTopOfTheScreenToACloseView)
{
    start(GameMode::TRAINING);
    const Node* gauge = part("fzqi2");
    EXPECT_EQ(gauge->y, 60);
    FightUI::QI_BAR_MODE = FightQiBarMode::AUTO;
    // Only the distance between the fighters changes. The third row repeats the first, to see that
    // the gauge also comes back from the top. The comparison is exact, so 40 frames must be enough
    // for it to arrive.
    for (const auto& [distance, y, scale] : {std::tuple{200, 515., 1.}, {600, 60., .8}, {200, 515., 1.}}) {
        fight.p2()->x = fight.p1()->x + distance;
        fight.frames(40);
        EXPECT_EQ(gauge->y, y) << distance;
        EXPECT_EQ(gauge->scaleX, scale) << distance;
    }
}

TEST_F(Bars, PointAtFightersFromAfarAndAtDoublesAlsoFromNear)
{
    // Counts the visible pointers among the direct children of the interface, known by the start
    // of their symbol's name.
    const auto pointed = [this](double distance) {
        fight.p2()->x = fight.p1()->x + distance;
        fight.frames(40);
        const Container& all = *fight.match.gameState->gameUI()->getUIDisplay();
        int count = 0;
        for (int i = 0; i < all.count(); ++i)
            if (const auto* clip = dynamic_cast<const Clip*>(all.at(i)))
                count += clip->visible && clip->symbol().name.starts_with("player_pos");
        return count;
    };
    for (const std::string opponent : {"m015", "m009"}) {
        fight.opponent = opponent;
        start(GameMode::TRAINING);
        EXPECT_EQ(pointed(600), 2);
        // Two of the same fighter cannot be told apart by their looks, so their pointers stay when
        // they are close.
        EXPECT_EQ(pointed(100), opponent == fight.fighter ? 2 : 0);
        fight.match.gameState->cameraFocusOne(fight.p1()->getDisplay());
        EXPECT_EQ(pointed(100), opponent == fight.fighter ? 2 : 0) << "who has won?";
    }
}

TEST_F(Bars, ShowAnAssistWhoGetsReady)
{
    start(GameMode::TRAINING);
    // A movie built in memory, with a clip of three frames that runs the Friend script, takes the
    // place of an assist's file.
    MovieBuilder movie;
    movie.clip("friend", 3).script("Friend");
    const Ref<Movie> movies = readMovie(movie);
    auto& side = fight.match.gameRunData.p1FighterGroup;
    side.fuzhu = makeRef<Assister>(movies->clip("friend"));
    // He borrows the data of the first fighter. initFight has to run again, because the interface
    // was set up before the side had him.
    side.fuzhu->data = fight.p1()->data;
    fight.match.gameState->gameUI()->initFight(&side, &fight.match.gameRunData.p2FighterGroup);
    EXPECT_EQ(part<Container>("fzqi1/facemc/ct")->count(), 1);

    // The height is taken before the loop, as the measure for all three values: at 50 half of it
    // has to show.
    const Node* filling = dynamic_cast<Container*>(part<Container>("fzqi1/facemc")->at(1))->child("barmc");
    const double full = filling->bounds().height;
    for (const double ready : {0., 50., 100.}) {
        fight.p1()->fzqi = ready;
        fight.frames(1);
        EXPECT_NEAR(filling->scrollRect->height, full * ready / 100, 0.3);
    }
}

TEST_F(Bars, AnnounceEachRoundAndHowItEnds)
{
    fight.start(GameMode::SINGLE_VS_PEOPLE);
    auto& data = fight.match.gameRunData;
    auto* banner = part<Clip>("startKOmc");
    // The rows with '=' leave the plate's numbers at 0, and `x` and `last` stay 0 as well when no
    // plate shows up.
    const struct {
        const char* announced;
        char end;                           // '=' in time and equal, '1' and '2' by a knock-out of that side's winner
        double plateX, plateEnd;            // of the winner's plate: where it stands, and its last frame
    } rounds[] = {
        {"start fight timeover drawgame", '='}, {"start fight timeover drawgame", '='},
        {"start fight timeover drawgame", '='}, {"start fight timeover drawgame", '='},
        {"start_final fight ko winner", '2', 546, 56},
        {"start_final fight ko winner", '1', 30, 29},
    };
    for (const auto& [expected, end, plateX, plateEnd] : rounds) {
        const int round = data.round;
        SCOPED_TRACE(round);
        std::string announced;
        double x = 0, last = 0;
        // Waits for the condition and writes down on the way what the banner announces. A label
        // that stays for many frames is added once, and nothing is noted while the curtain covers
        // the screen. `x` and `last` are overwritten each time, so they end with the last sight of
        // the plate.
        const auto watch = [&](const std::function<bool()>& condition) {
            return fight.game.until([&] {
                if (condition()) return true;
                if (fight.game.isCovered()) return false;
                const std::string label(banner->currentLabel());
                if (label != "stop" && !label.starts_with("go:") && !announced.ends_with(label)) announced += " " + label;
                if (const auto* plate = banner->child<Clip>("winnermc")) x = plate->x, last = plate->currentFrame();
                return false;
            });
        };
        // The first wait collects the opening of the round, the second its end; both add to the
        // same string.
        ASSERT_TRUE(watch([&] { return fight.match.actionEnable; }));
        // Side 1 wins with a point of hp missing and its plate ends on frame 29; in the row above
        // nothing is taken from the winner, and the plate runs to 56.
        if (end == '1') fight.p1()->hp -= 1;
        if (end == '=') data.gameTime = 1;
        else fight.knockOut(end == '1' ? fight.p2() : fight.p1());
        ASSERT_TRUE(watch([&] { return data.round != round; }));
        // Every label is added with a blank before it, so the string starts with one.
        EXPECT_EQ(announced, std::string(" ") + expected);
        EXPECT_EQ(x, plateX);
        EXPECT_EQ(last, plateEnd);
    }
}

TEST_F(Bars, NameTheSideThatWinsATeamFightByADraw)
{
    start(GameMode::TEAM_VS_PEOPLE);
    // Side 1 loses two fighters and sends its third, while side 2 still stands with its first.
    for (int beaten = 0; beaten < 2; ++beaten) {
        fight.knockOut(fight.p1());
        fight.frames(1);
        ASSERT_TRUE(fight.toRound());
    }
    // Equal hp when the time is up makes the round a draw, yet the plate has to appear at 546, the
    // place of side 2.
    fight.p1()->hp = fight.p2()->hp;
    fight.match.gameRunData.gameTime = 1;
    const Clip* const banner = part<Clip>("startKOmc");
    ASSERT_TRUE(fight.game.until([&] { return banner->currentLabel() == "drawgame"; }, 5));
    ASSERT_TRUE(fight.game.until([&] { return banner->child("winnermc"); }, 5));
    EXPECT_EQ(banner->child("winnermc")->x, 546);
    EXPECT_TRUE(fight.game.until([] { return Game::isCovered(); }, 4));
}
