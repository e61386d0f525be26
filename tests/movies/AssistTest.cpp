/*
 * Measures what two assisters cost the opponent and whether they leave the match tidy afterwards.
 * hire() has to come first, because it fills assist, which toFrame() dereferences. call() then
 * sends the event on the first player, and toFrame() runs the match until the assister's clip
 * shows a given frame. Reaching frame 1 marks the end of a call.
 */
#include "ctrl/GameLoader.h"
#include "data/AssisterModel.h"
#include "fighter/Assister.h"
#include "fighter/FighterAttacker.h"
#include "fighter/ctrler/AssisiterCtrler.h"
#include "fighter/events/FighterEventDispatcher.h"
#include "harness/Fight.h"
#include <gtest/gtest.h>
#include <pugixml.hpp>

namespace {
/// No screen offers an assist: here one is listed, loaded and called in as the game would do it.
struct Assists : testing::Test {
    void SetUp() override
    {
        fight.start(GameMode::SINGLE_VS_PEOPLE);
        ASSERT_TRUE(fight.toRound());
        fight.p1()->x = 500, fight.p2()->x = 700;
    }
    void hire(const std::string& movie)
    {
        pugi::xml_document list;
        list.load_string(("<fighter id='help'><file url='assets/assist/" + movie + ".mov'/></fighter>").c_str());
        AssisterModel::I().initByXML(list);
        // Loading may end later than this call, so the callback stores the assister both in the
        // first player's group and in the fixture, and the wait below watches the latter.
        GameLoader::loadAssister("help", [this](Assister* loaded) {
            fight.match.gameRunData.p1FighterGroup.fuzhu = assist = loaded;
        });
        ASSERT_TRUE(fight.game.until([this] { return assist != nullptr; }, 5));
    }
    void call() { FighterEventDispatcher::dispatchEvent(fight.p1(), FighterEvent::ADD_ASSISTER); }
    bool toFrame(int frame)
    {
        return fight.game.until([&] { return assist->mc()->currentFrame() == frame; }, 5);
    }

    Fight fight;
    Assister* assist = nullptr;
};
}

TEST_F(Assists, M169StopsTheFightAndDropsHisBellOnTheOpponent)
{
    // A failed ASSERT inside hire() leaves only hire(). The macro makes it end the test too,
    // before a null assist is used.
    ASSERT_NO_FATAL_FAILURE(hire("M169"));
    // Each bell takes 140: 1000 falls to 860, then to 720.
    for (const double hp : {860, 720}) {
        // He is put back for the second call, as the bell is expected at exactly this place.
        fight.p2()->x = 700;
        call();
        ASSERT_TRUE(toFrame(36));
        const FighterAttacker* const bell = fight.match.getAttacker("dunsquar", 1);
        ASSERT_TRUE(bell);
        EXPECT_EQ(bell->x, 700);
        EXPECT_EQ(bell->mc()->currentFrame(), 1) << "it waits for the end of the freeze";
        ASSERT_TRUE(toFrame(1)) << "he leaves, and rests for the next call";
        fight.game.run(3);
        EXPECT_EQ(fight.p2()->hp, hp);
        // Only the fighter himself is left in his team, so assister and bell have both gone.
        EXPECT_EQ(fight.p1()->team->children.size(), 1u);
    }
    EXPECT_EQ(fight.p1()->qi, 42);
}

TEST_F(Assists, M217HurtsNobodyUnlessHerSwarmIsSentOff)
{
    ASSERT_NO_FATAL_FAILURE(hire("M217"));
    fight.p2()->x = 530;
    call();
    ASSERT_TRUE(toFrame(1));
    EXPECT_EQ(fight.p2()->hp, 1000);

    call();
    // The test sends the swarm off itself, aimed at the target's place. The same call that cost
    // nothing before now costs 50.
    assist->getCtrler()->addAttacker("moths", {.x = {.offset = 0, .moveToTarget = true}, .applyG = false});
    ASSERT_TRUE(toFrame(1));
    EXPECT_EQ(fight.p2()->hp, 950);
}
