/*
 * Plays clips built in memory and compares what their scripts said, in order, with what was
 * expected. A test describes symbols on the MovieBuilder, make writes them, reads them back and
 * hands out a clip named p, and a frame that is entered adds an entry such as p4 to said. What a
 * script should do on a frame is set in Speaker::does under the same name. Both are shared by all
 * clips, so SetUp clears them, and further symbols have to be added before make is called.
 */
#include "platform/core/Log.h"
#include "platform/display/Clip.h"
#include "platform/display/Stage.h"
#include "studio/movie/MovieBuilder.h"
#include <gtest/gtest.h>

namespace {
std::vector<std::string> said;          // what the scripts of a test did, in order

void say(std::string what) { said.push_back(std::move(what)); }

/// Says each frame that it enters, and does on it what the test wants.
struct Speaker : ClipScript {
    explicit Speaker(Clip& clip) : clip(clip) {}
    void frame(int n) override
    {
        say(clip.name + std::to_string(n));
        // Looked up at each entry and after the frame was noted, so an action may be set when the
        // clip already exists, and its own words follow the frame's.
        if (const auto found = does.find(clip.name + std::to_string(n)); found != does.end()) found->second(clip);
    }
    Clip& clip;
    inline static std::map<std::string, std::function<void(Clip&)>> does;
};
ScriptClass speaker("speaker", [](Clip& clip) -> std::unique_ptr<ClipScript> { return std::make_unique<Speaker>(clip); });

class ClipPlayer : public testing::Test {
protected:
    void SetUp() override
    {
        said.clear();
        Speaker::does.clear();
        // Traces land in said too, which lets a script error be seen as one more entry.
        traceTo([](std::string_view line) { say("trace: " + std::string(line)); });
        movie.clip("child", 3).script("speaker");
        movie.clip("parent", 10)
            .script("speaker")
            .label("start", 1)
            .label("go", 4)
            .label("end", 8)
            .area("body", {-5, -20, 10, 20}, 2, 3);
    }
    void TearDown() override { traceTo({}); }

    Ref<Clip> make(const char* symbol = "parent")
    {
        // The member keeps the movie for as long as the test runs.
        loaded = Movie::read("test", movie.finish());
        Ref<Clip> clip = loaded->clip(symbol);
        clip->name = "p";
        // Drops whatever the scripts said while the clip was being made.
        said.clear();
        return clip;
    }
    using Said = std::vector<std::string>;

    MovieBuilder movie;
    Ref<Movie> loaded;
};
}

TEST_F(ClipPlayer, EnteringAFrameRunsItsScriptInsideTheCall)
{
    const auto clip = make();
    clip->gotoAndStop("go");
    say("back");
    clip->nextFrame();
    clip->gotoAndStop(5);                                   // stands there already
    clip->gotoAndPlay("8");                                 // digits that are no label
    EXPECT_EQ(said, (Said{"p4", "back", "p5", "p8"}));
    EXPECT_EQ(clip->frameLabel(), "end");
    clip->gotoAndStop(10);
    clip->nextFrame();
    EXPECT_EQ(clip->currentFrame(), 10);
    // Frame 10 has no label of its own, while the current label is the last one before it, at 8.
    EXPECT_EQ(clip->frameLabel(), "");
    EXPECT_EQ(clip->currentLabel(), "end");
}

TEST_F(ClipPlayer, AJumpByTheRunningScriptMovesAtOnceButItsScriptWaits)
{
    Speaker::does["p4"] = [](Clip& clip) {
        clip.gotoAndStop("end");
        say("at " + std::to_string(clip.currentFrame()));
    };
    make()->gotoAndStop(4);
    // The clip is at 8 within the script of p4, but p8 is said after that script has returned.
    EXPECT_EQ(said, (Said{"p4", "at 8", "p8"}));
}

TEST_F(ClipPlayer, AFrameRepeatsItsScriptButNotForThatScript)
{
    Speaker::does["p4"] = [](Clip& clip) {
        // The limit would end the repeats if a script could start itself again.
        if (said.size() < 9) clip.repeatFrame();
    };
    const auto clip = make();
    clip->gotoAndStop(4);
    EXPECT_EQ(said, (Said{"p4"}));
    clip->repeatFrame();
    EXPECT_EQ(said, (Said{"p4", "p4"}));
}

TEST_F(ClipPlayer, AnErrorEndsOnlyItsScript)
{
    const auto clip = make();
    Speaker::does["p4"] = [](Clip& clip) { clip.gotoAndStop("nowhere"); };
    clip->gotoAndStop(4);
    EXPECT_EQ(clip->currentFrame(), 4);
    // The frame itself and the traced error.
    EXPECT_EQ(said.size(), 2u);
    clip->nextFrame();
    EXPECT_EQ(said.back(), "p5");
    EXPECT_THROW(clip->gotoAndStop("nowhere"), ScriptError);
    EXPECT_EQ(clip->currentFrame(), 5);
}

