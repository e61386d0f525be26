#pragma once
#include "studio/draw/Look.h"
#include "studio/drawings/Easel.h"
#include "studio/drawings/Staging.h"
#include "studio/drawings/powers/Theme.h"

namespace drawings {

/// Bare force, such as a beam or a blaze: a short film that hits from its first picture to its last.
struct Power {
    struct Painting {
        cairo_t* c;
        double size, age; ///< age from 0 to 1
        Colour colour;
        const Theme& theme;
        const Look& look;
    };

    const char* name;
    int pictures;
    Staging::Course course;
    Staging::Place place;
    Rect reach, box; ///< what is drawn and what hits, in radii
    void (*draw)(const Painting&);

    Staging staging() const;
    /// What is seen on one of so many frames, counted from 0.
    Sprite on(const Easel& easel, int frame, int frames, const Theme& theme, const Look& look) const;
};

/// Made of the stuff of the fighter's theme.
std::vector<Power> themedPowers();
/// Fire, ice, stone and the like, which are the same for all.
std::vector<Power> elements();
}
