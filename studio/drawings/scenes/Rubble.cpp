#include "studio/drawings/scenes/Rubble.h"

namespace drawings {

void breaking(cairo_t* c, double apart, const std::function<void()>& draw)
{
    if (apart <= 0) return draw();
    constexpr int across = 5;
    const auto corner = [](int column, int row) -> Knot {
        const int i = column + row * (across + 1);
        const double x = column - across / 2.0 + .9 * scatter(i, 5) - .45, y = row - across / 2.0 + .9 * scatter(i, 6) - .45;
        return {x * 72 - y * 34, y * 72 + x * 34, true};
    };
    for (int i = 0; i < across * across; ++i) {
        const int column = i % across, row = i / across;
        const Outline shard{corner(column, row), corner(column + 1, row), corner(column + 1, row + 1), corner(column, row + 1)};
        const Knot middle = between(between(shard[0], shard[2], .5), between(shard[1], shard[3], .5), .5);
        const double own = std::pow(apart, .7 + .6 * scatter(i, 2)), size = std::max(.01, 1 - own * own);
        cairo_save(c);
        cairo_translate(
            c, middle.x * (1 + 1.1 * own) + (scatter(i, 7) - .5) * 90 * own, middle.y * (1 + .8 * own) + 90 * own * own);
        cairo_rotate(c, (scatter(i, 4) - .5) * 3 * own);
        cairo_scale(c, size, size);
        cairo_translate(c, -middle.x, -middle.y);
        path(c, shard);
        cairo_clip(c);
        cairo_push_group(c);
        draw();
        cairo_set_operator(c, CAIRO_OPERATOR_ATOP); // ink along the cracks
        cairo_set_source_rgb(c, ink.red, ink.green, ink.blue);
        cairo_set_line_width(c, 8);
        path(c, shard);
        cairo_stroke(c);
        cairo_pop_group_to_source(c);
        cairo_paint(c);
        cairo_restore(c);
    }
}

Outline shard(const std::vector<Point>& sites, const Point& own)
{
    Outline cell{{-9, -9, true}, {9, -9, true}, {9, 9, true}, {-9, 9, true}};
    for (const Point& other : sites) {
        if (other == own) continue;
        const Point way{other.x - own.x, other.y - own.y}, middle{(own.x + other.x) / 2, (own.y + other.y) / 2};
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
    const int columns = std::max(2, int(area.width / edge + .5)), rows = std::max(2, int(area.height / edge + .5));
    std::vector<Point> sites;
    for (int i = 0; i < columns * rows; ++i)
        sites.push_back({area.x + area.width * (i % columns + .15 + .7 * scatter(i, seed)) / columns,
            area.y + area.height * (i / columns + .15 + .7 * scatter(i, seed + 1)) / rows});
    const Point middle{area.x + area.width / 2, area.y + area.height / 2}, down{std::sin(how.turn), std::cos(how.turn)};
    const double flight = 1 - (1 - apart) * (1 - apart), size = std::max(.01, 1 - std::pow(apart, 3));
    for (int i = 0; i < int(sites.size()); ++i) {
        const Point& site = sites[i];
        const double far = flight * (.9 + .8 * scatter(i, seed + 4));
        Point at{site.x + (site.x - middle.x) * far, site.y + (site.y - middle.y) * far};
        if (!how.weightless) {
            const double room = how.floor - .12 - at.x * down.x - at.y * down.y;
            const double fall = std::min(room, 3.4 * apart * apart - 1.2 * apart * scatter(i, seed + 5));
            at = {at.x + down.x * fall, at.y + down.y * fall};
        }
        const Outline cell = shard(sites, site);
        cairo_save(c);
        cairo_translate(c, at.x, at.y);
        cairo_rotate(c, (scatter(i, seed + 6) - .5) * 4 * flight);
        cairo_scale(c, size, size);
        cairo_translate(c, -site.x, -site.y);
        path(c, cell);
        cairo_clip(c);
        cairo_push_group(c);
        draw();
        cairo_set_operator(c, CAIRO_OPERATOR_ATOP); // the edge of the break, only where the thing is
        path(c, cell);
        const Colour rim = how.weightless ? white : ink;
        cairo_set_source_rgb(c, rim.red, rim.green, rim.blue);
        cairo_set_line_width(c, thick * 2);
        cairo_stroke(c);
        cairo_pop_group_to_source(c);
        cairo_paint(c);
        cairo_restore(c);
    }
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
    for (const int i : {0, 5, 1, 4, 2, 3}) {
        const double side = (i - 2.5) / 2.5, x = side * .95, high = (.3 + .22 * scatter(i, seed)) * up, lean = side * .3;
        pen.shape(
            {{x - .24, .06, true}, {x - .16 + lean * .6, -high * .8, true}, {x + .08 + lean, -high, true}, {x + .26, .06, true}},
            tone(colour, -.25 + .2 * scatter(i, seed + 1)), thick, {.06, -.05});
    }
}
}
