/*
 * Keeps the ordered list of children and their links back to the parent, and passes drawing,
 * bounds, copying and the search for playing clips down the tree. The list owns the children;
 * parent_ is a bare pointer, so both must change together. A child that leaves a living container
 * goes through remove, which tells the container by childLeft.
 */
#include "platform/display/Clip.h"
#include <algorithm>

Container::~Container()
{
    // Children that are held elsewhere live on and must not point to a container that is gone.
    for (auto& child : children_) child->parent_ = nullptr;
}

void Container::add(Node* child) { addAt(child, child->parent_ == this ? count() - 1 : count()); }

void Container::addAt(Node* child, int index)
{
    // The list that the child leaves may hold its only reference.
    const Ref<Node> kept(child);
    if (child->parent_ == this) {
        // A mere change of order does not call childLeft, so a clip's timeline keeps the child.
        children_.erase(children_.begin() + indexOf(child));
    } else {
        child->removeFromParent();
        child->parent_ = this;
    }
    // The index counts after the erase: in A B C, moving A to 2 gives B C A. An index out of range
    // goes to the nearest end.
    children_.insert(children_.begin() + std::clamp(index, 0, count()), kept);
}

bool Container::remove(Node* child)
{
    const int index = indexOf(child);
    if (index < 0) return false;
    const Ref<Node> kept(child);
    children_.erase(children_.begin() + index);
    child->parent_ = nullptr;
    // Called last, when list and link already agree; kept holds the child until then.
    childLeft(child);
    return true;
}

void Container::removeAll()
{
    while (!children_.empty()) remove(children_.back());
}

void Container::swap(Node* first, Node* second)
{
    const int a = indexOf(first), b = indexOf(second);
    if (a >= 0 && b >= 0) std::swap(children_[a], children_[b]);
}

int Container::indexOf(const Node* child) const
{
    if (!child || child->parent_ != this) return -1;
    for (int i = 0; i < count(); ++i)
        if (children_[i] == child) return i;
    return -1;
}

Node* Container::child(std::string_view name) const
{
    for (auto& child : children_)
        if (child->name == name) return child;
    return nullptr;
}

Rect Container::bounds() const
{
    Rect all;
    for (auto& child : children_) all = all.united(child->matrix() * child->bounds());
    return all;
}

void Container::draw(Canvas& canvas, const Canvas::State& state) const
{
    for (auto& child : children_) {
        const bool meant = !state.depth || child->depth == *state.depth;
        // What has no depth itself may hold something that has
        if (meant || (!child->depth && dynamic_cast<const Container*>(child.get()))) child->paint(canvas, state);
    }
}

void DepthSorted::draw(Canvas& canvas, const Canvas::State& state) const
{
    Canvas::State part = state;
    // A child whose depth is not -1, 0 or 1 matches none of the three passes.
    for (const int depth : {-1, 0, 1}) part.depth = depth, Container::draw(canvas, part);
}

Ref<Node> Container::copyLook() const
{
    const auto copy = makeRef<Container>();
    // The copy is a plain Container even when this is a Clip, so it has no playhead. Hidden
    // children give null and are left out.
    for (auto& child : children_)
        if (const Ref<Node> look = child->depth ? nullptr : child->still()) copy->add(look);
    return copy;
}

void Container::collectPlaying(std::vector<Ref<Clip>>& clips) const
{
    // The parent makes this test, so a call made directly on a drivenByGame node does collect its
    // clips.
    for (auto& child : children_)
        if (!child->drivenByGame) child->collectPlaying(clips);
}

void stopAllClips(Node* node)
{
    // stop() runs no script, so the children cannot change during the walk.
    if (auto* clip = dynamic_cast<Clip*>(node)) clip->stop();
    if (auto* container = dynamic_cast<Container*>(node))
        for (int i = 0; i < container->count(); ++i) stopAllClips(container->at(i));
}
