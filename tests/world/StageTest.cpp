/*
 * Runs real fights on the game's maps and checks what the stages and effects do to them. A Fight
 * starts a mode on a map, toRound() brings it to the point where fighters can act, and frames()
 * moves time on; the tests then read positions, health and display layers directly. Starting again
 * on the same Fight changes the map, so anything taken from the old one must be fetched anew.
 */
#include "ctrl/EffectCtrl.h"
#include "data/EffectModel.h"
#include "data/MapModel.h"
#include "harness/Fight.h"
#include <gtest/gtest.h>
#include <set>

TEST(Stages, CarryAFight)
{
    Fight fight;
    ASSERT_GE(MapModel::I().getAllMaps().size(), 8u);
    for (const Ref<MapVO>& record : MapModel::I().getAllMaps()) {
        SCOPED_TRACE(record->id);
        fight.start(GameMode::SINGLE_VS_CPU, record->id);
        const MapMain& map = *fight.match.gameState->getMap();
        // The width equals left plus right when both margins are the same: with left at 50 and
        // right at 950, the stage must be 1000 wide.
        EXPECT_NEAR(map.getStageSize().x, map.left + map.right, .5) << "something sticks out of the ground";
        ASSERT_TRUE(fight.toRound());
        fight.letComputersFight();
        fight.frames(600);
        // Both start with full health, so any hit brings the sum below two full bars.
        EXPECT_LT(fight.p1()->hp + fight.p2()->hp, 2 * fight.p1()->hpMax) << "nobody was hit";
        for (const FighterMain* fighter : {fight.p1(), fight.p2()}) {
            EXPECT_GE(fighter->getDisplay()->x, map.left);
            EXPECT_LE(fighter->getDisplay()->x, map.right);
            // y grows downwards, so playerBottom is the largest y a fighter may have.
            EXPECT_LE(fighter->y, map.playerBottom);
        }
    }
}

TEST(Stages, HoldFightersOnTheirPlatforms)
{
    const struct {
        const char* map;
        double x, y;
    } platforms[] = {{"foundry", 385, 458}, {"roots", 305, 460}, {"belfry", 230, 460}};
    Fight fight;
    for (const auto& [map, x, y] : platforms) {
        SCOPED_TRACE(map);
        fight.start(GameMode::TRAINING, map);
        ASSERT_TRUE(fight.toRound());
        // The fighter is put 60 above the platform, on foundry at y 398, and must drop and come to
        // rest at exactly 458.
        fight.p1()->x = x, fight.p1()->y = y - 60;
        fight.frames(60);
        EXPECT_EQ(fight.p1()->y, y);
        // Only x changes, so he hangs at platform height with nothing under him and must fall to
        // the ground.
        fight.p1()->x = 600;
        fight.frames(60);
        EXPECT_EQ(fight.p1()->y, fight.match.gameState->getMap()->playerBottom) << "there is no platform here";
    }
}

TEST(Stages, LetTheFishOfTheLakeLeapNowAndThenAndAlwaysElsewhere)
{
    Fight fight;
    fight.start(GameMode::TRAINING, "lake");
    const Container& far = *fight.match.gameState->getMap()->moveBgLayer;
    const Clip* fish = nullptr;
    for (int i = 0; i < far.count() && !fish; ++i)
        if (const auto* const holder = dynamic_cast<Container*>(far.at(i))) fish = holder->child<Clip>("fish");
    ASSERT_TRUE(fish);
    std::set<double> places;
    int leaping = 0;
    constexpr int frames = 12000;
    for (int i = 0; i < frames; ++i) {
        fight.frames(1);
        // Both counters belong to the condition: the frames spent leaping, and the different x at
        // which leaps were seen. The set is sorted, so its ends are the outermost places.
        if (fish->currentLabel() == "ks") ++leaping, places.insert(fish->x);
    }
    // If one wait in five is followed by a leap of equal length, five waits go with one leap,
    // which makes one sixth of the time. Chance decides, hence the wide margin, from about 0.087
    // to 0.247.
    EXPECT_NEAR(double(leaping) / frames, 1. / 6, .08) << "a leap is as long as a wait, and follows one in five";
    EXPECT_GT(places.size(), 10u);
    EXPECT_GE(*places.begin(), 0);
    EXPECT_LT(*places.rbegin(), 588);
}

TEST(Effects, ShowAndEnd)
{
    std::vector<std::string> ids{"bisha", "bisha_super", "dash", "dash_air", "jump", "jump_air", "touch_floor", "hit_floor",
        "hit_floor_low", "hit_floor_heavy", "hit_floor_yan", "hit_end", "break_def", "fz_varsel", "fz_tessic", "replaceSp",
        "replaceSp2", "explodeSp", "explodeSp2", "ghost_step", "kobg"};
    for (int type = 1; type <= 11; ++type) ids.push_back("hit_" + std::to_string(type));
    for (int type = 1; type <= 10; ++type) ids.push_back("defense_" + std::to_string(type));

    Fight fight;
    fight.start(GameMode::TRAINING);
    ASSERT_TRUE(fight.toRound());
    // The checks below compare numbers of children, so the layer must have settled before the
    // first effect.
    fight.frames(90);
    const Container& layer = *fight.p1()->getDisplay()->parent();           // fighters and effects share it
    for (const std::string& id : ids) {
        SCOPED_TRACE(id);
        const int before = layer.count();
        EffectCtrl::I().doEffectById(id, 400, 500);
        // No frame has run since the call, so the effect must join the layer at once. Afterwards
        // the count must be back at exactly the old number, which is taken anew for each effect.
        EXPECT_GT(layer.count(), before);
        fight.frames(60);
        EXPECT_EQ(layer.count(), before) << "it is still there after two seconds";
    }
}
