#pragma once
#include "studio/drawings/Sketch.h"
#include <functional>

/// What heavy things do to the ground, and how they go to pieces.
namespace drawings {

/// From now on nothing shows below `y`, for a drawing of that radius.
void clipGround(cairo_t* c, double y, double size = 1);

/// Until the end of the block nothing shows below the ground.
class Ground {
public:
    Ground(cairo_t* c, double size);
    Ground(const Ground&) = delete;
    ~Ground() { cairo_restore(c_); }

private:
    cairo_t* c_;
};

/// How a thing goes to pieces: the part of its place that it fills, and where the ground is, along `turn` (0: below).
struct Break {
    Rect area;
    double floor = 0, turn = 0;
    bool weightless = false; ///< light has no weight and no ink
};

/// The drawing in shards that fly off and drop to the ground; `apart` 0 is whole, 1 is gone.
void shatter(cairo_t* c, const Break& how, double apart, int seed, const std::function<void()>& draw);
/// The same for what is drawn round (0, 0) with a radius of 100.
void breaking(cairo_t* c, double apart, const std::function<void()>& draw);
void groundShadow(cairo_t* c, double size, double height, double alpha = 1);
/// Broken ground round the foot of what came out of it; `up` from 0 to 1.
void rubble(cairo_t* c, double size, Colour colour, double up, int seed);
}
