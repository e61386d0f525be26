/*
 * Checks how screens and layers replace each other, by the order in which pages are built,
 * attached and taken down. Pages write their name into one story string, with + for build, bare or
 * with ? for afterBuild and with - for destory, and the tests compare it after each step. The
 * fixture hangs its container on the stage, so places can be measured against the window too.
 */
#include "pel/display/Box.h"
#include "pel/stage/PelStageCtrl.h"
#include "pel/stage/ZoomEffect.h"
#include "platform/display/Stage.h"
#include <gtest/gtest.h>

namespace {
/// Writes down what happens to it.
class Page : public Istage {
public:
    Page(std::string& story, std::string name) : story_(story), name_(std::move(name)) { ui_->add(makeRef<Box>(100, 50)); }
    Container* display() override { return ui_; }
    void build() override { story_ += name_ + "+ "; }
    // The ? would show that the page was not yet hung into a parent at this point.
    void afterBuild() override { story_ += ui_->parent() ? name_ + " " : name_ + "? "; }
    void destory(std::function<void()> back) override
    {
        story_ += name_ + "- ";
        // Kept and not called, so that a test can decide when the page has finished leaving.
        gone = std::move(back);
    }
    std::function<void()> gone;

private:
    std::string& story_;
    const std::string name_;
    const Ref<Container> ui_ = makeRef<Container>();
};
class OtherPage : public Page {
    using Page::Page;
};

class StageCtrl : public testing::Test {
protected:
    StageCtrl() { Stage::I().add(main); }
    const Ref<Container> main = makeRef<Container>();
    PelStageCtrl ctrl{main};
    std::string story;
};
}

TEST_F(StageCtrl, ChangesScreensOfDifferentKinds)
{
    ctrl.changeState.add(this, [this](Istage* next) { story += next == ctrl.currentStage() ? "! " : "... "; });
    const auto waits = makeRef<OtherPage>(story, "c");
    EXPECT_TRUE(ctrl.goStage(makeRef<Page>(story, "a")));
    // A second page of the same kind is refused unless the next argument is true, as below.
    EXPECT_FALSE(ctrl.goStage(makeRef<Page>(story, "x")));
    EXPECT_TRUE(ctrl.goStage(makeRef<Page>(story, "b"), true));
    EXPECT_EQ(story, "a+ a ! a- b+ b ! ");

    story.clear();
    // Holds on to the old page, since its gone is called after the change has begun.
    const Ref<Page> old = static_cast<Page*>(ctrl.currentStage());
    ctrl.goStage(waits, false, true);
    EXPECT_EQ(story, "b- ... ") << "the old screen takes its time";
    old->gone();
    EXPECT_EQ(story, "b- ... c+ c ");
    EXPECT_EQ(main->count(), 1);
}

TEST_F(StageCtrl, ShowsLayersAboveTheScreen)
{
    Stage::I().screenWidth = 1280;
    Stage::I().screenHeight = 720;
    main->scaleX = main->scaleY = 1.2;
    main->x = 160;
    const auto first = makeRef<Page>(story, "a"), second = makeRef<Page>(story, "b");
    ctrl.addLayer(first, NAN, NAN);
    // Scaled by 1.2 the page is 120 by 60: (1280 - 120) / 2 = 580 and (720 - 60) / 2 = 330.
    EXPECT_EQ(first->display()->boundsIn(&Stage::I()), (Rect{580, 330, 120, 60})) << "in the middle of the window";

    ZoomEffect zoom;
    ctrl.addLayer(second, 30, 100, false, &zoom);
    // With an effect, afterBuild waits until the effect has run.
    EXPECT_EQ(story, "a+ a b+ ");
    for (int frame = 0; frame < 20; ++frame) Stage::I().advance();
    EXPECT_EQ(story, "a+ a b+ b ");
    EXPECT_EQ(second->display()->boundsIn(main), (Rect{30, 100, 100, 50}));
    EXPECT_TRUE(ctrl.hasLayer(second));
    EXPECT_FALSE(ctrl.hasLayer<OtherPage>());

    ctrl.removeAllLayer();
    EXPECT_TRUE(ctrl.noneLayer());
    EXPECT_EQ(main->count(), 0);
    EXPECT_EQ(story, "a+ a b+ b a- b- ");
}
