/*
 * Plays a form's action clip and measures its boxes. goFrame() sets up a jump, and renderAnimate()
 * then carries it on each tick: step the clip and its children, measure the frame, advance the
 * knock-down, count the tick, and last serve a pending wait. Boxes are cached by frame number and
 * handed out from that cache, in the space of the fighter's clip.
 */
#include "fighter/FighterMC.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "fighter/models/FighterHitRange.h"
#include "fighter/utils/childClips.h"
#include "platform/core/Log.h"
#include <algorithm>

void FighterMC::initlize(Clip* mc, FighterMain* fighter, FighterMcCtrler* mcCtrler)
{
    mc_ = mc;
    fighter_ = fighter;
    mcCtrler_ = mcCtrler;
    mcCtrler->setMc(this);
}

Clip* FighterMC::getChildByName(std::string_view name) const { return mc_->Container::child<Clip>(name); }

std::vector<Clip*> FighterMC::getCurrentHitSprite() const
{
    std::vector<Clip*> found;
    for (int i = 0; i < mc_->count(); ++i)
        if (Clip* const child = dynamic_cast<Clip*>(mc_->at(i)); child && isHitSprite(*child)) found.push_back(child);
    return found;
}

std::optional<Point> FighterMC::getPoint(std::string_view name) const
{
    // A child wins over an area of the same name. The point is in the action clip's own space,
    // without the matrix that the boxes go through.
    if (const Node* const child = mc_->child(name)) return Point{child->x, child->y};
    if (const auto area = mc_->area(name)) return Point{area->x, area->y};
    return {};
}

void FighterMC::renderAnimate()
{
    const Ref<FighterMC> kept(this);                    // a script may put on the next form, with a driver of its own
    if (renderMainAnimate_) {
        // The last counted step is still taken: with playFrame 3 the clip moves on three ticks,
        // and the flag falls just before the third move.
        if (renderMainAnimateFrame_ > 0 && --renderMainAnimateFrame_ == 0) renderMainAnimate_ = false;
        mc_->nextFrame();
    }
    stepChildClips(*mc_);
    findAreas();
    renderHurtFly();
    // A jump made by renderHurtFly() has set the count to 0, so it already reads 1 at the end of
    // that same tick.
    ++curFrameCount_;
    renderDelay();
}

void FighterMC::goFrame(std::string_view name, bool isPlay, int playFrame, GoFrameDelay delay)
{
    curFrameName_ = name;
    curFrameCount_ = 0;
    renderMainAnimate_ = isPlay;
    renderMainAnimateFrame_ = isPlay ? playFrame : 0;
    // A wait with delay 0 is never served, even if it carries a call.
    delayPending_ = delay.delay > 0;
    goFrameDelay_ = std::move(delay);
    mc_->gotoAndStop(curFrameName_);
    stepChildClips(*mc_);
}

void FighterMC::renderDelay()
{
    // The test comes before the decrement: delay 1 passes once, and the second call of this method
    // serves it.
    if (!delayPending_ || goFrameDelay_.delay-- > 0) return;
    delayPending_ = false;
    // Moved out first, because the call or jump may itself run goFrame(), which overwrites
    // goFrameDelay_ and would destroy the function or label in use.
    const GoFrameDelay due = std::move(goFrameDelay_);
    if (due.call) due.call();
    else goFrame(due.name, due.isPlay, due.playFrame);
}

bool FighterMC::checkFrame(std::string_view name)
{
    if (mc_->hasLabel(name)) return true;
    if (std::find(undefinedFrames_.begin(), undefinedFrames_.end(), name) == undefinedFrames_.end()) {
        undefinedFrames_.emplace_back(name);
        trace("未找到帧：" + undefinedFrames_.back());
    }
    return false;
}

// ---- boxes

void FighterMC::findAreas()
{
    const int frame = mc_->currentFrame();
    if (areaCache_.areaFrameDefined(frame)) return;
    // The clip's matrix enters the cached boxes, so a frame keeps the placement it had when it was
    // first measured.
    const Matrix toFighter = mc_->matrix();
    Areas areas;
    if (const auto body = mc_->area("bdmn")) areas.body = toFighter * *body;
    areas.hits = findHitAreas(*mc_, *fighter_->getCtrler()->hitModel, &FighterHitModel::getHitVOByDisplayName);
    for (HitArea& hit : areas.hits) hit.area = toFighter * hit.area;
    areaCache_.cacheAreaByFrame(frame, std::move(areas));
}

const std::optional<Rect>& FighterMC::getCurrentBodyArea() const { return areaCache_.getAreaByFrame(mc_->currentFrame()).body; }

const std::vector<HitArea>& FighterMC::getCurrentHitArea() const { return areaCache_.getAreaByFrame(mc_->currentFrame()).hits; }

std::optional<Rect> FighterMC::getCheckHitRect(std::string_view name) const
{
    const auto area = mc_->area(name);
    return area ? std::optional(mc_->matrix() * *area) : std::nullopt;
}

std::optional<Rect> FighterMC::getHitRange(std::string_view id)
{
    // Ranges are read from the frame showing at the time of the request, and kept once at least
    // one is found; until then each request looks again. The list stores views of the names, so
    // their text must outlive this object.
    if (hitRanges_.empty())
        for (const std::string_view name : FighterHitRange::getALL())
            if (const auto range = getCheckHitRect(name)) hitRanges_.push_back({name, *range});
    for (auto& [name, range] : hitRanges_)
        if (name == id) return range;
    return {};
}
