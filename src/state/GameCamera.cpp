#include "state/GameCamera.h"
#include <cmath>
#include <stdexcept>

GameCamera::GameCamera(Node* stage, Point screenSize, const Rect& stageBounds)
    : stage_(stage), screenSize_(screenSize), stageBounds_(stageBounds), rect_{0, 0, screenSize.x, screenSize.y}
{
    setZoom(1);
}

void GameCamera::setZoom(double value)
{
    if (!(value > 0)) throw std::runtime_error("zoom 不能 <= 0 !");
    zoom_ = value;
    noTweenRect_.width = screenSize_.x / value;
    noTweenRect_.height = screenSize_.y / value;
    minX_ = stageBounds_.x * value;
    minY_ = stageBounds_.y * value;
    maxX_ = stageBounds_.width - noTweenRect_.width;
    maxY_ = stageBounds_.height - noTweenRect_.height;
}

void GameCamera::setX(double v)
{
    noTweenRect_.x = std::min(std::max(v, minX_), maxX_);
    ease(rect_.x, noTweenRect_.x);
}

void GameCamera::setY(double v)
{
    noTweenRect_.y = std::min(std::max(v, minY_), maxY_);
    ease(rect_.y, noTweenRect_.y);
}

void GameCamera::focus(const std::vector<Node*>& targets) { focus_.assign(targets.begin(), targets.end()); }

void GameCamera::render()
{
    if (focus_.empty()) return;
    const Node& first = *focus_.front();
    const Point point = focus_.size() > 1 ? middle(first, *focus_.back()) : Point{first.x, first.y};
    setX(point.x - noTweenRect_.width / 2);
    setY(point.y - noTweenRect_.height / 2 - offsetY);
    if (stageScale_ != zoom_) renderZoom();
    stage_->scrollRect = rect_;
    stage_->scaleX = stage_->scaleY = stageScale_;
}

Point GameCamera::middle(const Node& a, const Node& b)
{
    if (autoZoom) {
        const double fitX = screenSize_.x / std::abs(a.x - b.x) * 0.8, fitY = screenSize_.y / std::abs(a.y - b.y) * 0.8;
        setZoom(std::min(std::max(std::min(fitX, fitY), autoZoomMin), autoZoomMax));
    }
    return {(a.x + b.x) / 2, (a.y + b.y) / 2};
}

void GameCamera::renderZoom()
{
    ease(stageScale_, zoom_);
    rect_.width = std::floor(screenSize_.x / stageScale_ + 1);
    rect_.height = std::floor(screenSize_.y / stageScale_ + 1);
}

void GameCamera::updateNow()
{
    const int speed = std::exchange(tweenSpd, 0);
    render();
    tweenSpd = speed;
}

void GameCamera::ease(double& value, double target) const
{
    if (tweenSpd > 1) value += (target - value) / tweenSpd;
    else value = target;
}
