/*
 * Makes the outlines and cairo scopes that drawings are built from. The outline functions return
 * new knots and leave their input as it is, so they can be nested; `strip` and `tube` both rest on
 * `ribbon`. `Local`, `Front` and `Veil` change the context when they are made and put it back when
 * they go, so they have to end in reverse order, as they do in a block.
 */
#include "studio/drawings/Sketch.h"

namespace drawings {

double spring(double share)
{
    const double rest = 1 - unit(share);
    // 0 at the start, about 1.12 at a share of .56, and 1 at the end.
    return 1 + rest * rest * (1.9 - 2.9 * rest);
}

double tremble(double since, double speed, double calm)
{
    return since < 0 ? 0 : std::sin(since * speed) * std::exp(-since * calm);
}

Knot polar(double radius, double angle, bool sharp) { return {std::cos(angle) * radius, std::sin(angle) * radius, sharp}; }

Knot between(const Knot& from, const Knot& to, double share)
{
    return {std::lerp(from.x, to.x, share), std::lerp(from.y, to.y, share), from.sharp};
}

Outline oval(double x, double y, double wide, double high, double turn)
{
    Outline points;
    for (int i = 0; i < 12; ++i) points.push_back({x + wide * std::cos(i * pi / 6), y + high * std::sin(i * pi / 6)});
    return turned(points, {x, y}, turn);
}

Outline slab(double left, double top, double right, double bottom)
{
    return {{left, top, true}, {right, top, true}, {right, bottom, true}, {left, bottom, true}};
}

Outline block(double left, double top, double right, double bottom, double corner)
{
    return {{left + corner, top}, {right - corner, top}, {right, top + corner}, {right, bottom - corner},
        {right - corner, bottom}, {left + corner, bottom}, {left, bottom - corner}, {left, top + corner}};
}

Outline star(double x, double y, double radius, int points, double inner, double turn)
{
    Outline outline;
    for (int i = 0; i < 2 * points; ++i) {
        // Even knots are the tips and odd ones the dents; -pi / 2 points the first tip up, as y
        // runs down.
        const Knot corner = polar(i % 2 ? radius * inner : radius, turn + i * pi / points - pi / 2);
        outline.push_back({x + corner.x, y + corner.y, true});
    }
    return outline;
}

Outline ribbon(const Outline& way, const std::function<double(double)>& width)
{
    // The way needs two knots at least, since the share along it is i / last.
    const int last = int(way.size()) - 1;
    Outline there, back;
    for (int i = 0; i <= last; ++i) {
        const Knot &at = way[i], &a = way[std::max(0, i - 1)], &b = way[std::min(last, i + 1)];
        // The neighbours of a knot give its direction, and x and y are square to that. On (0, 0),
        // (1, 0), (2, 0) with a width of .2, `half` is .05, and the middle knot yields (1, -.1)
        // and (1, .1).
        const double half = width(double(i) / last) / 2 / std::max(1e-9, std::hypot(b.x - a.x, b.y - a.y));
        const double x = (b.y - a.y) * half, y = (a.x - b.x) * half;
        const bool sharp = at.sharp || i == 0 || i == last;
        there.push_back({at.x + x, at.y + y, sharp});
        back.push_back({at.x - x, at.y - y, sharp});
    }
    there.insert(there.end(), back.rbegin(), back.rend());
    return there;
}

Outline strip(const Outline& way, double from, double to)
{
    return ribbon(way, [=](double along) { return std::lerp(from, to, along); });
}

Outline tube(const Outline& way, double from, double to)
{
    Outline points = strip(way, from, to);
    for (Knot& point : points) point.sharp = false;
    return points;
}

Outline mirrored(Outline half)
{
    const int last = int(half.size()) - 1;
    // Knots on the axis at either end aren't doubled: (0, -1), (1, 0), (0, 1) gains only (-1, 0).
    for (int i = half[last].x == 0 ? last - 1 : last; i >= (half[0].x == 0 ? 1 : 0); --i)
        half.push_back({-half[i].x, half[i].y, half[i].sharp});
    return half;
}

Outline scaled(Outline points, double size)
{
    for (Knot& point : points) point.x *= size, point.y *= size;
    return points;
}

Outline grown(Outline points, double factor)
{
    double x = 0, y = 0;
    for (const Knot& point : points) x += point.x / points.size(), y += point.y / points.size();
    for (Knot& point : points) point.x = x + (point.x - x) * factor, point.y = y + (point.y - y) * factor;
    return points;
}

Outline turned(Outline points, const Knot& hinge, double angle)
{
    for (Knot& point : points) {
        const double x = point.x - hinge.x, y = point.y - hinge.y;
        point.x = hinge.x + x * std::cos(angle) - y * std::sin(angle);
        point.y = hinge.y + x * std::sin(angle) + y * std::cos(angle);
    }
    return points;
}

void rod(Pen& pen, const Outline& points, double width, Colour colour, double edge)
{
    // The edge goes first and is wider on both sides, so that the colour leaves it visible.
    pen.line(points, width + 2 * edge);
    pen.line(points, width, colour);
}

void glint(Pen& pen, double x, double y, double radius)
{
    if (radius > .02) pen.flat(star(x, y, radius, 4, .24), white);
}

Local::Local(cairo_t* c, const Where& where) : c_(c)
{
    const auto solid = [](double scale) { return std::abs(scale) < 1e-3 ? 1e-3 : scale; }; // cairo cannot draw at size 0
    const double size = std::max(0.0, where.size);
    cairo_save(c);
    cairo_translate(c, where.x, where.y);
    cairo_rotate(c, where.turn);
    // Scaling comes after the turn, so a squash of .2 makes it 1.2 wide and .8 high along its own
    // axes.
    cairo_scale(c, solid(size * where.wide * (1 + where.squash)), solid(size * where.high * (1 - where.squash)));
}

Front::Front(cairo_t* c) : c_(c)
{
    double left, top, right, bottom;
    cairo_clip_extents(c, &left, &top, &right, &bottom);
    // cairo gives four zeros as the extents of an empty clip.
    const bool isFrontPicture = left == right; // there all else is clipped away, and in the other one this
    cairo_save(c);
    // Clipping to an empty path leaves nothing to draw on, so an older path must not linger here.
    cairo_new_path(c);
    isFrontPicture ? cairo_reset_clip(c) : cairo_clip(c);
}

Veil::Veil(cairo_t* c, double alpha) : c_(c), mask_(cairo_pattern_create_rgba(0, 0, 0, unit(alpha))) { cairo_push_group(c); }

Veil::Veil(cairo_t* c, double from, double to) : c_(c), mask_(cairo_pattern_create_linear(0, from, 0, to))
{
    // Beyond its stops a linear gradient keeps their colours, so the mask stays empty above `from`
    // and full below `to`.
    cairo_pattern_add_color_stop_rgba(mask_, 0, 0, 0, 0, 0);
    cairo_pattern_add_color_stop_rgba(mask_, 1, 0, 0, 0, 1);
    cairo_push_group(c);
}

Veil::~Veil()
{
    // This also brings back the state from before the group, so the heights of the gradient count
    // in the measure that the veil was made in.
    cairo_pop_group_to_source(c_);
    cairo_mask(c_, mask_);
    cairo_pattern_destroy(mask_);
}
}
