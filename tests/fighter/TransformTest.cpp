/*
 * Transforms fighters of the real game in training fights and checks the gauge, the values of the
 * new form, the halt of the match and the picture in the close-up. The first test plays through a
 * pad of its own, the others through the keyboard. Each try needs a gauge of 300, set just before
 * the keys go down. Which form is shown is read from the frame of the fighter's root clip.
 */
#include "data/FighterModel.h"
#include "fighter/ctrler/FighterCtrler.h"
#include "harness/Fight.h"
#include "harness/Pad.h"
#include <gtest/gtest.h>

using Action = GameInputAction;
using State = FighterActionState;

TEST(Transform, LeadsThroughAllFormsAndNeverStopsTheMatch)
{
    Fight fight;
    fight.fighter = "m005";
    fight.start(GameMode::TRAINING);
    ASSERT_TRUE(fight.toRound());
    FighterMain *const a = fight.p1(), *const b = fight.p2();
    const Ref<Pad> pad = makeRef<Pad>();
    GameInputer::setInput(GameInputType::P1, {pad});

    // Tells whether the transform has begun three frames after the first key. The keys are let go
    // before it returns, so that the next try begins with a new press.
    const auto transform = [&](double qi, Action first = Action::drevai) {
        a->qi = qi;
        pad->held = {first};                                // the two keys of a transform seldom come down together
        fight.frames(1);
        pad->held = {Action::drevai};
        fight.frames(2);
        pad->held.clear();
        return a->actionState == State::DREVAI_ING;
    };
    // One point short of the price.
    EXPECT_FALSE(transform(299));
    const std::tuple<double, double, Action> forms[] = {{12, 4, Action::attack}, {10, 5, Action::jump}};       // speed and weight
    for (auto [speed, heavy, first] : forms) {
        ASSERT_TRUE(transform(300, first));
        EXPECT_EQ(a->qi, 0);
        fight.frames(60);
        const double x = b->x;
        // He would be 100 further on after 20 frames if the match went on. The speed is left on
        // him, so that the same x shows later that he moves again.
        b->setVelocity(5, 0);
        fight.frames(20);
        EXPECT_EQ(b->x, x) << "the match waits";
        ASSERT_TRUE(fight.game.until([&] { return a->actionState == State::NORNAL; }, 20));
        EXPECT_EQ(a->speed, speed);
        EXPECT_EQ(a->heavy, heavy);
        fight.frames(20);
        EXPECT_GT(b->x, x) << "and goes on";
        b->setVelocity();
        fight.frames(60);
    }
    // Two transforms have led to the last form, so even a full gauge starts nothing.
    EXPECT_FALSE(transform(300)) << "the last form";
}

TEST(Transform, ShowsTheNewFormInTheCloseUp)
{
    Fight fight;
    fight.fighter = "m005";
    fight.start(GameMode::TRAINING);
    ASSERT_TRUE(fight.toRound());
    FighterMain* const fighter = fight.p1();
    const int form = fighter->getDisplay()->currentFrame();
    fighter->qi = 300;
    fight.game.setKey('J', true);
    fight.frames(1);
    fight.game.press('K');
    fight.game.run(1);
    const auto* const dark = dynamic_cast<Container*>(fight.match.gameState->display()->at(0));
    const auto* const closeUp = dynamic_cast<Container*>(dark->at(1));
    ASSERT_TRUE(closeUp);
    const auto* const place = closeUp->child<Container>("facemc1");
    // Looks the picture up anew on each call, as the place may hold another one after the change.
    const auto face = [&] { return dynamic_cast<Picture*>(place->at(0))->cutout.part; };
    // Must be read before the root changes its frame, or there would be no old face to compare
    // with.
    const Rect former = face();
    ASSERT_TRUE(fight.game.until([&] { return fighter->getDisplay()->currentFrame() != form; }, 10));
    fight.frames(1);
    EXPECT_NE(face(), former);
    // The new face takes the place of the old one and isn't laid over it.
    EXPECT_EQ(place->count(), 1);
}

TEST(Transform, AttackAndJumpLeadEverybodyThroughHisForms)
{
    // A super leads to the other forms of M054 and M210, and nothing to those of M214
    const std::map<std::string, std::vector<int>> unusual{{"m054", {1, 4}}, {"m210", {1}}, {"m214", {1}}};
    Fight fight;
    for (const auto& [id, record] : FighterModel::I().getAllFighters()) {
        fight.fighter = id;
        fight.start(GameMode::TRAINING);
        ASSERT_TRUE(fight.toRound());
        FighterMain* const fighter = fight.p1();
        const Clip& root = *fighter->getDisplay();                  // its first frame is no form
        std::vector<int> all{1}, reached{1};
        // Form n stands on the root's frame n + 1: a root of 4 frames has the forms 1 to 3, and
        // two tries are made.
        for (int form = 2; form < root.totalFrames(); ++form) {
            all.push_back(form);
            fight.game.run(1);
            fighter->qi = 300;
            fight.p2()->x = fighter->x + 50;                        // on the way, too, and where the first key begins a throw
            fight.game.setKey('D', true);
            fight.game.run(0.1);
            fight.game.setKey('J', true);
            fight.frames(1);
            fight.game.press('K');
            // Both held keys go up here, or the next try would have no new press of J.
            for (const int key : {'J', 'D'}) fight.game.setKey(key, false);
            ASSERT_TRUE(fight.game.until([&] { return fighter->actionState == State::NORNAL; }, 20)) << id;
            // A try that changes nothing adds nothing, and a form that is skipped leaves a gap:
            // from 1 to 4 gives {1, 4}.
            if (root.currentFrame() - 1 != reached.back()) reached.push_back(root.currentFrame() - 1);
        }
        EXPECT_EQ(reached, unusual.contains(id) ? unusual.at(id) : all) << id;
        MainGame::I().goMenu();
    }
}
