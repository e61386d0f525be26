#pragma once
#include "platform/display/Node.h"
#include <vector>

/// Frames the fight: follows one target or the middle of two, zooms by their distance, and keeps inside the stage.
/// It moves and scales one node through that node's scroll rectangle.
class GameCamera {
public:
    GameCamera(Node* stage, Point screenSize, const Rect& stageBounds);

    int tweenSpd = 0;                       ///< each frame goes 1/tweenSpd of the way; 0 and 1 jump
    double offsetY = 0;                     ///< taken off the view's top
    bool autoZoom = false;
    double autoZoomMin = 1, autoZoomMax = 3;

    /// What the camera shows, in the stage's own units: as it is aimed, or as eased until now.
    const Rect& getScreenRect(bool withTween = false) const { return withTween ? rect_ : noTweenRect_; }
    double getZoom(bool withTween = false) const { return withTween ? stageScale_ : zoom_; }
    /// Throws for a zoom that is not above 0.
    void setZoom(double value);
    void setX(double v);
    void setY(double v);

    void focus(const std::vector<Node*>& targets);
    void render();
    /// One frame without easing.
    void updateNow();

private:
    Point middle(const Node& a, const Node& b);
    void renderZoom();
    void ease(double& value, double target) const;

    Node* stage_;
    const Point screenSize_;
    const Rect stageBounds_;
    Rect noTweenRect_, rect_;
    double zoom_ = 1, stageScale_ = 1;
    double minX_ = 0, minY_ = 0, maxX_ = 0, maxY_ = 0;      ///< of the view's left and top edge
    std::vector<Ref<Node>> focus_;
};
