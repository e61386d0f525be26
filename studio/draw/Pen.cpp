/*
 * Works out colours, turns knots into smooth cairo paths and paints them with an outline and
 * two-tone shading. Pen::shape is the core: flat() and locks() go through it, and it builds its
 * paths with path(). Colours pass through source(), which applies the tint, and line widths
 * through stroke(), which applies `fine`. clip() and end() are a save and restore of the cairo
 * state, so they must be paired.
 */
#include "studio/draw/Pen.h"
#include <algorithm>
#include <charconv>
#include <cmath>
#include <numbers>
#include <stdexcept>
#include <string>

Colour rgb(std::string_view hex)
{
    unsigned value = 0;
    const auto end = hex.data() + hex.size();
    // The length is tested first, so hex[0] is not read from an empty string. from_chars stops at
    // the first character that is no hex digit, so its end shows whether all six were.
    if (hex.size() != 7 || hex[0] != '#' || std::from_chars(hex.data() + 1, end, value, 16).ptr != end)
        throw std::runtime_error("\"" + std::string(hex) + "\" is no colour: write #rrggbb");
    return {(value >> 16) / 255.0, (value >> 8 & 255) / 255.0, (value & 255) / 255.0};
}

Colour tone(Colour colour, double amount)
{
    // Blue loses least, which makes shadows cool: -.5 multiplies red by .67, green by .635 and
    // blue by .75.
    if (amount < 0) return colour * Colour{1 + amount * .66, 1 + amount * .73, 1 + amount * .5};
    // The step grows with the value itself: at amount .5 a red of .4 becomes .61, a blue of .4
    // just .568. The cap keeps bright colours within 1.
    const auto lit = [&](double value, double warmth) { return std::min(1.0, value + amount * warmth * (value * .75 + .12)); };
    return {lit(colour.red, 1), lit(colour.green, .95), lit(colour.blue, .8)};
}

Colour blend(Colour from, Colour to, double share)
{
    return {std::lerp(from.red, to.red, share), std::lerp(from.green, to.green, share), std::lerp(from.blue, to.blue, share)};
}

// Draws one Bézier curve per pair of neighbouring knots, its handles about a third of their
// distance long. Needs at least one point.
void path(cairo_t* c, const Outline& points, bool closed)
{
    const int count = int(points.size());
    // Adding the count lets -1 wrap to the last knot, and the count itself wraps to the first.
    const auto at = [&](int i) -> const Knot& { return points[(i + count) % count]; };
    struct Vector {
        double x, y;
    };
    // the direction of the curve in a point: along its neighbours, or straight at a corner
    const auto tangent = [&](int i, double dx, double dy, double length) -> Vector {
        // The caller multiplies by `length` again, so the handle ends up 30% along the straight
        // line. Between two sharp knots this gives a straight edge.
        if (at(i).sharp || (!closed && (i == 0 || i == count - 1))) return {dx * .3 / length, dy * .3 / length};
        const Knot &a = at(i - 1), &b = at(i + 1);
        const double distance = std::hypot(b.x - a.x, b.y - a.y);
        return distance == 0 ? Vector{0, 0} : Vector{(b.x - a.x) / distance, (b.y - a.y) / distance};
    };
    cairo_new_path(c);
    cairo_move_to(c, points[0].x, points[0].y);
    for (int i = 0; i < (closed ? count : count - 1); ++i) {
        const Knot &p = at(i), &q = at(i + 1);
        const double dx = q.x - p.x, dy = q.y - p.y;
        double length = std::hypot(dx, dy) * .36;
        // Two knots in one place would otherwise divide by zero in tangent().
        if (length == 0) length = 1;
        const Vector s = tangent(i, dx, dy, length), t = tangent(i + 1, dx, dy, length);
        cairo_curve_to(c, p.x + s.x * length, p.y + s.y * length, q.x - t.x * length, q.y - t.y * length, q.x, q.y);
    }
    if (closed) cairo_close_path(c);
}

