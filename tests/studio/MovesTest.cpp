/*
 * Checks the movements themselves, without building a movie: where they strike, how a manner
 * changes them, whether loops close and how hands and blades travel. Moves turns a Move and a Look
 * into a Performance, which gives the pose or a joint for a time from 0 to 1. Looks come from the
 * roster or from a few lines of JSON that Cast completes. The fixture shares one Cast and one
 * Moves by reference, and the tests only read them.
 */
#include "studio/fighter/Moves.h"
#include "platform/figure/Skeleton.h"
#include <gtest/gtest.h>

using file::Joint;
using nlohmann::json;

namespace {
struct Movements : testing::Test {
    // The name must be known, as the result of find() is dereferenced at once. The look is a
    // temporary, so the returned Performance has to live in Moves and not depend on it.
    const Performance& done(const char* move, const json& look) { return moves.performance(*moves.find(move), cast.look(look)); }
    static double distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }

    const Cast& cast = Cast::of(PROJECT_FOLDER);
    const Moves& moves = Moves::of(PROJECT_FOLDER);
};
}

TEST_F(Movements, EverybodyIsSeenToStrikeWhereTheActDoes)
{
    const std::vector<Fighter>& fighters = cast.fighters();
    // Takes every fifth fighter, and of him the last form, to limit the number of combinations
    // with all movements.
    for (size_t i = 0; i < fighters.size(); i += 5) {
        const Look& look = fighters[i].forms.back();
        Look plain = look;
        // The same look without its manner is the measure: a manner may change how a blow looks
        // but not whom it hits.
        plain.manner = {};
        for (const Move& move : moves.all()) {
            if (!move.strikes()) continue;
            const Rect box = moves.strikeBox(move, plain);
            const Rect seen = moves.performance(move, look).sweep(move.strikeWith, move.strikeFrom, move.strikeTo);
            // The box that counts must be exactly equal, while the drawn sweep may be off by 5
            // pixels and the striking point by 6.
            ASSERT_EQ(moves.strikeBox(move, look), box) << fighters[i].id << " " << move.name;
            EXPECT_NEAR(seen.right(), box.right(), 5) << fighters[i].id << " " << move.name;
            EXPECT_LT(distance(moves.strikePoint(move, look, move.impact()), moves.strikePoint(move, plain, move.impact())), 6)
                << fighters[i].id << " " << move.name;
        }
    }
}

TEST_F(Movements, AMannerShowsInAllOfThem)
{
    const json giant{{"manner", {{"low", .5}, {"bow", .6}, {"wide", .8}, {"arms", "hang"}}}};
    const json dancer{{"manner", {{"low", -1}, {"bow", -.8}, {"chin", .5}, {"arms", "high"}}}};
    for (const char* move : {"stance_fist", "walk", "guard", "cross_punch", "front_kick", "cast_forward", "roar"}) {
        // Compares both halfway through. The giant must lean further forward and carry his hips
        // lower in each of these movements, whatever their own pose is.
        const Pose heavy = done(move, giant).at(.5), light = done(move, dancer).at(.5);
        EXPECT_GT(heavy.lean, light.lean + 5) << move;
        EXPECT_LT(heavy.hipHeight, light.hipHeight - 3) << move;
    }
    EXPECT_GT(done("stance_fist", giant).ticks, done("stance_fist", dancer).ticks);

    // An unknown key, a number out of range and an unknown word are refused, so a slip in a look
    // can't pass unnoticed.
    for (const json& wrong : {json{{"lo", 1}}, json{{"low", 2}}, json{{"arms", "akimbo"}}})
        EXPECT_THROW(cast.look({{"manner", wrong}}), std::runtime_error) << wrong;
}

TEST_F(Movements, WhoIsStruckRecoilsWhateverHisManner)
{
    for (const Fighter& fighter : cast.fighters())
        for (const Look& look : fighter.forms)
            for (const double time : {0., .5, 1.})
                EXPECT_LT(moves.performance(*moves.find("hurt"), look).at(time).lean, -20) << fighter.id;
}

TEST_F(Movements, LoopsClose)
{
    for (const Fighter& fighter : cast.fighters())
        for (const Look& look : fighter.forms)
            for (const std::string& name : {"stance_" + look.stance, std::string("walk"), std::string("run")}) {
                const Performance& loop = moves.performance(*moves.find(name), look);
                for (const Joint joint : file::EnumValuesJoint())
                    ASSERT_LT(distance(loop.where(joint, 0), loop.where(joint, 1)), .01) << fighter.id << " " << name;
            }
}

TEST_F(Movements, TheFarHandGlidesToALongWeapon)
{
    const Performance& gathering = done("charge_up", {{"weapon", "spear"}});
    // The rest of the pose is kept, so that only the grip moves the hand.
    Pose pose = gathering.at(.2);
    std::vector<Point> way;
    for (int i = 0; i <= 10; ++i) {
        pose.bothHands = i / 10.0;
        way.push_back(Skeleton(pose, gathering.body).joint(Joint::FarHand));
    }
    // Ten equal steps would each be a tenth of the way. Up to a third leaves room for an uneven
    // glide, but a hand that snaps over covers nearly all of it in one step.
    for (size_t i = 1; i < way.size(); ++i) EXPECT_LT(distance(way[i - 1], way[i]), distance(way.front(), way.back()) / 3) << i;
}

TEST_F(Movements, LevelSwingsGoRoundTheBodyAndStayOffTheGround)
{
    for (const char* name : {"wide_slash", "spin_slash", "great_whirl"}) {
        const Move& move = *moves.find(name);
        const Performance& swing = done(name, {{"weapon", "great"}});
        double left = 0, right = 0;
        // Begins a little before the strike to include the swing into it, in steps fine enough
        // that the tip can't dip to the ground unseen.
        for (double time = move.strikeFrom - .03; time < move.strikeTo; time += .002) {
            const Point tip = swing.where(Joint::Tip, time);
            left = std::min(left, tip.x), right = std::max(right, tip.x);
            ASSERT_LT(tip.y, -8) << name << " at " << time;
        }
        // The body stands at 0, so a tip that gets beyond 30 on both sides has gone round it.
        EXPECT_LT(left, -30) << name;
        EXPECT_GT(right, 30) << name;
    }
}

TEST_F(Movements, ASecondBladeStrikesToo)
{
    const Move& wings = *moves.find("wing_cut");
    const auto reach = [&](const char* weapon) { return moves.strikeBox(wings, cast.look({{"weapon", weapon}})).right(); };
    // Were only the first blade measured, both looks would give the same box.
    EXPECT_GT(reach("sabre+2"), reach("sabre") + 5);
}
