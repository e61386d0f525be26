#pragma once
#include "platform/core/Geometry.h"

namespace drawings {

/// How a drawing takes part in a fight. Lengths are radii; an age runs from 0 to 1.
struct Staging {
    /// At the striking hand or weapon, ahead on the ground, round the fighter.
    enum Place { Hand, Ground, Body };
    /// What it does when its blow lasts longer than itself.
    enum Course {
        Once, ///< comes again
        Lasts, ///< goes to and fro through the ages in which it strikes
        Loops ///< goes round through them
    };
    struct Ages {
        double from = 0, to = 1;
    };

    double size = 0; ///< its usual radius in game units; 0: as strong as the blow
    Rect box; ///< what hits
    Ages strikes; ///< while it reaches as far as its box
    Place place = Ground;
    int frames = 30; ///< of its whole life, at its own pace
    Course course = Once;
    bool late = false; ///< the best comes last: a short blow hits at the end of its strike, not at the beginning
    double way = 0; ///< it travels so far while it strikes
    double alpha = 1; ///< less where it would hide the opponent for long
    bool front = false; ///< it closes round somebody: each `Front` in it stands before him
    bool flies = false; ///< makes a good bullet
    bool hovers = false; ///< at the height of whoever shows it, even when he is up in the air; else it stays on the ground
    double apart = 1.8; ///< each further one of a number adds so much to the box; below 0: at its back

    double strikingFrames() const { return (strikes.to - strikes.from) * frames; }
};
}
