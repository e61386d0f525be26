#pragma once
#include "fighter/utils/McAreaCacher.h"
#include <functional>
#include <string>

class FighterMain;
class FighterMcCtrler;

/// Something that waits for the end of this many further ticks: a call, or a jump to a label.
struct GoFrameDelay {
    int delay = 0;
    std::function<void()> call = {};
    std::string name = {};
    bool isPlay = true;
    int playFrame = 0;
};

/// Drives the action clip of one form: jumps to labels, steps it once a tick, knows its boxes, and runs the knock-down.
class FighterMC : public RefCounted {
public:
    void initlize(Clip* mc, FighterMain* fighter, FighterMcCtrler* mcCtrler);

    Clip* clip() const { return mc_; }
    const std::string& currentFrameName() const { return curFrameName_; }      ///< label of the last jump
    int currentFrameCount() const { return curFrameCount_; }                    ///< ticks since then
    double x() const { return mc_->x; }                                         ///< of the action clip in the fighter's clip
    double y() const { return mc_->y; }
    /// A child clip of the present frame, or null.
    Clip* getChildByName(std::string_view name) const;
    /// The children that can leave as bullets.
    std::vector<Clip*> getCurrentHitSprite() const;
    /// The place of a named area or child in the action clip, if it is there now.
    std::optional<Point> getPoint(std::string_view name) const;

    void renderAnimate();
    /// Jumps to the label, and plays all or playFrame frames of it, or holds. Throws ScriptError for a missing label.
    /// Every jump ends the wait of the one before.
    void goFrame(std::string_view name, bool isPlay = true, int playFrame = 0, GoFrameDelay delay = {});
    void stopRenderMainAnimate() { renderMainAnimate_ = false; }
    void resumeRenderMainAnimate() { renderMainAnimate_ = true; }
    /// Whether the clip has the label; a missing one is traced once.
    bool checkFrame(std::string_view name);

    /// Boxes in the space of the fighter's clip, facing right.
    const std::optional<Rect>& getCurrentBodyArea() const;
    const std::vector<HitArea>& getCurrentHitArea() const;
    std::optional<Rect> getCheckHitRect(std::string_view name) const;
    std::optional<Rect> getHitRange(std::string_view id);

    /// Knocked flying: up, down, bounce, lie, get up.
    void playHurtFly(double hitx, double hity, bool showBeHit = true);
    /// Falls where it stands.
    void playHurtDown();
    void stopHurtFly() { hurtFlyState_ = HurtFly::None; }

private:
    enum class HurtFly { None, Flying, Landed, Bouncing, Lying };

    void findAreas();
    void renderHurtFly();
    void renderFlying();
    void land();
    void lieDown(int ticks);
    void renderDelay();

    FighterMcCtrler* mcCtrler_ = nullptr;
    FighterMain* fighter_ = nullptr;
    Ref<Clip> mc_;

    bool renderMainAnimate_ = false;
    int renderMainAnimateFrame_ = 0;        ///< steps left before the clip holds; 0: no end
    std::string curFrameName_;
    int curFrameCount_ = 0;
    GoFrameDelay goFrameDelay_;
    bool delayPending_ = false;
    std::vector<std::string> undefinedFrames_;

    HurtFly hurtFlyState_ = HurtFly::None;
    int hurtFlyFrame_ = 0;                  ///< ticks before a flying fighter may land
    int hurtDownFrame_ = 0;                 ///< ticks left on the floor
    double hurtYMin_ = 0;                   ///< highest point of the flight
    double hity_ = 0;
    bool isHeavyDownAttack_ = false;        ///< knocked straight down

    struct Areas {
        std::optional<Rect> body;
        std::vector<HitArea> hits;
    };
    McAreaCacher<Areas> areaCache_;
    std::vector<std::pair<std::string_view, Rect>> hitRanges_;
};
