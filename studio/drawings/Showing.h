#pragma once
#include "studio/drawings/Catalogue.h"

namespace drawings {

/// One drawing of the catalogue as a fighter shows it: what is seen of it at any moment.
class Showing {
public:
    /// `size` is its radius in game units.
    Showing(
        const Easel& easel, const Fighter& fighter, const Look& look, std::string_view name, std::string_view life, double size);

    /// Null unless it is one.
    const Power* power() const { return power_; }

    /// A power on one of so many frames, counted from 0.
    Sprites on(int frame, int frames) const;
    /// A scene or a thing.
    Sprites at(const Life::Moment& now) const;
    /// Any of them as a bullet round its own middle, on one of the frames that go round. What hovers leaves no trail.
    Sprites inFlight(int frame, int frames, bool hovers = false) const;

private:
    const Easel easel_;
    const Look& look_;
    const Theme& theme_;
    const double size_;
    const int seed_; // not everybody has the same constellation
    const Power* const power_;
    const Scene* const scene_;
    const Thing* const thing_;
    const Life* const life_;
};
}
