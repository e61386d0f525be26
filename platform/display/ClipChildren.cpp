/*
 * Keeps a clip's children in line with its timeline. placeChildren goes through the symbol's
 * children and slots_ side by side and, for the current frame, creates, moves or removes the child
 * of each slot. A slot remembers the placement last given by the timeline, which is how moveChild
 * tells the timeline's values from those set by code. Slots point to nodes without owning them, so
 * childLeft must clear a slot when its node leaves the clip.
 */
#include "platform/display/Clip.h"
#include "platform/display/Picture.h"
#include "platform/display/TextField.h"
#include "platform/figure/FigureNode.h"
#include "platform/movie/Curve.h"

namespace {
/// Where the timeline wants a child on a frame.
Placement placeOn(const file::Child& child, int frame)
{
    // Needs at least one key, and keys in ascending order of frame: the search stops at the first
    // one that lies after the frame.
    const auto& keys = *child.keys();
    unsigned i = 0;
    while (i + 1 < keys.size() && keys[i + 1]->frame() <= frame) ++i;
    const file::Key& a = *keys[i];
    // Past this test the frame lies strictly between two keys, so the division below cannot be by
    // zero.
    if (a.curve() == file::Curve::Hold || i + 1 == keys.size() || frame <= a.frame())
        return {a.x(), a.y(), a.scale_x(), a.scale_y(), a.rotation(), a.alpha()};
    const file::Key& b = *keys[i + 1];
    // With keys on frames 10 and 20, frame 15 is 0.5 of the way; if the curve leaves that at 0.5,
    // an x from 100 to 200 gives 150. Rotation is mixed as a plain number: 350 to 10 turns back
    // through 180.
    const float k = float(along(a.curve(), double(frame - a.frame()) / (b.frame() - a.frame())));
    const auto mix = [k](float from, float to) { return from + (to - from) * k; };
    return {mix(a.x(), b.x()), mix(a.y(), b.y()), mix(a.scale_x(), b.scale_x()), mix(a.scale_y(), b.scale_y()),
        mix(a.rotation(), b.rotation()), mix(a.alpha(), b.alpha())};
}

void place(Node& node, const Placement& place)
{
    node.x = place.x, node.y = place.y;
    node.scaleX = place.scaleX, node.scaleY = place.scaleY;
    node.rotation = place.rotation, node.alpha = place.alpha;
}

TextFormat format(const file::TextStyle& style)
{
    return {style.font() ? style.font()->str() : "", style.size(), style.colour(), TextFormat::Align(style.align()),
        style.leading(), style.spacing(), style.rim_colour(), style.rim()};
}
}

// The first kind that fits wins, so the order of the tests counts: a child with both a symbol and
// a picture becomes a clip.
Ref<Node> Clip::make(const TimelineChild& child)
{
    Ref<Node> node;
    if (child.symbol) {
        const Ref<Clip> clip(new Clip(movie_, *child.symbol));
        // Only noted here: its first frame runs from runScripts, once the child is in place and
        // the parent's script has ended.
        unstarted.push_back(clip);
        node = clip;
    } else if (child.picture) {
        node = makeRef<Picture>(*child.picture);
    } else if (!child.film.empty()) {
        node = makeRef<Picture>();
    } else if (const file::TextStyle* style = child.data->text()) {
        const auto field = makeRef<TextField>(style->text() ? style->text()->str() : "", format(*style));
        field->fieldWidth = style->width();
        field->wrap = style->width() > 0;
        node = field;
    } else if (child.data->kind() == file::Kind::Figure) {
        node = makeFigure(*this, *child.data);
    } else {
        const auto container = makeRef<Container>();
        // The children of a group have no slots: they are placed once, as on their first frame,
        // and the timeline moves only the group.
        for (const TimelineChild& inner : child.children) {
            const Ref<Node> added = make(inner);
            place(*added, placeOn(*inner.data, inner.first));
            container->add(added);
        }
        node = container;
    }
    node->name = child.name;
    node->blend = child.blend;
    return node;
}

void Clip::placeChildren()
{
    for (size_t i = 0; i < slots_.size(); ++i) {
        Slot& slot = slots_[i];
        const TimelineChild& child = symbol_.children[i];
        if (frame_ < child.first || frame_ > child.last) {
            Node* const leaving = slot.state == Slot::Here ? slot.node : nullptr;
            // Cleared before remove, which calls childLeft: that would otherwise find the node and
            // mark the slot Taken. A Taken slot is cleared here too, so a new child is made when
            // its span is entered again.
            slot = {};
            if (leaving) remove(leaving);
        } else if (slot.state == Slot::Absent) {
            createChild(i);
        } else if (slot.state == Slot::Here) {
            moveChild(slot, child);
        }
    }
}

void Clip::createChild(size_t number)
{
    const TimelineChild& child = symbol_.children[number];
    int index = 0;                                          // above the nearest child of the timeline that lies below it
    // Skips slots that are not Here. If slot 0 is Here at index 0 and slot 1 is Taken, the child
    // of slot 2 goes to index 1; with none below, it goes to the bottom.
    for (size_t below = number; below-- > 0 && index == 0;)
        if (slots_[below].state == Slot::Here) index = indexOf(slots_[below].node) + 1;
    const Ref<Node> node = make(child);
    Slot& slot = slots_[number];
    slot = {Slot::Here, node, placeOn(*child.data, frame_)};
    place(*node, slot.placed);
    showFilm(*node, child);
    addAt(node, index);
}

void Clip::showFilm(Node& node, const TimelineChild& child) const
{
    if (child.film.empty()) return;
    // The film repeats: with 4 pictures from frame 10 on, frame 15 shows number 5 % 4 = 1, the
    // second. The cast relies on make, which gives a Picture to a child with a film unless it has
    // a symbol.
    static_cast<Picture&>(node).cutout = *child.film[size_t(frame_ - child.first) % child.film.size()];
}

void Clip::moveChild(Slot& slot, const TimelineChild& child)
{
    showFilm(*slot.node, child);
    const Placement next = placeOn(*child.data, frame_), &last = slot.placed;
    Node& node = *slot.node;
    // Each value is judged alone: if code changed x, the timeline still moves y.
    const auto follow = [](double& value, float last, float next) {
        if (value == last) value = next;
    };
    follow(node.x, last.x, next.x);
    follow(node.y, last.y, next.y);
    follow(node.scaleX, last.scaleX, next.scaleX);
    follow(node.scaleY, last.scaleY, next.scaleY);
    follow(node.rotation, last.rotation, next.rotation);
    follow(node.alpha, last.alpha, next.alpha);
    // Stored also for values that code holds. If the timeline goes from 100 to 110 while code has
    // set x to 130, x stays 130; it follows again once code sets it to the stored value.
    slot.placed = next;
}

// Taken stops placeChildren from making a second child within the same span.
void Clip::childLeft(Node* child)
{
    for (Slot& slot : slots_)
        if (slot.node == child) slot.state = Slot::Taken, slot.node = nullptr;
}
