#pragma once
#include "studio/draw/Pen.h"
#include <string>

namespace drawings {

/// The stuff that a fighter's powers are made of. Beams, blasts and balls are plain light with motes of it.
struct Theme {
    /// Throws std::runtime_error for an unknown one, with the nearest known name.
    static const Theme& named(std::string_view name);

    const char* name;
    const char *flying, *rising; ///< the powers that suit it: a shot, and one that comes up where the opponent stands
    /// A flame, a crystal, a wisp: round (0, 0) with a radius of 1, flying to the right.
    void (*mote)(cairo_t* c, Colour colour, int seed);
    double core; ///< how much plain light there is, 0 to 1
    double density; ///< of motes in a stream: so many a radius
    double size; ///< of a mote, in the radii of the stream
    double spread = 0; ///< how far from the middle of the stream they fly
    double fan = 0; ///< the angle by which they turn away from it
    bool sheath = false; ///< they lie behind the light of the stream
};
}
