#pragma once
#include "studio/drawings/Sketch.h"
#include <functional>

/// What heavy things do to the ground, and how they go to pieces.
namespace drawings {

/// Draws in one piece, or in shards that fly apart and fall while `apart` runs from 0 to 1.
void breaking(cairo_t* c, double apart, const std::function<void()>& draw);
/// Until the end of the block nothing shows below the ground.
struct Ground {
    Ground(cairo_t* c, double size) : c(c)
    {
        cairo_save(c);
        cairo_rectangle(c, -size * 9, -size * 9, size * 18, size * 9);
        cairo_clip(c);
    }
    Ground(const Ground&) = delete;
    ~Ground() { cairo_restore(c); }
    cairo_t* c;
};

/// How a thing goes to pieces: the part of its place that it fills, and where the ground is, along `turn` (0: below).
struct Break {
    Rect area;
    double floor = 0, turn = 0;
    bool weightless = false; ///< light has no weight and no ink
};

/// The part of the area that is nearer to one site than to all others.
Outline shard(const std::vector<Point>& sites, const Point& own);
/// The drawing in shards that fly off and drop to the ground; `apart` 0 is whole, 1 is gone.
void shatter(cairo_t* c, const Break& how, double apart, int seed, const std::function<void()>& draw);
void groundShadow(cairo_t* c, double size, double height, double alpha = 1);
/// Broken ground round the foot of what came out of it; `up` from 0 to 1.
void rubble(cairo_t* c, double size, Colour colour, double up, int seed);
}
