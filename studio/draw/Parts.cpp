/*
 * Draws a body part by playing named lists of strokes from the look's shapes on a Pen. drawPart
 * picks the names, such as "thigh." plus the look's pants, and the scaling; drawStrokes finds the
 * list, carries its points through a Fit and resolves colours. Heads, trunk and belt go to
 * functions of their own. Some parts scale or shift the cairo context and don't undo it, so a
 * caller that needs the earlier state must save and restore it around drawPart.
 */
#include "studio/draw/Parts.h"
#include "platform/figure/Skeleton.h"
#include "studio/draw/Shapes.h"
#include "studio/draw/Trunk.h"
#include <cmath>

static Colour colourOf(const ColourWord& word, const Look& look)
{
    // A word without a name carries its own colour; a named one must exist among the look's
    // colours, because the lookup is unchecked.
    const Colour colour = word.name.empty() ? word.fixed : look.colour(word.name);
    return word.amount == 0 ? colour : tone(colour, word.amount);
}

void drawStrokes(Pen& pen, const Look& look, const std::string& name, const Fit& fit, const Trunk* trunk)
{
    const auto found = look.shapes->parts.find(name);
    // Silence is part of the contract: drawPart builds names from words that may be empty or have
    // no drawing, such as "weapon." for bare hands.
    if (found == look.shapes->parts.end()) return;
    for (const Stroke& stroke : found->second) {
        const Colour colour = colourOf(stroke.colour, look);
        // Called per kind, because the numbers of a point mean something else for hoops, dots and
        // locks.
        const auto outline = [&] {
            Outline result;
            for (const auto& p : stroke.points) {
                const Point at = fit(p[0], p[1]);
                // The presence of a third number makes a corner, not its value: even a 0 there
                // counts as sharp.
                result.push_back({at.x, at.y, p.size() > 2});
            }
            return result;
        };
        switch (stroke.kind) {
        case Stroke::Shape: pen.shape(outline(), colour, stroke.width, stroke.shading); break;
        case Stroke::Flat: pen.flat(outline(), colour, stroke.width); break;
        case Stroke::Line: pen.line(outline(), stroke.width, colour); break;
        case Stroke::Hoop:
            // Uses the first point alone and needs a trunk, so hoops belong in lists that are
            // drawn with one.
            pen.shape(trunk->hoop(stroke.points[0][0], stroke.points[0][1]), colour, stroke.width, stroke.shading);
            break;
        // Clip saves the cairo state and End restores it, so they have to come in pairs within a
        // list.
        case Stroke::Clip: pen.clip(outline()); break;
        case Stroke::End: pen.end(); break;
        case Stroke::Dot:
            for (const auto& p : stroke.points) {
                const Point at = fit(p[0], p[1]);
                // A dot needs four numbers: x, y, radius and stretch. The fit moves its centre but
                // leaves the radius alone.
                pen.dot(at.x, at.y, p[2], colour, p[3]);
            }
            break;
        case Stroke::Locks: {
            std::vector<Outline> strands;
            for (const auto& p : stroke.points) {
                const Point root = fit(p[0], p[1]), tip = fit(p[2], p[3]);
                // Root and tip are fitted, the width is not; a sixth number is the bend. Strands
                // are gathered first because Pen::locks lays one outline under them all.
                strands.push_back(lock(root.x, root.y, tip.x, tip.y, p[4], p.size() > 5 ? p[5] : 0));
            }
            pen.locks(strands, colour, stroke.width);
            break;
        }
        case Stroke::Glaze:
            // Multiplying darkens what is already painted instead of covering it. The restore
            // brings back the normal operator for the strokes that follow.
            cairo_save(pen.c);
            cairo_set_operator(pen.c, CAIRO_OPERATOR_MULTIPLY);
            pen.flat(outline(), colour);
            cairo_restore(pen.c);
            break;
        }
    }
}

void drawStrokes(Pen& pen, const Look& look, const std::string& name, double widen)
{
    // Stretches x alone, so a limb gets thicker but not longer: with 1.2, x = 10 moves to 12 and y
    // stays.
    drawStrokes(pen, look, name, [widen](double x, double y) { return Point{x * widen, y}; });
}

