#include "Screen.h"
#include "platform/Device.h"
#include "platform/core/Log.h"
#include "platform/display/Clip.h"
#include "platform/display/Stage.h"
#include "platform/figure/Figure.h"
#include "platform/files/Files.h"
#include "studio/draw/Figure.h"
#include "studio/fighter/Draft.h"
#include "studio/fighter/FighterMovie.h"
#include "studio/fighter/Moves.h"
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

namespace fs = std::filesystem;

namespace {
/// A project of its own with one fighter, M002: a sabre in each hand.
struct FighterMovie : testing::Test {
    FighterMovie()
    {
        traceTo([](std::string_view) {});               // the scripts are only read, not built
        fs::create_directories(folder);
        fs::create_directory_symlink(fs::path(PROJECT_FOLDER) / "content", root / "content");
        fs::create_directory_symlink(fs::path(PROJECT_FOLDER) / "studio", root / "studio");
    }
    ~FighterMovie() override { fs::remove_all(root); }

    void write(const std::string& cases, const std::string& lines)
    {
        std::ofstream(folder / "M002.cpp") << R"(
            class Form1 : public FormScript {
                void define() override { hits({{"k1", 40, 1, 2, 0, 300, 0, false}, {"zh1", 90, 7, 2, -5, 0, 1, false}}); }
                void frame(int n) override
                {
                    switch (n) {
            )" << cases << R"(
                    }
                }
            };
            static MovieClass<Form1> form1("M002::Form1");)";
        std::ofstream(folder / "M002.content")
            << "form\n站立 1\n走 2-24\n瞬步 25-49\n落地 50-57\n起身 58-65\n击飞_起 66-80\n开场 81-120\n"
               "胜利 121-150\n失败 151-180\n"
            << lines;
    }
    Ref<Movie> make()
    {
        const std::string file = root / "M002.mov";
        makeFighterMovie(root, "M002", file);
        return Movie::read("M002", readFile(file));
    }

    const fs::path root = fs::temp_directory_path() / ("fighter-" + std::to_string(getpid())), folder = root / "movies/M002";
};
}

TEST_F(FighterMovie, StrikesWhereTheBladeIsSeen)
{
    write("", "砍1 200-220 cut k1@209-211\n砍2 221-250 lunge_thrust k1@232-234\n砍3 251-280 jab k1\n");
    const Ref<Movie> movie = make();
    const Ref<Clip> clip = movie->clip("form1.mc");
    const file::Body body = bodyOf(Cast::of(root).fighter("M002").forms[0]);
    const auto tip = [&](int frame, file::Joint joint) {
        const Skeleton skeleton(movie->figure(0).pose(*clip->symbol().data, frame), body);
        return skeleton.toGame() * skeleton.joint(joint);
    };
    const auto box = [&](int frame) {
        clip->gotoAndStop(frame);
        return clip->area("k1");
    };
    for (const int frame : {209, 232}) {
        EXPECT_FALSE(box(frame - 1)) << frame;
        ASSERT_TRUE(box(frame)) << frame;
        EXPECT_TRUE(box(frame)->contains(tip(frame, file::Joint::Tip))) << frame;
        EXPECT_GT(tip(frame, file::Joint::Tip).x, tip(frame - 5, file::Joint::Tip).x + 10) << frame;
    }
    int first = 251;                                            // left to itself, a blow lands when the fist is out
    while (first < 280 && !box(first)) ++first;
    ASSERT_LT(first, 280);
    EXPECT_TRUE(box(first)->contains(tip(first, file::Joint::FarHand)));
}

