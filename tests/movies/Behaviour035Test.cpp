// What M037, M042, M043, M047, M052 and M054 do beyond their timetables, as a player meets it.
#include "fighter/Bullet.h"
#include "tests/movies/Sparring.h"
#include <cmath>

namespace {
// The tests below run both sides of a fight: pad steers a, otherPad steers b. What they check is
// read off b's position and the current frame or label of a clip, so the helpers watch those frame
// by frame.
struct Behaviour035Test : Sparring {
    /// Against a second player.
    void start(const std::string& fighter)
    {
        // otherPad is handed to P2 on each start, so a test that starts several fights, as the one
        // for M054 does, keeps steering b with the same pad. Keys left in held would carry over
        // too, hence the clear() calls.
        Sparring::start(fighter);
        GameInputer::setInput(GameInputType::P2, {otherPad});
    }
    bool within(int seconds, const std::function<bool()>& condition)
    {
        // The condition is asked before a frame is spent, so one that already holds costs no time.
        // within(2, ...) plays at most 2 * FPS_GAME frames.
        for (int frames = seconds * GameConfig::FPS_GAME; frames > 0 && !condition(); --frames) fight.frames(1);
        // Asking once more lets the outcome of the last frame count. It also means that a
        // condition which came true is evaluated twice, so it must still hold on the second call
        // and must not change anything.
        return condition();
    }
    /// Also behind a jump that the engine does not hear of.
    static std::string labelOf(FighterMain* fighter) { return std::string(fighter->getMC()->clip()->currentLabel()); }
    static int frameOf(FighterMain* fighter) { return fighter->getMC()->clip()->currentFrame(); }
    bool reaches(int frame)
    {
        // Tests for equality, so a clip that jumps over this frame between two checks does not
        // satisfy it.
        return until([&] { return frameOf(a) == frame; });
    }
    // The display's frames run one ahead of the forms: on frame 2 this gives 1, the form M054 has
    // before his first change.
    int form() const { return a->getDisplay()->currentFrame() - 1; }

    // Made anew for each test, since googletest builds a fresh fixture; within one test the held
    // keys stay until cleared.
    Ref<Pad> otherPad = makeRef<Pad>();
};
}

TEST_F(Behaviour035Test, M037HoldsTheOpponentForFiveSecondsAndLetsHisMoveGoOn)
{
    start("m037");
    stand(300);
    press({Action::up, Action::superSkill});
    ASSERT_TRUE(reaches(924));
    // b must be in the middle of a blow when he is stopped at frame 932, or there would be no move
    // left to go on with afterwards.
    otherPad->held = {Action::attack};
    ASSERT_TRUE(reaches(932));
    const int frame = frameOf(b);
    const double x = b->x;
    ASSERT_EQ(labelOf(b), "砍1");

    otherPad->held = {Action::left, Action::jump};
    // within() returns true as soon as the frame or the place differs once, so false means that b
    // stayed put for the whole four seconds although left and jump were held.
    EXPECT_FALSE(within(4, [&] { return frameOf(b) != frame || b->x != x; }));
    otherPad->held.clear();
    // The very next frame is asked for: the blow has to resume where it stopped, not start again
    // or be dropped. Together with the four seconds above this puts the release between the fourth
    // and the sixth second.
    EXPECT_TRUE(within(2, [&] { return frameOf(b) == frame + 1; }));
    EXPECT_TRUE(within(1, [&] { return labelOf(b) == "站立"; }));
    fight.hit(a, b);
    EXPECT_LT(b->hp, b->hpMax);
}

