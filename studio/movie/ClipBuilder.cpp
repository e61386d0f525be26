/*
 * Records what a timeline holds, call by call, without checking names or frames. Each adder
 * appends a child and returns a reference to it, so the calls chained after it shape that child
 * rather than the clip. Key frames are kept in the order of the calls, so they have to be added
 * from early to late. Names of pictures, clips and figures stay plain text here; MovieBuilder
 * looks them up when it writes the file, so a target may be defined after its use.
 */
#include "studio/movie/MovieBuilder.h"

ChildBuilder& ChildBuilder::called(std::string childName)
{
    name = std::move(childName);
    return *this;
}

ChildBuilder& ChildBuilder::at(double x, double y) { return at(Place{.x = x, .y = y}); }

ChildBuilder& ChildBuilder::at(const Place& place)
{
    // The first key sits on `first`. Calling this again, even after key(), only moves that
    // starting place: its frame and curve stay, and later keys are untouched.
    if (keys.empty()) keys.push_back({first, file::Curve::Hold, place});
    else keys[0].place = place;
    return *this;
}

ChildBuilder& ChildBuilder::key(int frame, const Place& place, file::Curve curve)
{
    // A child that was not placed yet starts from the default place on its first frame, so there
    // is a key to glide from.
    if (keys.empty()) at({});
    keys.back().curve = curve;                      // a key's curve leads from it to the next one
    // The new key holds until another follows. For a child from frame 1, at(0, 0).key(20, p, Out)
    // gives frame 1 with Out and frame 20 with Hold.
    keys.push_back({frame, file::Curve::Hold, place});
    return *this;
}

ChildBuilder& ChildBuilder::swing(int step, std::initializer_list<double> angles)
{
    for (double angle : angles) {
        // A copy of the newest key, so position, scale and alpha carry over and only the angle
        // changes. At least one key must exist before. Each round builds on the key just added:
        // from frame 10 with step 5, three angles land on 15, 20 and 25.
        auto [frame, curve, place] = keys.back();
        place.rotation = angle;
        key(frame + step, place, file::Curve::InOut);
    }
    return *this;
}

ChildBuilder& ChildBuilder::blend(std::string blendMode)
{
    blendName = std::move(blendMode);
    return *this;
}

static ChildBuilder& add(std::deque<ChildBuilder>& children, ChildBuilder child)
{
    // Appending to a deque leaves references to its elements valid, so a caller may keep one child
    // while adding its siblings.
    children.push_back(std::move(child));
    return children.back();
}

ChildBuilder& ChildBuilder::picture(std::string picture)
{
    return add(children, {.target = std::move(picture), .kind = file::Kind::Picture});
}

ChildBuilder& ChildBuilder::clip(std::string symbol, std::string childName)
{
    // The kind stays at its default, Clip. Children of a container get no frame range here, so
    // theirs is 1 to 0, which means up to the clip's end.
    return add(children, {.name = std::move(childName), .target = std::move(symbol)});
}

ChildBuilder& ChildBuilder::container(std::string childName)
{
    return add(children, {.name = std::move(childName), .kind = file::Kind::Container});
}

ClipBuilder& ClipBuilder::label(std::string label, int frame)
{
    labels.emplace_back(std::move(label), frame);
    return *this;
}

static ClipBuilder::Action& actionOn(ClipBuilder& clip, int frame)
{
    // One entry serves a frame: stop(75) and complete(75) set two flags on the same action. A
    // second go() on a frame replaces the label of the first.
    for (auto& action : clip.actions)
        if (action.frame == frame) return action;
    clip.actions.push_back({frame});
    return clip.actions.back();
}

ClipBuilder& ClipBuilder::stop(int frame)
{
    actionOn(*this, frame).stop = true;
    return *this;
}

ClipBuilder& ClipBuilder::complete(int frame)
{
    actionOn(*this, frame).complete = true;
    return *this;
}

ClipBuilder& ClipBuilder::go(int frame, std::string label)
{
    actionOn(*this, frame).go = std::move(label);
    return *this;
}

ClipBuilder& ClipBuilder::script(std::string scriptClass)
{
    scriptName = std::move(scriptClass);
    return *this;
}

ClipBuilder& ClipBuilder::area(std::string areaName, const Rect& rect, int first, int last)
{
    // Here a last frame of 0 is resolved at once, so `frames` must be final by now: in a clip of
    // 75 frames, an area from 51 without an end covers 51 to 75. Children keep their 0 until they
    // are written.
    areas.push_back({std::move(areaName), first, last ? last : frames, rect});
    return *this;
}

ChildBuilder& ClipBuilder::picture(std::string picture, int first, int last)
{
    return add(children, {.target = std::move(picture), .kind = file::Kind::Picture, .first = first, .last = last});
}

ChildBuilder& ClipBuilder::film(std::vector<std::string> pictures, int first, int last)
{
    // A film has no single target; its picture names are looked up one by one on writing.
    return add(children, {.kind = file::Kind::Film, .first = first, .last = last, .film = std::move(pictures)});
}

ChildBuilder& ClipBuilder::clip(std::string symbol, std::string childName, int first, int last)
{
    return add(children, {.name = std::move(childName), .target = std::move(symbol), .first = first, .last = last});
}

ChildBuilder& ClipBuilder::container(std::string childName, int first, int last)
{
    return add(children, {.name = std::move(childName), .kind = file::Kind::Container, .first = first, .last = last});
}

ChildBuilder& ClipBuilder::figure(std::string figure, int first, int last)
{
    return add(children, {.target = std::move(figure), .kind = file::Kind::Figure, .first = first, .last = last});
}

ChildBuilder& ClipBuilder::text(std::string childName, TextLook look, int first, int last)
{
    return add(children,
        {.name = std::move(childName), .kind = file::Kind::Text, .first = first, .last = last, .text = std::move(look)});
}
