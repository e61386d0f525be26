#pragma once
#include "studio/draw/Look.h"
#include "studio/fighter/Scripts.h"

/// Chooses movements for blows: what a look's weapon does best, differently for every fighter.
class Choreography {
public:
    /// `taste` varies the choice.
    Choreography(const Look& look, unsigned taste);

    std::string blow(const ClipScripts::Hit& hit, bool inAir, bool diving, bool last);
    std::string flurry() const;
    std::string cast(bool upwards) const;
    std::string grab(int which) const { return which % 2 ? "throttle" : "grab"; }

private:
    struct Style;
    const Style& style_;
    unsigned next_;
};
