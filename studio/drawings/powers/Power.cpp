/*
 * Turns a power's data into its staging and into the sprite for one frame, by way of a picture
 * number, an age and a key for the easel.
 */
#include "studio/drawings/powers/Power.h"

namespace drawings {

Staging Power::staging() const
{
    return {.box = box, .place = place, .frames = pictures, .course = course, .flies = course == Staging::Loops};
}

static int pictureOn(const Power& power, int frame, int frames)
{
    // Needs at least one frame, and 3 pictures for what lasts, or a remainder by 0 can follow.
    const int count = power.pictures;
    if (power.course == Staging::Loops) return frame % count;
    if (power.course == Staging::Lasts && frames > count) // opens, stands, closes
        return frame == 0 ? 0 : frame + 1 == frames ? count - 1 : 1 + frame % (count - 2);
    // Plays the film in rounds of about 1.5 frames a picture: 8 pictures over 24 frames make 2
    // rounds of 12, so frame 5 shows picture 3 and frame 12 starts again at 0.
    const int rounds = std::max(1, int(std::lround(frames / (1.5 * count)))), round = (frames + rounds - 1) / rounds;
    return frame % round * count / round;
}

Sprite Power::on(const Easel& easel, int frame, int frames, const Theme& theme, const Look& look) const
{
    const int number = pictureOn(*this, frame, frames);
    // A loop stops short of age 1, which would repeat its first picture. Others take the middle of
    // their share: 8 pictures run from .0625 to .9375.
    const double age = (number + (course == Staging::Loops ? 0 : .5)) / pictures;
    const double pixels = reach.width * reach.height > 100 ? 20 : 64; // all sizes share them; long ones are soft anyway
    // The weapon's name becomes part of the key, so that two weapons don't share a picture.
    const std::string variant = name == std::string_view("weapon") ? look.weapon : "";
    return {easel.picture(name + variant + "." + std::to_string(number), reach, pixels, [&](cairo_t* c) {
        draw({c, Easel::radius, age, easel.colour, theme, look});
    })};
}
}