TEST_F(FighterMovie, HoldsWhatItsScriptsAskFor)
{
    write(R"(case 205: case 209: mc().fire("zh1atm", {.x = {20}, .y = {20}}); break;
             case 212: mc().addAttacker("twin", {.x = {.offset = 0, .moveToTarget = true}}); break;
             case 230: mc().setHitTarget("reach", "砍1"); break;)",
        "招1 200-220 wide_slash\n砍1 221-240 rush\nclip twin 30\n1-30 cut k1@10-12\n");
    const Ref<Movie> movie = make();
    const Ref<Clip> clip = movie->clip("form1.mc");
    const auto bullet = [&](int frame) {
        clip->gotoAndStop(frame);
        return Ref<Clip>(clip->child<Clip>("zh1atm"));
    };
    const Ref<Clip> first = bullet(205), second = bullet(209);
    ASSERT_TRUE(first && second);
    EXPECT_NE(first.get(), second.get());                       // each shot flies off for good
    EXPECT_FALSE(bullet(206));
    EXPECT_TRUE(second->hasLabel("hit") && second->area("main"));

    clip->gotoAndStop(212);
    Clip* const twin = clip->child<Clip>("twin");
    ASSERT_TRUE(twin);
    EXPECT_EQ(twin->totalFrames(), 32);                         // the engine never shows the last two
    clip->gotoAndStop(229);
    EXPECT_FALSE(clip->area("reach"));
    clip->gotoAndStop(235);
    EXPECT_TRUE(clip->area("reach"));
    for (const char* label : {"防御", "跳", "被打", "击飞_弹", "击飞_倒"}) EXPECT_TRUE(clip->hasLabel(label)) << label;
    for (int frame = 1; frame <= clip->totalFrames(); ++frame) {
        clip->gotoAndStop(frame);
        EXPECT_TRUE(clip->area("bdmn")) << frame;
    }
}

TEST_F(FighterMovie, ShowsTheDrawingsThatItsLinesName)
{
    write(R"(case 205: mc().fire("zh1atm", {.x = {20}}); break;)",
        "招1 200-260 cast_ground k1@220-229=barrel:10>100#FFCC00 @235-260=moon^90 # rolls\nshot zh1atm owl:12\n");
    const Ref<Movie> movie = make();
    const Ref<Clip> clip = movie->clip("form1.mc");
    clip->gotoAndStop(205);
    EXPECT_EQ(clip->child<Clip>("zh1atm")->area("main")->height, 24);
    clip->gotoAndStop(229);
    EXPECT_EQ(clip->area("k1")->right(), 142);
    clip->gotoAndStop(248);
    EXPECT_LT(clip->bounds().y, -150);
}

TEST_F(FighterMovie, RefusesWhatDoesNotFitTogether)
{
    const struct {
        const char *cases, *lines, *reason;
    } faults[]{
        {"", "砍1 170-190 cut k1\n", "M002.content:11: begins on frame 170, before line 10 has ended"},
        {"", "砍1 200-220 kut k1\n", "M002.content:11: there is no movement \"kut\""},
        {"", "砍1 200-220 cut k1@190-195\n", "M002.content:11: \"k1\" stands outside the frames of its line"},
        {"", "砍1 200-220 cut k1=pilar\n", "M002.content:11: there is no drawing \"pilar\"; the nearest is \"pillar\""},
        {"", "砍1 200-220 walk k1\n", "M002.content:11: the movement strikes no blow"},
        {"", "砍1 200-220 cut k9\n", "M002.content:11: \"k9\" is no blow"},
        {"", "砍1 cut\n", "M002.content:11: \"砍1\" needs its frames"},
        {"", "drevai 200-220 transform\n", "M002.content:11: the last form has none to turn into"},
        {"case 210: mc().setAttack(\"砍2\"); break;", "砍1 200-220 cut k1\n", "names \"砍2\", a label that \"form1.mc\" lacks"},
        {"case 210: mc().fire(\"ball\"); break;", "砍1 200-220 cut k1\n", "\"ball\" stands for no hit definition"},
        {"case 210: mc().addAttacker(\"twin\"); break;", "砍1 200-220 cut k1\n", "adds \"twin\", which"},
    };
    for (const auto& [cases, lines, reason] : faults) {
        write(cases, lines);
        try {
            make();
            ADD_FAILURE() << "accepted, though: " << reason;
        } catch (const std::runtime_error& error) {
            EXPECT_NE(std::string(error.what()).find(reason), std::string::npos) << error.what();
        }
    }
}

