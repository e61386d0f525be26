/*
 * Draws a head, from the front or from behind, and the hair that hangs at its back. The look's
 * names pick outlines and strokes from the shared shapes, and the mood changes eyes, brows and
 * mouth. The front view is painted in layers: face, shadow of the hair, features, hair, and last
 * beard and hat, so a changed order changes what covers what. Face, hairdo and eyes must be keys
 * of their tables, because the entries found are used directly.
 */
#include "studio/draw/Parts.h"
#include "studio/draw/Shapes.h"

// A head has units of its own: the skull is about 90 high.

namespace {
struct Eye {
    double x, y, width, height;
    bool far;
};

void drawEye(Pen& pen, const Look& look, Eye eye, double slant, Pose::Mood mood)
{
    const auto [x, y, w, h, far] = eye;
    const int side = far ? -1 : 1;
    // The inner corner is the one towards the nose, so `side` mirrors the far eye. With y running
    // down, a slant of 4 lifts the outer corner by 2 and drops the inner one by 2, a frown; a
    // negative slant looks worried.
    const Knot outer{x - side * w / 2, y - slant * .5, true}, inner{x + side * w / 2, y + slant * .5, true};
    if (mood == Pose::Mood::Smile) return pen.line({outer, {x, y - h * .42}, inner}, 3.8);
    if (mood == Pose::Mood::Pain) {         // squeezed shut
        const Knot corner{x + side * w * .4, y, true};
        return pen.line({{outer.x, y - h * .42}, corner, {outer.x, y + h * .36}}, 4.2);
    }

    const Knot lid1{x - side * w * .22, y - h * .62 - slant * .1}, lid2{x + side * w * .24, y - h * .5 + slant * .2};
    const Outline ball{outer, lid1, lid2, inner, {x + side * w * .15, y + h * .46}, {x - side * w * .25, y + h * .42}};
    const Colour iris = look.colour("eye");
    pen.flat(ball, look.eyes == "glow" ? iris : ColourWord("white").fixed);
    if (look.eyes != "glow") {
        // This shift is not mirrored by `side`: both irises move right, so the eyes look the same
        // way.
        const double radius = h * .5, stretch = far ? .62 : .82, middle = x + w * .1;
        pen.clip(ball);
        pen.dot(middle, y - 1, radius, tone(iris, -.6), stretch);
        pen.dot(middle, y - 1 + radius * .38, radius * .66, tone(iris, .3), stretch);
        pen.dot(middle, y - 1, radius * .4, ink, stretch);
        pen.dot(middle + radius * .3, y - radius * .55, radius * .27, white);
        pen.end();
    }
    // Drawn after the iris, so that the lid lies over its cut edge.
    pen.line({outer, lid1, lid2, inner}, 3.8);
    if (look.female) pen.line({{outer.x + side, outer.y - 1}, {outer.x - side * 4, outer.y - 4}}, 2.8);
}

void drawBrows(Pen& pen, const Look& look, double slant, double y)
{
    const double thick = look.female ? 2.6 : 4;
    // Outer end, middle and inner end; the second brow runs the other way, so one slant tilts both
    // towards the nose. The outline has a single knot at the outer end and two at the inner, which
    // makes the brow taper outwards.
    constexpr double places[][3]{{-6, 4, 16}, {36.5, 30, 21}};
    for (const auto& [out, middle, in] : places)
        pen.flat({{out, y - slant * .6, true}, {middle, y - 3}, {in, y + slant * .6, true},
                     {in, y + slant * .6 + thick * .9, true}, {middle, y - 3 + thick}},
            tone(look.colour("hair"), -.5));
}

void drawMouth(Pen& pen, const Look& look, Pose::Mood mood, Colour blush)
{
    if (mood == Pose::Mood::Shout) return drawStrokes(pen, look, "face.shout");
    if (mood == Pose::Mood::Pain) return drawStrokes(pen, look, "face.pain");
    // Cold and slit eyes win over the mood, so such a face keeps its flat mouth even when it
    // smiles. Otherwise a smile lowers the middle to 32.4 and lifts the far corner to 26.4.
    const double up = look.eyes == "cold" || look.eyes == "slit" ? 0 : mood == Pose::Mood::Smile ? 2 : .6;
    pen.line({{12, 28.6}, {18, 30.4 + up}, {27, 28.4 - up}}, 2.4);
    if (look.female) pen.line({{16.5, 33.6 + up}, {20, 34.4 + up}, {23.5, 33.2 + up}}, 1.8, tone(blush, -.4));
}
}

