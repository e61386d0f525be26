/*
 * Turns a look into a figure: it paints a picture for each body part that the look can show, then
 * registers the figure with the list that ties parts to pictures. Parts that are never worn are
 * left out, so the movie carries no pictures for them.
 */
#include "studio/fighter/FigureParts.h"
#include "studio/draw/Figure.h"
#include "studio/draw/Parts.h"

using file::BodyPart, file::Cloth;

/// Whether a figure of this build and dress ever shows the part.
static bool wears(const file::Body& body, BodyPart part)
{
    // Cloth is a set of flags, so one body can wear several at once.
    const auto has = [&](Cloth cloth) { return (body.cloth() & cloth) != Cloth(0); };
    switch (part) {
    case BodyPart::Weapon: return body.reach() > 0;
    case BodyPart::Ribbon:
    case BodyPart::RibbonEnd: return has(Cloth::Scarf) || has(Cloth::Sash);
    case BodyPart::Cape: return has(Cloth::Cape);
    case BodyPart::CoatTail: return has(Cloth::Coat);
    case BodyPart::Loincloth: return has(Cloth::Loincloth);
    case BodyPart::Skirt: return has(Cloth::Skirt);
    case BodyPart::Collar: return has(Cloth::Scarf);
    case BodyPart::BeastTail: return has(Cloth::Tail);
    case BodyPart::Wing: return has(Cloth::Wing);
    case BodyPart::ShoulderPad: return body.pads();
    // A part without a case here is drawn for every figure, so a new optional part needs its own
    // case.
    default: return true;
    }
}

void addFigure(MovieBuilder& movie, const std::string& name, const Look& look)
{
    const file::Body body = bodyOf(look);
    std::vector<MovieBuilder::Part> parts;
    // The suffix keeps both pictures of a limb apart, as in "form1.Shin" and "form1.Shin.ink".
    const auto add = [&](BodyPart part, bool silhouette) {
        const std::string picture = name + "." + file::EnumNameBodyPart(part) + (silhouette ? ".ink" : "");
        movie.picture(picture, {-150, -150, 300, 300}, 1, [&](cairo_t* c) {
            Pen pen(c, silhouette);
            drawPart(pen, look, part);
        });
        parts.push_back({part, silhouette, picture});
    };
    for (const BodyPart part : file::EnumValuesBodyPart())
        if (wears(body, part)) add(part, false);
    // These four limbs get a second picture as a silhouette. They need no check, since wears
    // accepts them for every body.
    for (const BodyPart limb : {BodyPart::UpperArm, BodyPart::Forearm, BodyPart::Thigh, BodyPart::Shin}) add(limb, true);
    movie.figure(name, body, std::move(parts));
}