TEST_F(Behaviour035Test, M037HurtsWhomHeHoldsButCannotStopTimeTwice)
{
    start("m037");
    stand(30);
    press({Action::up, Action::superSkill});
    ASSERT_TRUE(until([&] { return labelOf(a) == "站立"; }));
    const double qi = a->qi;
    press({Action::up, Action::superSkill});
    // Time enough for a second super to show itself. Neither label nor qi may have changed, so the
    // refused super must not cost anything either.
    fight.frames(20);
    EXPECT_EQ(labelOf(a), "站立");
    EXPECT_EQ(a->qi, qi);

    press({Action::attack});
    EXPECT_TRUE(within(1, [&] { return b->hp < b->hpMax; }));
    ASSERT_TRUE(within(1, [&] { return labelOf(b) == "站立"; }));
    otherPad->held = {Action::jump};
    // Being hit and standing again must not have freed b: with jump held for a full second he
    // stays on the ground.
    EXPECT_FALSE(within(1, [&] { return b->isInAir; }));
    otherPad->held.clear();
    // The team's children include a himself, so a size of 1 means that whatever he sent out is
    // gone. From then on the same jump has to work.
    ASSERT_TRUE(until([&] { return a->team->children.size() == 1; }));
    otherPad->held = {Action::jump};
    EXPECT_TRUE(within(1, [&] { return b->isInAir; }));
}

TEST_F(Behaviour035Test, M037LeavesNobodyHangingInADive)
{
    start("m037");
    stand(500);
    press({Action::up, Action::superSkill});
    ASSERT_TRUE(reaches(924));
    // y grows downwards, so this lifts b 200 pixels off the ground.
    b->y -= 200;
    fight.frames(2);
    otherPad->held = {Action::skill};
    ASSERT_TRUE(within(1, [&] { return labelOf(b).starts_with("跳招"); }));
    otherPad->held.clear();
    // Both are asked of the same frame: a standing label while isInAir is still set would not do.
    EXPECT_TRUE(within(8, [&] { return labelOf(b) == "站立" && !b->isInAir; }));
}

TEST_F(Behaviour035Test, M037sSecretSuperLeavesTheOpponentStandingWithNothing)
{
    start("m037");
    stand(26);
    pad->held = {Action::right};
    fight.frames(10);
    press({Action::right, Action::attack});
    // The down super has to be pressed out of this move, so the test waits until frame 503 of it
    // before touching the keys.
    ASSERT_TRUE(reaches(503));
    press({Action::down, Action::superSkill});
    ASSERT_TRUE(reaches(1074));
    // Zero hp and isAlive together are the point: the super takes all of it without ending b's
    // life.
    EXPECT_EQ(b->hp, 0);
    EXPECT_TRUE(b->isAlive);
}

TEST_F(Behaviour035Test, M042sPlanksEachFlyTheirOwnArc)
{
    start("m042");
    stand(700);
    press({Action::up, Action::superSkill});
    std::map<const IGameSprite*, std::vector<double>> heights;
    // until() serves as a sampler here. At each check the lambda notes the height of the bullets
    // in flight, and it stops when a's clip comes to frame 859.
    until([&] {
        for (const auto& sprite : a->team->children)
            if (const Bullet* bullet = sprite->asBullet()) heights[bullet].push_back(bullet->y);
        return frameOf(a) == 859;
    });
    std::set<long> drops; // in thousandths of a pixel
    // Compares how far each bullet has sunk or risen between its first and its sixteenth sample;
    // at() throws if one was seen less often. Rounding keeps floating-point noise from passing for
    // a different arc: 12.3456 becomes 12346.
    for (const auto& [bullet, way] : heights) drops.insert(std::lround(1000 * (way.at(15) - way.front())));
    // Equal drops collapse in the set, so six entries need six different arcs.
    EXPECT_EQ(drops.size(), 6);
}

TEST_F(Behaviour035Test, M043ShowsAgainWhomHerSupersHid)
{
    start("m043");
    for (const std::set<Action>& keys : {std::set{Action::superSkill}, std::set{Action::up, Action::superSkill}}) {
        stand(40);
        // The loss of 250 below is counted from full, so the first super's damage must not carry
        // into the second round.
        b->hp = b->hpMax;
        press(keys);
        ASSERT_TRUE(until([&] { return !b->getDisplay()->visible; }));
        ASSERT_TRUE(until([&] { return b->getDisplay()->visible; }));
        EXPECT_NE(labelOf(b), "站立"); // not only because he is free again
        EXPECT_TRUE(until([&] { return b->hp <= b->hpMax - 250 && a->team->children.size() == 1; }));
    }
    stand(600);
    press({Action::up, Action::superSkill});
    // Ends on whichever comes first, the label or b's disappearance; the next line tells which it
    // was. From 600 away he must not have been hidden.
    EXPECT_TRUE(until([&] { return labelOf(a) == "上必杀2" || !b->getDisplay()->visible; }));
    EXPECT_TRUE(b->getDisplay()->visible);
}

