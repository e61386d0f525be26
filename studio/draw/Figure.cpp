/*
 * Turns a look and a pose into a drawing of the whole fighter or of the head and shoulders. The
 * look is first reduced to a body, from which a skeleton is built for the pose; the skeleton's
 * parts are then drawn one by one, each in a frame of its own. A portrait paints a backdrop from
 * the look's colours, finds the head joint for a fixed pose and moves and scales the same figure
 * round it.
 */
#include "studio/draw/Figure.h"
#include "platform/figure/Skeleton.h"
#include "studio/draw/Parts.h"
#include <algorithm>
#include <numbers>

file::Body bodyOf(const Look& look)
{
    using file::Cloth;
    static const std::pair<const char*, Cloth> names[]{{"scarf", Cloth::Scarf}, {"cape", Cloth::Cape}, {"sash", Cloth::Sash},
        {"tail", Cloth::Tail}, {"wing", Cloth::Wing}, {"loin", Cloth::Loincloth}, {"skirt", Cloth::Skirt}};
    // The coat flag comes from what is worn, the others from the look's cloth, and they add up: a
    // robe with a cape gives Coat and Cape together.
    Cloth cloth = look.wear == "coat" || look.wear == "robe" ? Cloth::Coat : Cloth(0);
    for (auto [name, flag] : names)
        if (look.cloth.contains(name)) cloth |= flag;
    return file::Body(float(look.size), float(look.shoulder), float(look.waist), float(look.hip), float(look.arm),
        float(look.leg), float(look.head), float(look.reach), float(look.grip.value_or(0)), look.twoWeapons, look.pads, cloth);
}

void figure(cairo_t* c, const Pose& pose, const Look& look, Colour tint, double fine)
{
    const Skeleton skeleton(pose, bodyOf(look));
    const Matrix whole = skeleton.toGame();
    // The offsets grow by 4 along with the axes; otherwise the figure would have the right size in
    // the wrong place.
    const cairo_matrix_t matrix{whole.a * 4, whole.b * 4, whole.c * 4, whole.d * 4, whole.tx * 4, whole.ty * 4};
    cairo_save(c);
    cairo_transform(c, &matrix);
    for (const PlacedPart& part : skeleton.parts()) {
        Pen pen(c, part.ink, part.far ? tint * Colour{farTint[0], farTint[1], farTint[2]} : tint, fine);
        cairo_save(c);
        cairo_translate(c, part.at.x, part.at.y);
        cairo_rotate(c, part.angle * std::numbers::pi / 180);
        // Cairo applies the latest transform first: a part is stretched along its own y axis, then
        // turned, then moved. Its width does not change with its length.
        cairo_scale(c, 1, part.length);
        drawPart(pen, look, part.part, part.bend);
        cairo_restore(c);
    }
    cairo_restore(c);
}

static void drawBackground(cairo_t* c, const Look& look, double w, double h)
{
    const Colour accent = look.colour("acc");
    const bool bright = std::max({accent.red, accent.green, accent.blue}) > .35;
    const Colour ground = bright ? tone(accent, -.35) : tone(look.colour("top"), -.3);
    const auto stop = [](cairo_pattern_t* pattern, double at, Colour colour, double alpha = 1) {
        cairo_pattern_add_color_stop_rgba(pattern, at, colour.red, colour.green, colour.blue, alpha);
    };

    cairo_pattern_t* fade = cairo_pattern_create_linear(0, 0, w * .3, h);
    stop(fade, 0, tone(ground, .12));
    stop(fade, 1, tone(ground, -.95));
    cairo_set_source(c, fade);
    cairo_paint(c);
    cairo_pattern_destroy(fade);

    const Colour stripe = tone(ground, .35);
    cairo_set_source_rgba(c, stripe.red, stripe.green, stripe.blue, .17);
    // Stripes lean left by .4 of the height, so some must start beyond the right edge to fill the
    // lower corner. At 100 x 200, stripe 9 starts at 162 and reaches the bottom at 82.
    for (int i = -3; i < 12; ++i) {
        cairo_new_path(c);
        cairo_move_to(c, w * .18 * i, 0);
        cairo_line_to(c, w * (.18 * i + .09), 0);
        cairo_line_to(c, w * (.18 * i + .09) - h * .4, h);
        cairo_line_to(c, w * .18 * i - h * .4, h);
        cairo_fill(c);
    }

    const double x = w * .55, y = h * .4;
    cairo_pattern_t* glow = cairo_pattern_create_radial(x, y, 0, x, y, std::max(w, h) * .62);
    for (auto [at, strength] : {std::pair{0.0, .8}, {.25, .42}, {.55, .13}, {1.0, 0.0}})
        stop(glow, at, tone(ground, .3), strength * .75);
    cairo_save(c);
    // The last stop has no strength, so the added glow ends without an edge. The save and restore
    // keep this operator from reaching the figure drawn next.
    cairo_set_operator(c, CAIRO_OPERATOR_ADD);
    cairo_set_source(c, glow);
    cairo_paint(c);
    cairo_restore(c);
    cairo_pattern_destroy(glow);
}

void portrait(cairo_t* c, const Look& look, double width, double height, const PortraitStyle& style)
{
    cairo_save(c);
    if (style.background) {
        cairo_rectangle(c, 0, 0, width, height);
        cairo_clip(c);
        drawBackground(c, look, width, height);
    }

    Pose bust;
    bust.lean = 4, bust.turn = 30, bust.flow = 10, bust.weapon = 20, bust.bothHands = 0;
    bust.nearArm = {-16, -6}, bust.farArm = {18, 4};
    bust.nearFoot.x = -18, bust.farFoot.x = 18;
    bust.mood = style.mood;
    // Built from the same pose and body that figure() uses, so this joint is where the head will
    // really be drawn. Change the pose above this line only.
    const Point head = Skeleton(bust, bodyOf(look)).joint(file::Joint::Head);
    const double hat = look.hat == "hat" || look.hat == "cone" || look.hat == "horns" ? .93 : 1;
    // Dividing by head and size makes heads equally large in all portraits. For 300 x 400 at zoom
    // 2.35, with head and size 1, this is 2.35 * 400 / 238 = 3.95, or 3.67 under a tall hat.
    const double scale = style.zoom * std::max(height, width * .62) / 238 / (look.head * look.size) * hat;
    cairo_translate(c, width * style.x, height * style.y);
    cairo_scale(c, scale, scale);
    cairo_translate(c, -head.x * look.size, -head.y * look.size);
    figure(c, bust, look, white, .62);
    cairo_restore(c);
}
