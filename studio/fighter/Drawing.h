#pragma once
#include "studio/draw/Pen.h"
#include "studio/drawings/Staging.h"
#include <string>

/// What hits instead of a limb, flies as a bullet or is only seen, as a fighter's file names it in one word:
/// "bell", "circles.owl:22+30^40*5>200#FFCC00". studio/drawings/README.md lists them. Nothing here draws; Shots does.
struct Drawing {
    using Place = drawings::Staging::Place;

    /// Throws std::runtime_error with the reason, and the nearest known name.
    static Drawing read(std::string_view word);
    std::string text() const;
    /// Of all that stands behind the `=` or the dot, and of the lives before it.
    static std::vector<std::string> names();
    static std::vector<std::string> lives();

    std::string name; ///< empty: no drawing
    std::string life; ///< of a thing; empty: the one that suits it best
    double size = 0; ///< `:` a radius; 0: its usual one
    double ahead = 0, higher = 0; ///< `+` or `-`, `^`: from its usual place
    int number = 0; ///< `*`; 0: the usual one
    std::optional<double> path; ///< `>` it travels so far while it hits; without: as far as it does by itself
    std::optional<Colour> colour; ///< `#`; without: the fighter's

    bool empty() const { return name.empty(); }
    /// Its table row, with the usual size and the box of a single one.
    drawings::Staging staging() const;
    Place place() const { return staging().place; }
    /// It stays on the ground when whoever shows it is up in the air.
    bool isGrounded() const;
    bool suitsAsBullet() const { return staging().flies; }
    int count() const;
    /// Those of a row, which come one after the other; 1 for what moves a number of them by itself.
    int pieces() const;

    // In game units, for a blow of that power
    double radius(double power) const;
    double bulletRadius(double power) const;
    /// What hits on the first frame, round its place; `ahead` and `higher` are in it.
    Rect box(double power) const;
    /// Its place, from the feet of a fighter whose striking hand is at `hand`.
    Point placeFrom(const Point& hand, double power) const;
    /// How long it is under way when it hits for so many frames: after a short blow it goes on.
    int framesUnderWay(int hits) const;
    /// How far it travels in so many frames.
    double way(double power, int frames) const;
};
