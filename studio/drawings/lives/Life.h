#pragma once
#include "studio/drawings/Staging.h"
#include "studio/drawings/lives/Actor.h"

namespace drawings {

/// Moves any thing from its coming to its going.
struct Life {
    struct Moment {
        double age; ///< from 0 to 1
        int count; ///< of things
        double way; ///< radii that the whole of it travels while it strikes
    };

    const char* name;
    void (*show)(Actor& actor, const Moment& now);
    Staging staging;
    int count = 0; ///< the usual number of things; 0: it moves one, and a number repeats all of it
};

std::vector<Life> lives();
}
