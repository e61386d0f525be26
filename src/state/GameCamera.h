#pragma once
#include "platform/display/Node.h"
#include <optional>
#include <vector>

/// Frames the fight: follows one target or the middle of two, zooms by their distance, and eases what it shows.
/// It moves and scales one node through that node's scroll rectangle.
class GameCamera {
public:
    static constexpr double MARGIN = 28;    ///< between a fighter and the edge of the view: all of his body is seen

    /// Without a size, the stage is measured. With fixBorder the view never leaves the stage's bounds.
    GameCamera(Node* stage, Point screenSize, std::optional<Point> stageSize = {}, bool fixBorder = false);

    int tweenSpd = 0;                       ///< each frame goes 1/tweenSpd of the way; 0 and 1 jump
    Point stageSize;
    bool focusX = true, focusY = false;     ///< the axes along which it follows
    double offsetX = 0, offsetY = 0;        ///< taken off the view's left and top edge; offsetY also lies below the ground
    double spare = 0;                       ///< pixels that it shows beyond each edge of the screen, for a stage that shakes
    bool autoZoom = false;
    double autoZoomMin = 1, autoZoomMax = 3;

    /// What the camera shows, in the stage's own units: as it is aimed, or as eased until now.
    const Rect& getScreenRect(bool withTween = false) const { return withTween ? rect_ : noTweenRect_; }
    double getZoom(bool withTween = false) const { return withTween ? stageScale_ : zoom_; }
    /// Throws for a zoom that is not above 0.
    void setZoom(double value);
    void setX(double v);
    void setY(double v);
    /// What may be shown; without a rectangle, what the stage holds now.
    void setStageBounds(const std::optional<Rect>& rect = {});
    void setStageSizeFromDisplay(const Node& display);

    /// One target or more. With notween the view is there at once.
    void focus(const PoolVector<Node*>& targets, bool notween = false);
    /// To a fixed point, or to the middle of the stage.
    void move(double x, double y);
    void moveCenter() { move(stageSize.x / 2, stageSize.y / 2); }
    void render();
    /// Whoever dashes or flies off faster than the view is eased takes it with him. Due when all have moved;
    /// true when the view has changed.
    bool keepInView();
    /// One frame without easing.
    void updateNow();

private:
    Point middle(const Node& a, const Node& b);
    void renderZoom();
    void sizeView();
    void applyView();
    void setEdge(double& aimed, double& shown, double v, double min, double max) const;
    void ease(double& value, double target) const;

    Node* stage_;
    const Point screenSize_;
    const bool fixBorder_;
    Rect stageBounds_, noTweenRect_, rect_;
    double zoom_ = 1, stageScale_ = 1;
    std::vector<Ref<Node>> focus_;
    std::optional<Point> point_;            ///< the fixed point
    bool bothSeen_ = false;                 ///< since the last `focus`
};
