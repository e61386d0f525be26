#pragma once
#include "platform/core/Geometry.h"
#include "platform/core/Ref.h"
#include "platform/display/Canvas.h"
#include <optional>
#include <string>
#include <vector>

class Clip;
class Container;

/// Anything on the display tree. Positions are in the parent's space, x to the right, y down, rotation in degrees clockwise.
class Node : public RefCounted {
public:
    std::string name;
    double x = 0, y = 0, scaleX = 1, scaleY = 1, rotation = 0;
    double sunk = 0;                        ///< shown so much lower: a timeline that moves the node leaves this alone
    double alpha = 1;                       ///< kept as set, also below 0 and above 1; cut when drawn
    bool smooth = true;                     ///< off: the pictures inside are scaled pixel by pixel, which costs less
    int depth = 0;                          ///< in a DepthSorted, however deep inside: -1 is behind all else, 1 before it
    bool visible = true;                    ///< a hidden node is not drawn, but its bounds count
    Blend blend = Blend::Normal;
    ColourTransform colour;
    /// The clips inside play by themselves only when code calls playClips on this node (a match that may be held).
    bool drivenByGame = false;
    std::optional<Rect> scrollRect;         ///< shows this part of the own space at the own (0, 0), cut to its size

    Container* parent() const { return parent_; }
    /// Leaves its parent; nothing without one.
    void removeFromParent();

    Matrix matrix() const { return Matrix::place(x, y + sunk, scaleX, scaleY, rotation); }
    /// From the own space to that of `space`; null means the outermost one.
    Matrix matrixTo(const Node* space) const;
    /// The smallest upright rectangle round the node and all that it holds, hidden or not, in the given space.
    Rect boundsIn(const Node* space) const;
    /// The same in its own space.
    virtual Rect bounds() const { return {}; }
    /// Size as its parent sees it; setting one sets the scale.
    double width() const;
    double height() const;
    void setWidth(double width);
    void setHeight(double height);

    /// Draws itself with its place, colours and cut applied to the parent's state.
    void paint(Canvas& canvas, const Canvas::State& parent) const;

    /// A picture of what the node shows now, in its place, that nothing changes any more; null for what has none.
    /// Whatever has a `depth` inside is left out.
    Ref<Node> still() const;

    /// Adds the clips inside that play by themselves, in display order.
    virtual void collectPlaying(std::vector<Ref<Clip>>&) const {}

protected:
    /// Draws what it holds, in its own space.
    virtual void draw(Canvas&, const Canvas::State&) const {}
    /// `still` without its place.
    virtual Ref<Node> copyLook() const { return nullptr; }

private:
    friend class Container;
    Container* parent_ = nullptr;
};
