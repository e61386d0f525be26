/*
 * Builds the arcade ladders for casts of one, two, six and all fighters, and checks that each
 * ladder has eight stages with opponents, bounded strength and a single last opponent.
 */
#include "studio/world/Ladder.h"
#include <algorithm>
#include <gtest/gtest.h>

/// Arcade must be worth playing with a handful of fighters, and with all of them.
TEST(Ladders, FitEveryCast)
{
    const std::string root = PROJECT_FOLDER;
    const auto& everybody = Cast::of(root).fighters();
    for (const size_t count : {size_t(1), size_t(2), size_t(6), everybody.size()}) {
        SCOPED_TRACE(count);
        std::vector<const Fighter*> present;
        // The cast is cut from the front of the full list, which therefore needs at least six
        // fighters.
        for (size_t i = 0; i < count; ++i) present.push_back(&everybody[i]);
        const auto all = ladders(root, present);
        ASSERT_EQ(all.size(), 2u);
        for (const Ladder& ladder : all) {
            SCOPED_TRACE(ladder.series);
            ASSERT_EQ(ladder.stages.size(), 8u);
            for (size_t i = 0; i < ladder.stages.size(); ++i) {
                const auto& here = ladder.stages[i];
                ASSERT_FALSE(here.opponents.empty());
                EXPECT_TRUE(here.health >= 0.5 && here.health <= 2 && here.attack >= 0.5 && here.attack <= 2);
                // The first stage has none before it to compare with. Casts below six are let off
                // too, since a lone fighter has to come in stage after stage.
                if (i == 0 || count < 6) continue;
                for (const std::string& id : ladder.stages[i - 1].opponents)
                    EXPECT_EQ(std::count(here.opponents.begin(), here.opponents.end(), id), 0) << id << " comes twice in a row";
                // Attack may stay level from one stage to the next, but must not drop.
                EXPECT_GE(here.attack, ladder.stages[i - 1].attack);
            }
            EXPECT_EQ(ladder.stages.back().opponents.size(), 1u) << "the last one is fixed";
        }
    }
}
