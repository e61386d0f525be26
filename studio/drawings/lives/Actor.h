#pragma once
#include "studio/drawings/Easel.h"
#include "studio/drawings/things/Thing.h"

namespace drawings {

/// What a life moves about: a thing in a few pictures, with the shadow, dust and sparks round it. Lengths are radii, and
/// (0, 0) is on the ground. Whatever has an `age` shows only while that is between 0 and 1.
class Actor {
public:
    /// How a thing stands at one moment.
    struct Pose {
        double x = 0, y = 0; ///< its foot
        double grown = 1;
        double turn = 0; ///< round its middle
        double lean = 0; ///< round its foot
        double squash = 0; ///< below 0: stretched
        double stir = 0; ///< any number of rounds
    };

    /// `size` is the thing's radius in game units.
    Actor(const Easel& easel, const Thing& thing, double size) : easel_(easel), thing_(thing), size_(size) { }

    void show(const Pose& pose);
    /// The turn with which it flies in a direction after so many radii: tip first, head over heels, or nearly upright.
    double bearing(double heading, double flown) const;
    /// In pieces, which fly off and drop on the ground; `apart` 0 is whole, 1 is gone.
    void pieces(const Pose& pose, double apart, double force = 1);

    /// On the ground below it; smaller and paler the higher it is.
    void shadow(const Point& at, double height, double alpha = 1, double grown = 1);
    void hole(double open);
    /// Speed lines, from its middle back to where that was.
    void trail(const Point& head, const Point& tail, double width);
    void dust(double x, double radius, double age);
    /// Where something was a moment ago.
    void puff(const Point& at, double radius, double age);
    void burst(const Point& at, double radius, double age);
    /// Flat on the ground (.2) or upright (1).
    void ring(const Point& at, double radius, double flatness, double age);
    void glow(const Point& at, double radius, double alpha);

    Sprites shown;

private:
    using Painter = std::function<void(cairo_t*, double age)>;
    void paint(cairo_t* c, double stir) const;
    void add(const std::string& name, const Rect& reach, double pixels, const Place& place, const MovieBuilder::Drawing& draw);
    void addFilm(const std::string& name, int pictures, double age, const Place& place, const Painter& draw);

    const Easel& easel_;
    const Thing& thing_;
    const double size_;
};
}
