/*
 * Tests the small language in which drawings are named, and what becomes of a drawing once it is
 * raised in a clip. Raised does the common work: it reads the word, raises it, marks the sequence
 * with labels and notes which frames the layers cover. Tests compare these frames and the returned
 * areas with the ones asked for; the last test also reads the finished bytes back as a Movie, to
 * compare what is seen with what hits.
 */
#include "platform/display/Clip.h"
#include "studio/fighter/Shots.h"
#include <gtest/gtest.h>
#include <set>

namespace {
/// A drawing that hits in a sequence from frame 21 to frame 100, with others before and behind it.
struct Raised {
    Raised(const std::string& word, int first, int last, bool hits = true, const std::string& theme = "dust")
    {
        // A copy, so that the theme set on it doesn't reach the roster that other tests read.
        Fighter fighter = Cast::of(PROJECT_FOLDER).fighter("M002");
        fighter.theme = theme;
        Shots shots(builder, fighter.forms[0], fighter);
        areas = shots.raise(clip, {Drawing::read(word), 200, {40, 0}, first, last, hits});
        // raise() is told nothing of where the sequence ends, and the labels follow only now. So
        // the layers can be kept within frames 21 to 100 no earlier than in finish(), and must be
        // read after it.
        clip.label("super", 21).label("next", 101);
        shots.finish();
        for (const ChildBuilder& layer : clip.children) comes = std::min(comes, layer.first), goes = std::max(goes, layer.last);
    }

    // Must stand before the clip, which is a reference into it and is initialized from it.
    MovieBuilder builder;
    ClipBuilder& clip = builder.clip("clip", 140);
    std::vector<ClipBuilder::Area> areas;
    // Both start beyond the other end, so that the first layer replaces them.
    int comes = 1000, goes = 0;
};
}

TEST(Drawings, AreReadInAnyOrder)
{
    // The parts may come in any order; text() puts them into a fixed one and writes the colour in
    // capitals.
    EXPECT_EQ(Drawing::read("circles.owl#ffcc00*5>-80^-4.5-30:22").text(), "circles.owl:22-30^-4.5*5>-80#FFCC00");
    // A way of 0 that is written down keeps the boulder in place. It must not be taken for a way
    // left out, with which it rolls further than the 100 passed here.
    EXPECT_EQ(Drawing::read("boulder>0").way(100, 20), 0);
    EXPECT_GT(Drawing::read("boulder").way(100, 20), 100);
    EXPECT_EQ(Drawing::read("beam:10+5^3").box(100), (Rect{5, -13, 180, 20}));

    const std::pair<const char*, const char*> faults[]{{"bel", "did you mean \"bell\""},
        {"circle.owl", "no life \"circle\"; did you mean \"circles\""}, {"falls.bell", "moves by itself"},
        {"owl:big", "\":big\" needs a number"}, {"owl*0", "\"*0\" needs a number"}, {"owl#fc0", "is no colour"},
        {"", "no drawing"}};
    for (const auto& [word, reason] : faults) {
        try {
            Drawing::read(word);
            ADD_FAILURE() << "accepted: " << word;
        } catch (const std::runtime_error& error) {
            // Only a part of the message is compared, so its wording around that part may change.
            EXPECT_NE(std::string(error.what()).find(reason), std::string::npos) << error.what();
        }
    }
}

TEST(Drawings, ComeBeforeTheyHitAsFarAsTheirSequenceHasRoom)
{
    // The bell comes six frames before it hits, on 44 for 50. For a hit on 23 that would be 17, so
    // it is held back to 21, where the sequence begins. What doesn't hit gets no time before or
    // after and no areas.
    const Raised roomy("bell", 50, 52), early("bell", 23, 25), late("falls.owl", 97, 99), seen("moon", 40, 70, false);
    EXPECT_EQ(roomy.comes, 44);
    EXPECT_GT(roomy.goes, 65);
    ASSERT_EQ(roomy.areas.size(), 1);
    EXPECT_EQ(std::pair(roomy.areas[0].first, roomy.areas[0].last), std::pair(50, 52));
    EXPECT_EQ(early.comes, 21);
    EXPECT_EQ(late.goes, 100);
    EXPECT_EQ(std::pair(seen.comes, seen.goes), std::pair(40, 70));
    EXPECT_TRUE(seen.areas.empty());
}

TEST(Drawings, TakeTheirBoxAlong)
{
    // The barrel starts at 40 and its box spans 10 to either side, hence 30 at first and 40 + 300
    // + 10 = 350 at last. Five boxes 20 wide would cover only 100 of these 320 pixels, so they
    // must be stretched until neighbours meet, or someone between two frames would be passed over.
    const Raised rolling("barrel:10>300", 50, 54);
    ASSERT_EQ(rolling.areas.size(), 5);
    EXPECT_EQ(rolling.areas.front().rect.x, 30);
    EXPECT_EQ(rolling.areas.back().rect.right(), 350);
    for (size_t i = 1; i < 5; ++i) EXPECT_TRUE(rolling.areas[i].rect.intersects(rolling.areas[i - 1].rect)) << i;
}

TEST(Drawings, DifferByEveryThemeOfTheRoster)
{
    std::set<std::string> themes;
    for (const Fighter& fighter : Cast::of(PROJECT_FOLDER).fighters()) themes.insert(fighter.theme);
    for (const char* word : {"beam", "blast", "ball", "pillar", "slash", "burst"}) {
        std::set<std::vector<std::byte>> movies;
        // The set drops equal movies, so the sizes agree only if no two themes give the same
        // bytes.
        for (const std::string& theme : themes) movies.insert(Raised(word, 50, 51, true, theme).builder.finish());
        EXPECT_EQ(movies.size(), themes.size()) << word;
    }
}

TEST(Drawings, AreAllSeenWhereTheyHit)
{
    std::vector<std::string> words = Drawing::names();
    EXPECT_EQ(std::set(words.begin(), words.end()).size(), words.size()) << "two have one name";
    // Lives are added after the names were compared, each as a swarm of owls, so that their ways
    // of moving are checked too.
    for (const std::string& life : Drawing::lives()) words.push_back(life + ".owl*5");
    constexpr double farthest = 33;     // from what is seen to one who is struck
    for (const std::string& word : words) {
        Raised raised(word, 50, 55);
        const std::vector<std::byte> bytes = raised.builder.finish();
        EXPECT_LT(bytes.size(), 200'000) << word;
        const Ref<Movie> movie = Movie::read(word, bytes);
        const Ref<Clip> clip = movie->clip("clip");
        for (const ClipBuilder::Area& area : raised.areas) {
            clip->gotoAndStop((area.first + area.last) / 2);
            EXPECT_TRUE(clip->bounds().intersects(area.rect)) << word << " on frame " << area.first;
            clip->gotoAndStop(area.first);
            // Some lag is allowed: if an area ends at 350, something must be seen beyond 317 on
            // its first frame.
            EXPECT_GT(clip->bounds().right(), area.rect.right() - farthest) << word << " strikes ahead of itself";
        }
    }
}