void drawHead(Pen& pen, const Look& look, Pose::Mood mood)
{
    const Shapes& shapes = *look.shapes;
    const Shapes::Hair& hair = shapes.hair.find(look.hairdo)->second;
    const Colour skin = look.colour("skin");
    const Outline* cap = hair.cap ? &shapes.faces.find("cap")->second : nullptr;
    if (mood == Pose::Mood::Back) {
        const bool armoured = look.hat == "helm" || look.hat == "visor";
        // The first match wins: a hood hides armour, and armour hides hair. Skin is left for a
        // hairdo without a cap, and only then are the strokes of the bare head drawn.
        const char* cover = look.hat == "hood" ? "top" : armoured ? "metal" : cap ? "hair" : "skin";
        pen.shape(shapes.faces.find("back")->second, look.colour(cover), 2.6, {6, -5});
        if (cover == std::string_view("hair")) drawStrokes(pen, look, "face.behind");
        if (cover == std::string_view("skin"))
            for (const std::string& name : {std::string("bare"), look.hairdo}) drawStrokes(pen, look, "behind." + name);
        static const std::set<std::string> onlyInFront{"visor", "mask", "face"};
        if (!onlyInFront.contains(look.hat)) drawStrokes(pen, look, "hat." + look.hat);
        return;
    }

    const Outline& face = shapes.faces.find(look.face)->second;
    pen.shape(face, skin, 2.6, {6, -3, -.4, 0});
    pen.clip(face);                     // the hair's shadow
    // The hair's own outlines, moved down and a little left, leave a dark edge on the face below
    // the hair. The clip keeps it off everything outside the face.
    cairo_translate(pen.c, -2, 5);
    if (cap) pen.flat(*cap, tone(skin, -.4));
    for (const Outline& strand : hair.front) pen.flat(strand, tone(skin, -.4));
    pen.end();
    drawStrokes(pen, look, "face.ear");

    // A copy, so the 3 added for female looks does not change the shared table.
    auto [height, slant] = shapes.eyes.find(look.eyes)->second;
    if (look.female) height += 3;
    drawEye(pen, look, {6, 3, 18, height, false}, slant, mood);
    drawEye(pen, look, {27.2, 3, 11, height * .97, true}, slant, mood);
    const bool shouts = mood == Pose::Mood::Shout;
    // Only the brows take the mood's tilt; the eyes keep their slant. The height follows the lid:
    // at eye height 10 the lid peaks near 3 - 6.2 = -3.2 and the brows sit at -10.2.
    drawBrows(pen, look, slant + (shouts ? 4 : mood == Pose::Mood::Pain ? -7 : 0), -4 - height * .62 + (shouts ? 2 : 0));

    pen.line(shapes.noses.find(look.face)->second, 1.7, tone(skin, -.9));
    // The share of red falls with the square of the skin's own red: .26 at .9, but .08 at .5.
    const Colour blush = blend(skin, {.92, .2, .2}, .32 * skin.red * skin.red);
    if (look.female || look.build == "kid") pen.dot(3, 18, 4, blush, 1.5), pen.dot(32, 18, 2.4, blush);
    drawMouth(pen, look, mood, blush);

    const std::string mark = "mark." + look.mark;
    const bool painted = look.mark == "paint";
    if (painted) {                      // on the skin, not on the hair
        pen.clip(face);
        drawStrokes(pen, look, mark);
        pen.end();
    }
    // Comes after the eyes and brows so that strands can fall over them. Marks other than paint
    // follow, and so lie on top of the hair.
    pen.locks(hair.front, look.colour("hair"), 2.6, cap);
    if (!painted) drawStrokes(pen, look, mark);
    for (const std::string& name : {"beard." + look.beard, "hat." + look.hat, "front." + look.hat}) drawStrokes(pen, look, name);
}

void drawBackHair(Pen& pen, const Look& look)
{
    const Shapes::Hair& hair = look.shapes->hair.find(look.hairdo)->second;
    const Colour colour = look.colour("hair");
    std::vector<Outline> balls;
    for (const auto& [x, y, r] : hair.puffs) balls.push_back({{x - r, y}, {x, y - r}, {x + r, y}, {x, y + r}});
    Pen under(pen.c, true, pen.tint, pen.fine);
    // All puffs are drawn with ink first and then again without a rim. The second pass covers the
    // lines where puffs overlap, so only the outer edge of the whole bunch stays inked; a single
    // loop would leave rims inside it.
    for (const Outline& ball : balls) under.shape(ball, colour);
    for (const Outline& ball : balls) pen.shape(ball, colour, 0, {5, -5});
    pen.locks(hair.back, tone(colour, -.2));
}
