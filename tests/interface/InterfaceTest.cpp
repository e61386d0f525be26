/*
 * Loads the movies of the interface and steps their clips by hand, frame by frame, to check what
 * the program relies on: the frame on which a sequence reports its end, a banner that leaves
 * nothing behind, and a transition that covers the whole screen. Only the last test opens a
 * screen, since it counts pixels.
 */
#include "harness/Screen.h"
#include "platform/Device.h"
#include "platform/display/Clip.h"
#include "platform/display/Shape.h"
#include "platform/display/Stage.h"
#include "platform/files/Loader.h"
#include <gtest/gtest.h>

namespace {
// Turns the loader's later answer into a return value by advancing the stage until it comes. The
// flag is separate from the movie, so that an answer without a movie ends the wait too.
Ref<Movie> interfaceMovie(const std::string& name)
{
    Ref<Movie> movie;
    bool answered = false;
    loadMovie("assets/ui/" + name + ".mov", [&](Ref<Movie> loaded) { movie = loaded, answered = true; });
    while (!answered) Stage::I().advance();
    return movie;
}
}

TEST(InterfaceMovies, ReportTheEndOfEverythingThatTheProgramWaitsFor)
{
    struct Sequence {
        const char *movie, *symbol, *label; // no label: from frame 2
        // The frame that is shown when the clip reports its end. Sequences of one clip lie one
        // behind the other, so the numbers rise from label to label.
        int end;
    };
    const Sequence sequences[]{
        {"common_ui", "trans_mc", "fadin", 26},
        {"common_ui", "trans_mc", "fadout", 61},
        {"common_ui", "logo_movie", "", 66},
        {"common_ui", "mc_congratulations", "", 50},
        {"fight", "hpbar_mc", "fadin", 25},
        {"fight", "hpbar_mc", "fadout", 46},
        {"fight", "qbar_mc", "fadin", 15},
        {"fight", "qbar_mc2", "fadout", 38},
        {"fight", "startKOmc", "start", 88},
        {"fight", "startKOmc", "ko", 190},
        {"fight", "startKOmc", "timeover", 263},
        {"fight", "startKOmc", "drawgame", 309},
        {"gameover", "stg_gameover_mc", "continue", 50},
        {"gameover", "stg_gameover_mc", "continue_yes", 85},
        {"gameover", "stg_gameover_mc", "continue_no", 124},
        {"gameover", "stg_gameover_mc", "gameover", 238},
        {"howtoplay", "movie_howtoplay", "skip", 1081},
        {"title", "stg_title", "menu", 75},
        {"win_ui", "spr_lan", "conn_host", 30},
        {"win_ui", "spr_lan", "conn_host_ready", 42},
        {"win_ui", "spr_lan", "conn_client", 60},
        {"win_ui", "spr_lan", "conn_client_ready", 71},
    };
    for (const Sequence& s : sequences) {
        SCOPED_TRACE(std::string(s.symbol) + " " + s.label);
        const Ref<Movie> movie = interfaceMovie(s.movie);
        ASSERT_TRUE(movie);
        const Ref<Clip> clip = movie->clip(s.symbol);
        int end = 0;
        // Added before the jump, so that a report on the very first frame is not missed. Frames
        // count from 1, and 0 means that nothing was reported; the loop below then stops at the
        // last frame, and the comparison fails.
        clip->complete.add(&end, [&] { end = clip->currentFrame(); });
        if (*s.label)
            clip->gotoAndStop(s.label);
        else
            clip->gotoAndStop(2);
        while (!end && clip->currentFrame() < clip->totalFrames()) clip->nextFrame();
        EXPECT_EQ(end, s.end);
    }
}

TEST(InterfaceMovies, BannerLeavesNothingOnTheScreen)
{
    const Ref<Clip> banner = interfaceMovie("fight")->clip("startKOmc");
    // The first frame and the ends of the four sequences in the table above.
    for (int rest : {1, 88, 190, 263, 309}) {
        banner->gotoAndStop(rest);
        EXPECT_EQ(banner->count(), 0) << "on frame " << rest;
    }
}

TEST(InterfaceMovies, TransitionHidesTheChangeOfScreens)
{
    openScreen();
    const auto paper = makeRef<Shape>();
    // White paper under the cover: a pixel that is still pure white is one that the cover leaves
    // free.
    paper->rect({0, 0, 800, 600}, 0xffffff);
    Stage::I().add(paper);
    const Ref<Clip> cover = interfaceMovie("common_ui")->clip("trans_mc");
    Stage::I().add(cover);
    // Plays from the label to the next frame called "stop" and counts the free pixels there. After
    // "fadin" none may be left, after "fadout" all 480000 must be back.
    const auto uncovered = [&](const char* label) {
        cover->gotoAndStop(label);
        while (cover->frameLabel() != "stop") cover->nextFrame();
        const Ref<Image> shown = takePicture();
        return std::count(shown->pixels().begin(), shown->pixels().end(), 0xffffffffu);
    };
    EXPECT_EQ(uncovered("fadin"), 0);
    EXPECT_EQ(uncovered("fadout"), 800 * 600);
    // The stage is shared by the whole process, so nothing of this test may stay on it.
    Stage::I().removeAll();
    closeDevice();
}
