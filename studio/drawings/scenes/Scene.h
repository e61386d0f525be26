#pragma once
#include "studio/drawings/Easel.h"
#include "studio/drawings/Staging.h"

namespace drawings {

/// A drawing that lives by itself: it comes, strikes and goes while `age` runs from 0 to 1. It stands at (0, 0) and faces right;
/// `size` is a radius, and `seed` gives variety.
struct Scene {
    const char* name;
    void (*draw)(cairo_t* c, double size, Colour colour, double age, int seed);
    Staging staging;
    Point shift = {}; ///< of its (0, 0) and its box from its place, in radii

    /// `size` is its radius in game units.
    Sprites at(const Easel& easel, double size, double age, int seed) const;
};

// The families, each in a file of its name
std::vector<Scene> waters();
std::vector<Scene> seafarers();
std::vector<Scene> falling();
std::vector<Scene> masonry();
std::vector<Scene> fists();
std::vector<Scene> beasts();
std::vector<Scene> plants();
std::vector<Scene> shadows();
std::vector<Scene> papers();
std::vector<Scene> cords();
std::vector<Scene> theatre();
std::vector<Scene> heavens();
std::vector<Scene> weather();
}
