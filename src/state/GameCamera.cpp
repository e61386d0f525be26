/*
 * Keeps an aimed view (noTweenRect_, zoom_) and a shown one (rect_, stageScale_) that eases toward
 * it. On each render the targets or the fixed point give a centre, setX and setY aim and ease the
 * edges, renderZoom eases the scale, and applyView writes the result to the stage node. keepInView
 * corrects the shown view alone, after the targets have moved. focus and move each replace what
 * the other had set.
 */
#include "state/GameCamera.h"
#include <algorithm>
#include <cmath>
#include <stdexcept>

GameCamera::GameCamera(Node* stage, Point screenSize, std::optional<Point> size, bool fixBorder)
    : stage_(stage), screenSize_(screenSize), fixBorder_(fixBorder), noTweenRect_{0, 0, screenSize.x, screenSize.y},
      rect_(noTweenRect_)
{
    // Comes first because setStageSizeFromDisplay adds the origin of these bounds.
    setStageBounds();
    if (size) stageSize = *size;
    else setStageSizeFromDisplay(*stage);
}

void GameCamera::setStageBounds(const std::optional<Rect>& rect) { stageBounds_ = rect ? *rect : stage_->bounds(); }

void GameCamera::setStageSizeFromDisplay(const Node& display)
{
    stageSize = {display.width() / display.scaleX + stageBounds_.x, display.height() / display.scaleY + stageBounds_.y};
}

void GameCamera::setZoom(double value)
{
    // Written this way round so that NaN is refused too.
    if (!(value > 0)) throw std::runtime_error("zoom 不能 <= 0 !");
    zoom_ = value;
    noTweenRect_.width = screenSize_.x / value;
    noTweenRect_.height = screenSize_.y / value;
}

void GameCamera::setX(double v)
{
    setEdge(noTweenRect_.x, rect_.x, v, stageBounds_.x * zoom_, stageBounds_.width - noTweenRect_.width);
}

void GameCamera::setY(double v)
{
    setEdge(noTweenRect_.y, rect_.y, v, stageBounds_.y * zoom_, stageBounds_.height - noTweenRect_.height);
}

void GameCamera::setEdge(double& aimed, double& shown, double v, double min, double max) const
{
    aimed = fixBorder_ ? std::min(std::max(v, min), max) : v;
    ease(shown, aimed);
}

void GameCamera::focus(const PoolVector<Node*>& targets, bool notween)
{
    focus_.assign(targets.begin(), targets.end());
    point_.reset();
    // keepInView holds back until both targets have been in view once after this.
    bothSeen_ = false;
    if (notween) updateNow();
}

void GameCamera::move(double x, double y)
{
    focus_.clear();
    point_ = {x, y};
}

void GameCamera::render()
{
    if (focus_.empty() && !point_) return;
    // Of more than two targets only the first and the last count. middle may change the zoom, so
    // it must run before the sizes below are halved.
    const Point at = point_ ? *point_
        : focus_.size() > 1 ? middle(*focus_.front(), *focus_.back())
                            : Point{focus_[0]->x, focus_[0]->y};
    if (focusX) setX(at.x - noTweenRect_.width / 2 - offsetX);
    if (focusY) setY(at.y - noTweenRect_.height / 2 - offsetY);
    if (stageScale_ != zoom_) renderZoom();
    applyView();
}

void GameCamera::applyView()
{
    // spare is in screen pixels and becomes stage units here: 20 pixels at scale 2 widen the view
    // by 10 units on each side, and the node moves back by 20 pixels to match.
    const double beyond = spare / stageScale_;
    stage_->scrollRect = Rect{rect_.x - beyond, rect_.y - beyond, rect_.width + 2 * beyond, rect_.height + 2 * beyond};
    stage_->x = stage_->y = -spare;
    stage_->scaleX = stage_->scaleY = stageScale_;
}

Point GameCamera::middle(const Node& a, const Node& b)
{
    constexpr double BARS = 75;                         // pixels at the top of the screen for health and gauges
    constexpr double BODY = 75, BELOW = 20;             // the upper one's with some air above, and the ground under the feet
    constexpr double DEEP = 150;                        // so far below both the ground is shown; higher up they would be small
    const double ground = std::min(stageSize.y - offsetY, std::max(a.y, b.y) + DEEP);
    if (autoZoom) {
        // Targets 400 apart on a screen 800 wide give 800 / 400 * 0.8 = 1.6, so they span 80
        // percent of it. Equal x gives infinity, and the other limits decide.
        const double fitX = focusX ? screenSize_.x / std::abs(a.x - b.x) * 0.8 : zoom_;
        const double fitY = focusY ? (screenSize_.y - BARS) / (BODY + ground - std::min(a.y, b.y) + BELOW) : zoom_;
        setZoom(std::min(std::max(std::min(fitX, fitY), autoZoomMin), autoZoomMax));
    }
    // The centre that puts the view's bottom edge at ground + BELOW. It needs the height that
    // setZoom has just set, and adds offsetY because render takes it off again.
    const double low = ground + BELOW - noTweenRect_.height / 2 + offsetY;
    return {(a.x + b.x) / 2, std::max((a.y + b.y) / 2, low)};
}

void GameCamera::renderZoom()
{
    double size = 1 / stageScale_;                      // not the scale itself: an edge would swing out and back
    ease(size, 1 / zoom_);
    // From scale 1 toward 2 with tweenSpd 2, size goes from 1 to 0.75 and the scale to 1.33.
    stageScale_ = 1 / size;
    sizeView();
}

void GameCamera::sizeView()
{
    // Goes past the exact size to the next whole unit, so the view covers the screen: 800 / 1.5
    // gives 534.
    rect_.width = std::floor(screenSize_.x / stageScale_ + 1);
    rect_.height = std::floor(screenSize_.y / stageScale_ + 1);
}

bool GameCamera::keepInView()
{
    if (!autoZoom || focus_.size() < 2) return false;
    const auto [from, to] = std::minmax(focus_.front()->x, focus_.back()->x);
    const double left = from - MARGIN, right = to + MARGIN;
    const double width = screenSize_.x / stageScale_;
    const bool seen = left >= rect_.x && right <= rect_.x + width;
    bothSeen_ = bothSeen_ || seen;
    // Leaves the view alone when even the widest zoom could not hold both.
    if (seen || !bothSeen_ || right - left > screenSize_.x / autoZoomMin) return false;
    const double wide = std::max(width, right - left);
    rect_.y -= (wide - width) * screenSize_.y / screenSize_.x;                 // the ground stays where it is
    stageScale_ = screenSize_.x / wide;
    sizeView();
    // Shifts no farther than needed: the left edge may not lie right of left, nor the right edge
    // left of right.
    rect_.x = std::max(std::min(rect_.x, left), right - wide);
    if (fixBorder_) rect_.x = std::max(std::min(rect_.x, stageBounds_.width - wide), stageBounds_.x);
    applyView();
    return true;
}

void GameCamera::updateNow()
{
    // Speed 0 makes ease jump for this one render.
    const int speed = std::exchange(tweenSpd, 0);
    render();
    tweenSpd = speed;
}

void GameCamera::ease(double& value, double target) const
{
    // Takes a share of what remains, so steps shrink: from 0 to 100 at speed 4 it reaches 25, then
    // 43.75.
    if (tweenSpd > 1) value += (target - value) / tweenSpd;
    else value = target;
}