TEST_F(ClipPlayer, ChildrenLiveThroughTheirSpan)
{
    // The child lives on frames 2 to 4 and moves from x = 10 to 30, so frame 3 puts it at 20.
    movie.clip("box", 6).script("speaker").clip("child", "c", 2, 4).at(10, 0).key(4, {.x = 30});
    Speaker::does["p2"] = [](Clip& clip) { say(clip.child("c") ? "has c" : "no c"); };
    const auto clip = make("box");

    clip->nextFrame();
    EXPECT_EQ(said, (Said{"p2", "has c", "c1"})) << "the parent's script sees the child before the child's first frame runs";
    const Ref<Clip> child(clip->child<Clip>("c"));
    EXPECT_EQ(child->x, 10);
    child->y = 7;
    clip->nextFrame();
    EXPECT_EQ(clip->child("c"), child);
    EXPECT_EQ(child->x, 20);
    EXPECT_EQ(child->y, 7) << "what code changed stays";

    const auto elsewhere = makeRef<Container>();
    child->gotoAndStop(2);
    elsewhere->add(child);
    clip->nextFrame();
    EXPECT_EQ(clip->child("c"), nullptr) << "a child that was taken does not come back in its span";
    EXPECT_EQ(child->currentFrame(), 2);
    // Leaving the span and coming back makes a new child.
    clip->gotoAndStop(1);
    clip->gotoAndStop(3);
    ASSERT_NE(clip->child("c"), nullptr) << "the span is entered anew";
    EXPECT_NE(clip->child("c"), child);
    clip->gotoAndStop(6);
    EXPECT_EQ(clip->count(), 0);
}

TEST_F(ClipPlayer, ChildrenStandInTheirListedOrderHoweverTheFrameIsReached)
{
    constexpr int FRAMES = 8;
    auto& box = movie.clip("box", FRAMES);
    for (const auto& [name, first, last] : {std::tuple{"a", 3, 6}, {"b", 1, 8}, {"c", 2, 3}, {"d", 5, 8}, {"e", 1, 4}})
        box.clip("child", name, first, last);
    const auto clip = make("box");
    const auto order = [&](const Clip& clip) {
        std::string names;
        for (int i = 0; i < clip.count(); ++i) names += clip.at(i)->name;
        return names;
    };
    // One entry for each frame: on frame 5, a, b and d are alive and e has ended, which gives abd.
    const std::vector<std::string> expected{"be", "bce", "abce", "abe", "abd", "abd", "bd", "bd"};
    // Tries every pair, so jumps backwards and to the same frame must give the same order as
    // playing forwards.
    for (int from = 1; from <= FRAMES; ++from)
        for (int to = 1; to <= FRAMES; ++to) {
            clip->gotoAndStop(from);
            clip->gotoAndStop(to);
            EXPECT_EQ(order(*clip), expected[size_t(to) - 1]) << "from " << from << " to " << to;
        }
}

TEST_F(ClipPlayer, ClipsPlayByThemselvesUntilHeld)
{
    movie.clip("bar", 4).stop(3).complete(3);
    const auto clip = make("bar");
    int ends = 0;
    clip->complete.add(this, [&] { ++ends; });
    Stage::I().add(clip);
    for (int i = 0; i < 9; ++i) Stage::I().advance();
    EXPECT_EQ(clip->currentFrame(), 3);
    EXPECT_EQ(ends, 1);
    // Play goes on past the stop: frame 4, then round to 1.
    clip->play();
    Stage::I().advance();
    Stage::I().advance();
    EXPECT_EQ(clip->currentFrame(), 1);
    clip->removeFromParent();
    Stage::I().advance();
    EXPECT_EQ(clip->currentFrame(), 1);
}

TEST_F(ClipPlayer, AClipRemovedByItsOwnScriptRunsNothingMore)
{
    const auto clip = make();
    Stage::I().add(clip);
    Speaker::does["p2"] = [](Clip& clip) {
        // The jump leaves the script of frame 8 waiting, and the removal must cancel it.
        clip.gotoAndPlay("end");
        clip.removeFromParent();
    };
    for (int i = 0; i < 5; ++i) Stage::I().advance();
    EXPECT_EQ(said, (Said{"p2"}));
}

TEST_F(ClipPlayer, AreasAreMeasuredByFrame)
{
    const auto clip = make();
    // The area spans frames 2 and 3, and a new clip stands on 1.
    EXPECT_FALSE(clip->area("body"));
    clip->gotoAndStop(3);
    EXPECT_EQ(clip->area("body"), (Rect{-5, -20, 10, 20}));
    EXPECT_EQ(clip->areas().size(), 1u);
}

TEST_F(ClipPlayer, BrokenFilesAreRefused)
{
    auto bytes = movie.finish();
    const auto read = [&] { return Movie::read("broken", bytes); };
    EXPECT_NO_THROW(read());
    // Nothing at all, a mere beginning, half, and a file that lacks its last 20 bytes.
    for (size_t keep : {size_t(0), size_t(10), bytes.size() / 2, bytes.size() - 20}) {
        const auto whole = bytes;
        bytes.resize(keep);
        EXPECT_THROW(read(), std::runtime_error) << keep << " bytes";
        bytes = whole;
    }
    MovieBuilder loop;
    loop.clip("a").clip("b");
    loop.clip("b").clip("a");
    bytes = loop.finish();
    EXPECT_THROW(read(), std::runtime_error) << "clips that hold each other";
    MovieBuilder backwards;
    backwards.clip("a", 9).container("b").key(8, {}).key(2, {});
    bytes = backwards.finish();
    EXPECT_THROW(read(), std::runtime_error) << "keys out of order";
}
