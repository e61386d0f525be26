#pragma once
#include "studio/draw/Effects.h"
#include "studio/draw/Paint.h"
#include <algorithm>
#include <cmath>
#include <functional>
#include <numbers>

/// What every drawing is sketched with: time, outlines, the usual inks, and a place of its own for each part.
namespace drawings {

inline constexpr double pi = std::numbers::pi;

// ---- time

inline double unit(double value) { return std::clamp(value, 0.0, 1.0); }
/// How much of the time between two ages is over, 0 to 1.
inline double span(double age, double from, double to) { return unit((age - from) / (to - from)); }
/// With a soft start and end.
inline double smooth(double share) { return share * share * (3 - 2 * share); }
inline double ramp(double age, double from, double to) { return smooth(span(age, from, to)); }
/// Up and down again.
inline double arch(double share) { return 4 * share * (1 - share); }
/// To and fro in one round: 1, -1 at half time, and back.
inline double swing(double stir) { return std::cos(stir * 2 * pi); }
/// Shoots past its goal and settles there.
double spring(double share);
/// Swings to and fro and calms down.
double tremble(double since, double speed, double calm);

// ---- outlines

Knot polar(double radius, double angle, bool sharp = false);
Knot between(const Knot& from, const Knot& to, double share);
Outline oval(double x, double y, double wide, double high, double turn = 0);
inline Outline circle(double x, double y, double radius) { return oval(x, y, radius, radius); }
/// A rectangle with sharp corners, and one with round ones.
Outline slab(double left, double top, double right, double bottom);
Outline block(double left, double top, double right, double bottom, double corner = .05);
Outline star(double x, double y, double radius, int points, double inner, double turn = 0);
/// A band along a way; `width` is asked from 0 to 1 along it.
Outline ribbon(const Outline& way, const std::function<double(double)>& width);
/// The same from one width to another: a strip has square ends, a tube round ones.
Outline strip(const Outline& way, double from, double to);
inline Outline strip(const Outline& way, double width) { return strip(way, width, width); }
Outline tube(const Outline& way, double from, double to);
/// `half` runs from top to bottom on the right side.
Outline mirrored(Outline half);
Outline scaled(Outline points, double size);
/// Scaled round its own middle.
Outline grown(Outline points, double factor);
Outline turned(Outline points, const Knot& hinge, double angle);

// ---- inks, for what is drawn with a radius of 1

inline constexpr double thick = .06, thin = .033;
inline constexpr Shading rounded{.15, -.09, -.5, .5}, slim{.065, -.045, -.45, .47};
inline constexpr Colour cream{1, .95, .83}, paper{.98, .93, .8}, gold{1, .76, .25}, red{.9, .23, .21}, rose{.97, .55, .58},
    flesh{1, .82, .66}, green{.42, .72, .28}, wood{.66, .43, .26}, steel{.7, .77, .88}, iron{.36, .4, .52};

/// A line with an edge of ink.
void rod(Pen& pen, const Outline& points, double width, Colour colour, double edge = thick * .9);
/// A star of light on something that shines.
void glint(Pen& pen, double x, double y, double radius);

/// One of the tones in which power is drawn, from the deep rim to the hot core.
struct Layer {
    double size;
    Colour colour;
};
struct Puff {
    double x, y, radius;
};

// ---- until the end of a block

/// (0, 0) is elsewhere, and the measure another.
class Local {
public:
    struct Where {
        double x = 0, y = 0, turn = 0, size = 1;
        double squash = 0; ///< wider and lower by that share
        double wide = 1, high = 1; ///< below 0: mirrored
    };
    Local(cairo_t* c, const Where& where);
    Local(const Local&) = delete;
    ~Local() { cairo_restore(c_); }

private:
    cairo_t* c_;
};

/// What is drawn stands before whom the scene closes round; its staging has to say `front`, or it doesn't show at all.
/// Thin parts only: one should see him.
class Front {
public:
    explicit Front(cairo_t* c);
    Front(const Front&) = delete;
    ~Front() { cairo_restore(c_); }

private:
    cairo_t* c_;
};

/// All that is drawn shows as one picture, with an alpha.
class Veil {
public:
    Veil(cairo_t* c, double alpha);
    /// Out of the sky: nothing shows above the first height, and everything below the second.
    Veil(cairo_t* c, double from, double to);
    Veil(const Veil&) = delete;
    ~Veil();

private:
    cairo_t* c_;
    cairo_pattern_t* mask_;
};
}
