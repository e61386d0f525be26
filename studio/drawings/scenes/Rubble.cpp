/*
 * Cuts a drawing into shards that fly apart, and draws the clip, shadow and broken blocks that go
 * with the ground. `breaking` sets up the units for `shatter`, which strews sites over the area,
 * takes the cell round each from `shard`, and runs `draw` once per shard with that cell as the
 * clip. So `draw` must give the same picture each time.
 */
#include "studio/drawings/scenes/Rubble.h"

namespace drawings {

Ground::Ground(cairo_t* c, double size) : c_(c)
{
    cairo_save(c);
    clipGround(c, 0, size);
}

void clipGround(cairo_t* c, double y, double size)
{
    // The bottom edge is -20 * size + 20 * size + y = y, so `y` itself is not scaled. The clip
    // lasts until the caller restores an earlier save.
    cairo_rectangle(c, -20 * size, -20 * size, 40 * size, 20 * size + y);
    cairo_clip(c);
}

/// The part of the plane that is nearer to one site than to all others.
static Outline shard(const std::vector<Point>& sites, const Point& own)
{
    Outline cell{{-9, -9, true}, {9, -9, true}, {9, 9, true}, {-9, 9, true}};
    for (const Point& other : sites) {
        if (other == own) continue;
        const Point way{other.x - own.x, other.y - own.y}, middle{(own.x + other.x) / 2, (own.y + other.y) / 2};
        // Above 0 nearer to `other`, 0 on the line halfway. Each pass trims the cell to the side
        // of `own`; an edge with from = -1 and to = 3 gets its new corner at share = .25.
        const auto beyond = [&](const Knot& p) { return (p.x - middle.x) * way.x + (p.y - middle.y) * way.y; };
        Outline kept;
        for (std::size_t i = 0; i < cell.size(); ++i) {
            const Knot &p = cell[i], &q = cell[(i + 1) % cell.size()];
            const double from = beyond(p), to = beyond(q);
            if (from <= 0) kept.push_back(p);
            if ((from < 0 && to > 0) || (from > 0 && to < 0)) {
                const double share = from / (from - to);
                kept.push_back({std::lerp(p.x, q.x, share), std::lerp(p.y, q.y, share), true});
            }
        }
        cell = kept;
    }
    return cell;
}

void shatter(cairo_t* c, const Break& how, double apart, int seed, const std::function<void()>& draw)
{
    if (apart <= 0) return draw();
    const Rect& area = how.area;
    const double edge = std::sqrt(area.width * area.height / 13);
    // For the 2.6 by 2.4 area of `breaking`, `edge` is about .69, which gives 4 columns, 3 rows
    // and 12 shards.
    const int columns = std::max(2, int(area.width / edge + .5)), rows = std::max(2, int(area.height / edge + .5));
    std::vector<Point> sites;
    for (int i = 0; i < columns * rows; ++i)
        sites.push_back({area.x + area.width * (i % columns + .15 + .7 * scatter(i, seed)) / columns,
            area.y + area.height * (i / columns + .15 + .7 * scatter(i, seed + 1)) / rows});
    const Point middle{area.x + area.width / 2, area.y + area.height / 2}, down{std::sin(how.turn), std::cos(how.turn)};
    // The size stops at .01, since a scale of 0 has no inverse and puts the cairo context in an
    // error state.
    const double flight = 1 - (1 - apart) * (1 - apart), size = std::max(.01, 1 - std::pow(apart, 3));
    for (int i = 0; i < int(sites.size()); ++i) {
        const Point& site = sites[i];
        const double far = flight * (.9 + .8 * scatter(i, seed + 4));
        Point at{site.x + (site.x - middle.x) * far, site.y + (site.y - middle.y) * far};
        if (!how.weightless) {
            const double room = how.floor - .12 - at.x * down.x - at.y * down.y;
            // This can be negative at first, so that a shard hops before it drops; `room` stops it
            // .12 short of the floor.
            const double fall = std::min(room, 3.4 * apart * apart - 1.2 * apart * scatter(i, seed + 5));
            at = {at.x + down.x * fall, at.y + down.y * fall};
        }
        const Outline cell = shard(sites, site);
        cairo_save(c);
        cairo_translate(c, at.x, at.y);
        cairo_rotate(c, (scatter(i, seed + 6) - .5) * 4 * flight);
        cairo_scale(c, size, size);
        // Brings the site to the origin, so that the shard turns and shrinks about its own site.
        cairo_translate(c, -site.x, -site.y);
        path(c, cell);
        cairo_clip(c);
        cairo_push_group(c);
        draw();
        cairo_set_operator(c, CAIRO_OPERATOR_ATOP); // the edge of the break, only where the thing is
        path(c, cell);
        const Colour rim = how.weightless ? white : ink;
        cairo_set_source_rgb(c, rim.red, rim.green, rim.blue);
        // The clip hides the outer half of the stroke, hence twice the width.
        cairo_set_line_width(c, thick * 2);
        cairo_stroke(c);
        cairo_pop_group_to_source(c);
        cairo_paint(c);
        cairo_restore(c);
    }
}

void breaking(cairo_t* c, double apart, const std::function<void()>& draw)
{
    const Local radii(c, {.size = 100});
    shatter(c, {.area = {-1.3, -1.2, 2.6, 2.4}, .floor = 1.2}, apart, 0, [&] {
        // Cancels the 100 above, so that `draw` works in its own units.
        const Local hundredths(c, {.size = .01});
        draw();
    });
}

void groundShadow(cairo_t* c, double size, double height, double alpha)
{
    const Local local(c, {.size = size * (1 - height * .16)});
    cairo_scale(c, 1, .13);
    disc(c, 0, 0, 1.1, ink, alpha * (.5 - .11 * height));
}

void rubble(cairo_t* c, double size, Colour colour, double up, int seed)
{
    if (up <= 0) return;
    Pen pen(c);
    const Local local(c, {.size = size});
    // From the outside in, so that the middle blocks overlap the outer ones.
    for (const int i : {0, 5, 1, 4, 2, 3}) {
        const double side = (i - 2.5) / 2.5, x = side * .95, high = (.3 + .22 * scatter(i, seed)) * up, lean = side * .3;
        pen.shape(
            {{x - .24, .06, true}, {x - .16 + lean * .6, -high * .8, true}, {x + .08 + lean, -high, true}, {x + .26, .06, true}},
            tone(colour, -.25 + .2 * scatter(i, seed + 1)), thick, {.06, -.05});
    }
}
}