TEST_F(FighterMovie, DraftsContentThatFits)
{
    write(R"(// 砍1
             case 203: mc().movePercent(1); break;
             case 208: mc().setAttack("砍2"); break;
             case 220: mc().idle(); break;
             // 砍2: and again
             case 240: mc().idle(); break;
             // 招1
             case 250: mc().setTouchFloor("招1end"); break;
             case 260: mc().loop("招1loop"); break;
             case 266: mc().idle(); break;)", "");
    std::string draft = draftContent(root, "M002");
    EXPECT_NE(draft.find("k1@205-207"), std::string::npos) << draft;           // between the lunge and the next command
    draft.erase(0, draft.find("砍1"));
    write(
        R"(case 208: mc().setAttack("砍2"); break; case 250: mc().setTouchFloor("招1end"); break; case 260: mc().loop("招1loop"); break;)",
        draft);
    EXPECT_NO_THROW(make()) << draft;
}

TEST(Figures, ReachAsFarAsTheyWereMeasured)
{
    const Cast& cast = Cast::of(PROJECT_FOLDER);
    const Moves& moves = Moves::of(PROJECT_FOLDER);
    const struct {
        const char *move, *weapon;
        Rect box;
    } measured[]{{"jab", "", {10, -38, 23, 12}}, {"uppercut", "", {1, -61, 23, 31}}, {"spin_kick", "", {2, -37, 27, 15}},
        {"axe_kick", "", {-5, -55, 31, 48}}, {"cut", "sword", {20, -49, 33, 51}}, {"lunge_thrust", "sword", {18, -29, 43, 14}},
        {"ground_slam", "great", {20, -55, 42, 57}}, {"twirl", "spear", {-17, -68, 71, 70}}};
    for (const auto& [name, weapon, expected] : measured) {
        const Rect box = moves.strikeBox(*moves.find(name), cast.look({{"weapon", weapon}}));
        EXPECT_NEAR(box.x, expected.x, 0.51) << name;
        EXPECT_NEAR(box.y, expected.y, 0.51) << name;
        EXPECT_NEAR(box.width, expected.width, 0.51) << name;
        EXPECT_NEAR(box.height, expected.height, 0.51) << name;
    }
}

TEST_F(FighterMovie, GoesOnBreathingWhereItsVictoryStops)
{
    write("", "");
    const Ref<Movie> movie = make();
    const Ref<Clip> clip = movie->clip("form1.mc");
    clip->gotoAndStop(150);
    ASSERT_TRUE(clip->child<Clip>("pace"));
    const auto lean = [&](int frame, std::optional<double> held) {
        return movie->figure(0).pose(*clip->symbol().data, frame, held).lean;
    };
    EXPECT_NEAR(lean(150, 0), lean(149, {}), .5);
    EXPECT_NEAR(lean(150, 0), lean(150, 1), .01);
    EXPECT_GT(std::abs(lean(150, .5) - lean(150, 0)), 1);
}

// A jump glides into the new pose, also into one in which the timeline stands still.
TEST_F(FighterMovie, ReachesThePoseInWhichItIsHeld)
{
    write("", "");
    const Ref<Movie> movie = make();
    openScreen(200, 200);
    const auto drawn = [&](std::initializer_list<const char*> poses) {
        const Ref<Clip> clip = movie->clip("form1.mc");
        clip->x = 100, clip->y = 150;
        Ref<Image> picture;
        for (const char* pose : poses) {
            clip->gotoAndStop(pose);
            Stage::I().add(clip);
            for (int i = 0; i < 5; ++i) picture = takePicture();
        }
        Stage::I().removeAll();
        return picture;
    };
    const Ref<Image> lying = drawn({"击飞_倒"}), fallen = drawn({"击飞_弹", "击飞_倒"});
    int wrong = 0;
    for (size_t i = 0; i < lying->pixels().size(); ++i) wrong += lying->pixels()[i] != fallen->pixels()[i];
    EXPECT_LT(wrong, 100) << "hair and cloth may still swing";
    closeDevice();
}