Outline lock(double x0, double y0, double x1, double y1, double width, double bend)
{
    const double dx = x1 - x0, dy = y1 - y0, length = std::max(std::hypot(dx, dy), 1e-9);
    const double nx = -dy / length, ny = dx / length, half = width / 2;
    const auto at = [&](double t, double side) -> Knot {
        // 4t(1 - t) is 0 at both ends and 1 in the middle, so root and tip stay put: a bend of .1
        // on a strand 50 long pushes its middle out by 5.
        const double off = bend * length * 4 * t * (1 - t) + side;
        return {x0 + dx * t + nx * off, y0 + dy * t + ny * off};
    };
    return {at(0, half * .55), at(.34, half), at(.74, half * .56), {x1, y1, true},
            at(.74, -half * .56), at(.34, -half), at(0, -half * .55)};
}

void Pen::source(Colour colour)
{
    const Colour tinted = colour * tint;
    cairo_set_source_rgb(c, tinted.red, tinted.green, tinted.blue);
}

void Pen::stroke(double width, Colour colour, bool keep)
{
    source(colour);
    cairo_set_line_width(c, width * fine);
    cairo_set_line_join(c, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_cap(c, CAIRO_LINE_CAP_ROUND);
    keep ? cairo_stroke_preserve(c) : cairo_stroke(c);
}

void Pen::shape(const Outline& points, Colour colour, double line, const Shading& shading)
{
    path(c, points);
    if (silhouette) {
        source(ink);
        // The line is centred on the edge and the fill covers its inner half, so double width
        // leaves `line` visible outside.
        if (line > 0) stroke(line * 2, ink, true);
        cairo_fill(c);
        return;
    }
    if (line > 0) {
        cairo_save(c);
        // Clipping to below the cut hides the outline above it. cairo_clip uses up the path, as
        // does the stroke, hence the rebuilding after each.
        if (shading.cut) {
            cairo_new_path(c);
            cairo_rectangle(c, -500, *shading.cut, 1000, 999);
            cairo_clip(c);
            path(c, points);
        }
        stroke(line * 2, ink);
        cairo_restore(c);
        path(c, points);
    }
    source(colour);
    cairo_fill(c);
    if (shading.x == 0 && shading.y == 0) return;

    // each edge is the part of the shape that its shifted copy leaves bare
    clip(points);
    // With even-odd filling, the shifted copy becomes a hole in the big rectangle, and the clip
    // keeps the rest inside the shape. By default the copy moves by (5, -3) and leaves a shadow at
    // the lower left; the lit one moves by (-1.5, .9) and leaves a thin strip at the upper right.
    cairo_set_fill_rule(c, CAIRO_FILL_RULE_EVEN_ODD);
    const auto edge = [&](double shift, double amount) {
        if (amount == 0) return;
        cairo_save(c);
        cairo_translate(c, shading.x * shift, shading.y * shift);
        path(c, points);
        // Undoes the shift but keeps the path, which cairo has already stored in device
        // coordinates.
        cairo_restore(c);
        cairo_rectangle(c, -999, -999, 1998, 1998);
        source(tone(colour, amount));
        cairo_fill(c);
    };
    edge(1, shading.dark);
    edge(-.3, shading.lit);
    end();
}

void Pen::line(const Outline& points, double width, Colour colour)
{
    if (silhouette) return;
    path(c, points, false);
    stroke(width, colour);
}

void Pen::dot(double x, double y, double radius, Colour colour, double stretch)
{
    if (silhouette) return;
    cairo_save(c);
    cairo_translate(c, x, y);
    cairo_scale(c, stretch, 1);
    cairo_new_path(c);
    cairo_arc(c, 0, 0, radius, 0, 2 * std::numbers::pi);
    cairo_restore(c);
    source(colour);
    cairo_fill(c);
}

void Pen::locks(const std::vector<Outline>& strands, Colour colour, double line, const Outline* cap)
{
    const Shading soft{4, -4, -.42, .45};
    if (line > 0) {
        // All outlines go down in ink before any colour, so later fills cover them where strands
        // overlap and the full line remains around the whole bunch.
        Pen under(c, true, tint, fine);
        if (cap) under.shape(*cap, colour, line);
        for (const Outline& strand : strands) under.shape(strand, colour, line);
    }
    if (silhouette) return;
    if (cap) shape(*cap, colour, 0, soft);
    for (const Outline& strand : strands) shape(strand, colour, .9, soft);
}

void Pen::clip(const Outline& points)
{
    cairo_save(c);
    path(c, points);
    cairo_clip(c);
}
