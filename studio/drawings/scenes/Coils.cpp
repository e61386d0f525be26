/*
 * Turns a curve into evenly spaced joints and strokes the body from one to the next, tail first,
 * with ink, colour, shade and shine laid on segment by segment so that later parts cover earlier
 * ones.
 */
#include "studio/drawings/scenes/Coils.h"

namespace drawings {

void coils(cairo_t* c, const std::vector<Joint>& joints, int first, int last, Colour colour, const Dress& dress)
{
    for (int i = first; i < last; ++i) {
        const auto& [from, angle, width] = joints[i];
        // The segment ends at the next joint, so `last` may be at most the index of the final
        // joint.
        const Knot& to = joints[i + 1].at;
        const auto band = [&](double across, double thickness, Colour tint) {
            const Knot off = polar(across * width, angle + pi / 2), on = polar(1.5 + width * .1, angle);
            const double seam = thickness > width ? 0 : 1.2; // colour covers the soft edge of the ink
            cairo_set_source_rgb(c, tint.red, tint.green, tint.blue);
            cairo_set_line_width(c, thickness);
            cairo_new_path(c);
            cairo_move_to(c, from.x + off.x - std::cos(angle) * seam, from.y + off.y - std::sin(angle) * seam);
            cairo_line_to(c, to.x + off.x + on.x, to.y + off.y + on.y);
            cairo_stroke(c);
        };
        dress(joints[i], i);
        cairo_set_line_cap(c, CAIRO_LINE_CAP_BUTT);
        band(0, width + std::min(8.0, width), ink);
        band(0, width, colour);
        band(.31, width * .38, tone(colour, -.55));
        band(-.27, width * .16, hot(colour, .55));
    }
}

std::vector<Joint> joints(
    const std::function<Knot(double)>& way, double tail, double head, int count, const std::function<double(double)>& taper)
{
    std::vector<Joint> result;
    for (int i = 0; i <= count; ++i) {
        const double share = double(i) / count, at = std::lerp(tail, head, share);
        // The direction comes from a point slightly ahead, so `way` must also work a little past
        // `head`. `count` must be at least 1, and the result holds one joint more.
        const Knot here = way(at), next = way(at + .002);
        result.push_back({here, std::atan2(next.y - here.y, next.x - here.x), taper(share)});
    }
    return result;
}
}
