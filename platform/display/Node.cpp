/*
 * Works out where a node stands in other spaces and what state it draws with. Matrices are joined
 * from the node outwards along the parents. paint merges the node's settings into the parent's
 * state and hands the result to draw; still copies the same settings onto what copyLook returns.
 */
#include "platform/display/Container.h"
#include <algorithm>

void Node::removeFromParent()
{
    if (parent_) parent_->remove(this);
}

static Matrix toOutermost(const Node* node)
{
    Matrix matrix;
    for (; node; node = node->parent()) matrix = node->matrix() * matrix;
    return matrix;
}

Matrix Node::matrixTo(const Node* space) const
{
    Matrix matrix;
    for (const Node* node = this; node; node = node->parent()) {
        // Tested before the multiplication, so the matrix of space itself is left out; a node in
        // its own space gets the identity.
        if (node == space) return matrix;
        matrix = node->matrix() * matrix;
    }
    // Space is no ancestor: the way goes out to the outermost space and back in.
    return space ? toOutermost(space).inverse() * matrix : matrix;
}

Rect Node::boundsIn(const Node* space) const { return matrixTo(space) * bounds(); }

double Node::width() const { return (matrix() * bounds()).width; }
double Node::height() const { return (matrix() * bounds()).height; }

void Node::setWidth(double width)
{
    // An own width of 50 set to 100 gives scale 2; rotation is not considered. Without a width the
    // scale stays.
    if (const double own = bounds().width; own > 0) scaleX = width / own;
}

void Node::setHeight(double height)
{
    if (const double own = bounds().height; own > 0) scaleY = height / own;
}

Ref<Node> Node::still() const
{
    const Ref<Node> copy = visible ? copyLook() : nullptr;
    if (!copy) return nullptr;
    // sunk goes into y, since the copy's own sunk stays 0.
    copy->x = x, copy->y = y + sunk, copy->scaleX = scaleX, copy->scaleY = scaleY, copy->rotation = rotation;
    copy->alpha = alpha, copy->smooth = smooth, copy->blend = blend, copy->colour = colour, copy->scrollRect = scrollRect;
    return copy;
}

void Node::paint(Canvas& canvas, const Canvas::State& parent) const
{
    // Cut at each level: 1.5 counts as 1, and 0.5 inside 0.5 shows 0.25.
    const float shown = parent.alpha * float(std::clamp(alpha, 0.0, 1.0));
    if (!visible || shown <= 0) return;
    Canvas::State state = parent;
    state.alpha = shown;
    state.matrix = parent.matrix * matrix();
    state.smooth = parent.smooth && smooth;
    if (colour != ColourTransform()) state.colour = parent.colour * colour;
    // Replaces the parent's blend; Normal means that the parent's goes on.
    if (blend != Blend::Normal) state.blend = blend;
    if (depth) state.depth.reset();                         // all of it shows
    if (scrollRect) {
        // The cut uses the matrix before the shift below, so the window stays at the own (0, 0)
        // while the content moves: with an x of 40, what lies at 40 shows at 0.
        state.clip = state.clip.intersection(state.matrix * Rect{0, 0, scrollRect->width, scrollRect->height});
        if (state.clip.empty()) return;
        state.matrix = state.matrix * Matrix{1, 0, 0, 1, -scrollRect->x, -scrollRect->y};
    }
    draw(canvas, state);
}
