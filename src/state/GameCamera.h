#pragma once
#include "platform/display/Node.h"
#include <vector>

/// Frames the fight: follows one target or the middle of two, zooms by their distance, and keeps inside the stage.
/// It moves and scales one node through that node's scroll rectangle.
class GameCamera {
public:
    /// With fixBorder the view stays inside the bounds.
    GameCamera(Node* stage, Point screenSize, Point stageSize, bool fixBorder = false);

    int tweenSpd = 0;                       ///< each frame goes 1/tweenSpd of the way; 0 and 1 jump
    bool focusX = true, focusY = false;
    double offsetX = 0, offsetY = 0;        ///< taken off the view's left and top
    bool autoZoom = false;
    double autoZoomMin = 1, autoZoomMax = 3;
    Point stageSize;

    /// What the camera shows, in the stage's own units: as it is aimed at, or as eased until now.
    const Rect& getScreenRect(bool withTween = false) const { return withTween ? rect_ : noTweenRect_; }
    double getZoom(bool withTween = false) const { return withTween ? stageScale_ : zoom_; }
    void setZoom(double value);
    void setStageBounds(const Rect& bounds);
    void setX(double v);
    void setY(double v);

    void focus(const std::vector<Node*>& targets, bool notween = false);
    /// Looks at a fixed point.
    void move(double x, double y);
    void moveCenter();
    void render();
    /// One frame without easing.
    void updateNow();

private:
    void renderTwoTargets(const Node* a, const Node* b);
    void renderZoom();
    void ease(double& value, double target) const;

    Node* stage_;
    Point screenSize_;
    Rect stageBounds_, noTweenRect_, rect_;
    bool fixBorder_;
    double zoom_ = 1, stageScale_ = 1;
    double minX_ = 0, minY_ = 0, maxX_ = 0, maxY_ = 0;      ///< of the view's left and top edge
    double halfWidth_ = 0, halfHeight_ = 0;                 ///< of the view at the zoom aimed at
    std::vector<Ref<Node>> focus_;
    std::optional<Point> point_;
};