void drawPart(Pen& pen, const Look& look, file::BodyPart part, double bend)
{
    using file::BodyPart;
    const auto strokes = [&](const std::string& name, double widen = 1) { drawStrokes(pen, look, name, widen); };
    const auto scale = [&](double k) { cairo_scale(pen.c, k, k); };
    const auto hand = [&](const std::string& name) {
        // The power lets hands grow more slowly than arms: an arm of 1.5 gives about 1.33, times
        // 1.2 about 1.59.
        scale(std::pow(look.arm, .7) * 1.2);
        strokes("hand." + name);
        if (look.hand == "claw") strokes("claw." + name);
    };
    const auto cloth = [&](const std::string& name) {
        const double length = softLength(part);
        drawStrokes(pen, look, "cloth." + name, [&](double x, double y) { return bent({x, y}, length, bend); });
    };
    const auto head = [&](auto draw) {
        scale(.52 * look.head);
        // Comes after the scale, so the shift shrinks too: for a head of 1 it is 2.6 right and
        // 19.76 up.
        cairo_translate(pen.c, 5, -38);
        // Lines shrink with the scale, so they are thickened to make up for part of it. The copy
        // draws on the same context but leaves the caller's `fine` as it was.
        Pen bold = pen;
        bold.fine *= 1.4;
        draw(bold);
    };
    const auto face = [&](Pose::Mood mood) {
        head([&](Pen& bold) { drawHead(bold, look, mood); });
    };

    switch (part) {
    case BodyPart::BackHair: head([&](Pen& bold) { drawBackHair(bold, look); }); break;
    case BodyPart::CalmHead: face(Pose::Mood::Calm); break;
    case BodyPart::ShoutingHead: face(Pose::Mood::Shout); break;
    case BodyPart::HurtHead: face(Pose::Mood::Pain); break;
    case BodyPart::SmilingHead: face(Pose::Mood::Smile); break;
    case BodyPart::TurnedHead: face(Pose::Mood::Back); break;
    case BodyPart::Neck: strokes("face.neck", std::sqrt(look.arm)); break;
    case BodyPart::ChestFront: drawChest(pen, look, 35); break;
    case BodyPart::ChestSide: drawChest(pen, look, 80); break;
    case BodyPart::ChestBack: drawChest(pen, look, 130); break;
    case BodyPart::Pelvis: drawPelvis(pen, look); break;
    case BodyPart::Belt: drawBelt(pen, look); break;
    case BodyPart::UpperArm:
        strokes("uarm." + look.sleeve, look.arm);
        if (look.wear == "suit") strokes("uarm.suit", look.arm);
        break;
    case BodyPart::Forearm:
        // The sleeve goes first, so that what the hand wears lies over it.
        strokes("farm." + look.sleeve, look.arm);
        strokes("farm." + look.hand, look.arm);
        break;
    case BodyPart::Fist: hand("fist"); break;
    case BodyPart::Palm: hand("palm"); break;
    case BodyPart::OpenHand: hand("open"); break;
    case BodyPart::Thigh: strokes("thigh." + look.pants, look.leg); break;
    case BodyPart::Shin:
        strokes("shin." + look.pants, look.leg);
        // Wide pants hide the shaft of the footwear, so it is left out.
        if (look.pants != "wide") strokes("shin." + look.foot, look.leg);
        break;
    case BodyPart::Foot:
        scale(std::pow(look.leg, .7));
        strokes("foot." + look.foot);
        break;
    case BodyPart::Weapon: strokes("weapon." + look.weapon); break;
    case BodyPart::Ribbon: strokes("cloth.ribbon"); break;
    case BodyPart::RibbonEnd: strokes("cloth.ribbon_end"); break;
    case BodyPart::Cape: cloth("cape"); break;
    case BodyPart::CoatTail: cloth("tails"); break;
    case BodyPart::Loincloth: cloth("loin"); break;
    // A hip of 13.5 leaves the drawing at its own width.
    case BodyPart::Skirt: strokes("cloth.skirt", look.hip / 13.5); break;
    case BodyPart::Collar: strokes("cloth.collar"); break;
    case BodyPart::BeastTail: strokes("cloth.beast_tail"); break;
    case BodyPart::Wing: strokes("cloth.wing"); break;
    case BodyPart::ShoulderPad: strokes("cloth.pad", std::pow(look.arm, .8)); break;
    }
}