TEST_F(Behaviour035Test, M047sRisingSuperTurnsEitherWay)
{
    start("m047");
    std::set<std::string> ways;
    // One try shows one way only. If both were equally likely, twelve tries would all go the same
    // way once in 2048 runs.
    for (int i = 0; i < 12; ++i) {
        stand(600);
        press({Action::up, Action::superSkill});
        fight.frames(20);
        ways.insert(labelOf(a));
    }
    // Comparing whole sets also fails on a third label.
    EXPECT_EQ(ways, (std::set<std::string>{"上必杀前", "上必杀上"}));
}

TEST_F(Behaviour035Test, M047sThrowsEndWhenTheyAreDodged)
{
    start("m047");
    for (const auto& [key, label] : {std::pair{Action::attack, "摔1"}, {Action::skill, "摔2"}}) {
        // Half of each width plus one: with widths of 40 and 50 that is 46, just short of touching
        // if the areas are centred on x.
        stand((a->getArea()->width + b->getArea()->width) / 2 + 1);
        press({Action::right, key});
        ASSERT_EQ(labelOf(a), label);
        // Moved only after the throw has begun, so that it starts properly and then finds nobody.
        b->x += 300;
        ASSERT_TRUE(until([&] { return labelOf(a) != label; }));
        EXPECT_EQ(labelOf(a), "站立");
    }
}

TEST_F(Behaviour035Test, M052FindsOnlyAnOpponentAhead)
{
    start("m052");
    stand(500);
    press({Action::up, Action::skill});
    EXPECT_TRUE(within(2, [&] { return b->hp < b->hpMax; }));

    stand(500);
    press({Action::up, Action::skill});
    // The same move from the same distance, but b changes sides once it has started; only his side
    // differs from the case above.
    b->x = a->x - 100;
    EXPECT_TRUE(within(2, [&] { return labelOf(a) == "招3MISS"; }));
}

TEST_F(Behaviour035Test, M054ReachesEachFormByHisOwnKeys)
{
    const std::set change{Action::up, Action::superSkill}, transform{Action::drevai};
    // Each pair holds the keys and the form they must lead to. Starting from form 1 the first way
    // runs 2, 1, 4 and the second 2, 3, 4, so transform gives 4 from forms 1 and 3 but 3 from form
    // 2.
    const std::vector<std::pair<std::set<Action>, int>> ways[]{
        {{change, 2}, {change, 1}, {transform, 4}},
        {{change, 2}, {transform, 3}, {transform, 4}},
    };
    for (const auto& way : ways) {
        // A new fight for each way, as both count on beginning in form 1.
        start("m054");
        for (const auto& [keys, next] : way) {
            stand(400);
            press(keys);
            ASSERT_TRUE(until([&] { return form() == next && labelOf(a) == "站立"; }));
        }
        otherPad->held = {Action::left};
        EXPECT_TRUE(within(1, [&] { return b->x < 790; })) << "the match stays frozen";
        otherPad->held.clear();
    }
}

TEST_F(Behaviour035Test, M054CannotChangeWhileHeRestsAndKeepsHisGauge)
{
    start("m054");
    stand(600);
    press({Action::down, Action::attack});
    ASSERT_TRUE(until([&] { return labelOf(a) == "站立"; }));
    press({Action::up, Action::superSkill});
    // He is already standing again, yet the change must be refused for now, and without taking
    // anything from qi.
    fight.frames(20);
    EXPECT_EQ(form(), 1);
    EXPECT_EQ(a->qi, FighterMain::qiMax);

    // With the 20 frames above, the rest is over by now. The same keys then work and take 100
    // once, which shows that the refused try was not charged later.
    fight.frames(20);
    press({Action::up, Action::superSkill});
    EXPECT_TRUE(within(2, [&] { return form() == 2; }));
    EXPECT_EQ(a->qi, FighterMain::qiMax - 100);
}
