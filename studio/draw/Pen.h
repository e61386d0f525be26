#pragma once
#include <cairo.h>
#include <optional>
#include <string_view>
#include <vector>

struct Colour {
    double red = 0, green = 0, blue = 0;

    Colour operator*(const Colour& other) const { return {red * other.red, green * other.green, blue * other.blue}; }
};
inline constexpr Colour white{1, 1, 1};
/// The one line colour of all drawings: never black.
inline constexpr Colour ink{.10, .065, .145};

/// From "#rrggbb"; throws std::runtime_error for anything else.
Colour rgb(std::string_view hex);
/// amount < 0: towards cool shadow; > 0: towards warm light, less for dark colours.
Colour tone(Colour colour, double amount);
/// From one colour to another, share 0 to 1.
Colour blend(Colour from, Colour to, double share);

/// A point of an outline; a sharp one is a corner, the others lie on a smooth curve.
struct Knot {
    double x = 0, y = 0;
    bool sharp = false;
};
using Outline = std::vector<Knot>;

/// Makes the smooth curve through the points the current path.
void path(cairo_t* c, const Outline& points, bool closed = true);
/// One strand from its root to a sharp tip.
Outline lock(double x0, double y0, double x1, double y1, double width, double bend = 0);

/// How a shape catches the light: a shadow edge on the far side, a thin lit edge on the near one.
struct Shading {
    double x = 5, y = -3;               ///< shift towards the light; its length is the width of the shadow. (0, 0): flat colour
    double dark = -.5, lit = .5;
    std::optional<double> cut = {};     ///< no outline above this y, so that a limb grows out of its parent
};
inline constexpr Shading flatLight{0, 0, 0, 0};

/// Draws outlined shapes in flat tones, the way everything in the game with an outline is drawn.
class Pen {
public:
    explicit Pen(cairo_t* c, bool silhouette = false, Colour tint = white, double fine = 1)
        : c(c), silhouette(silhouette), tint(tint), fine(fine) {}

    cairo_t* const c;
    bool silhouette;                    ///< draws bare ink shapes only
    Colour tint;                        ///< multiplies every colour
    double fine;                        ///< scales all line widths

    void shape(const Outline& points, Colour colour, double line = 2.6, const Shading& shading = {});
    void flat(const Outline& points, Colour colour, double line = 0) { shape(points, colour, line, flatLight); }
    void line(const Outline& points, double width = 1.5, Colour colour = ink);
    void dot(double x, double y, double radius, Colour colour, double stretch = 1);
    /// Strands of hair, fur or feathers: one common outline, then each with a thin inner line. The cap has no inner line.
    void locks(const std::vector<Outline>& strands, Colour colour, double line = 2.6, const Outline* cap = nullptr);
    /// Draws only inside the outline until `end`.
    void clip(const Outline& points);
    void end() { cairo_restore(c); }

private:
    void source(Colour colour);
    void stroke(double width, Colour colour, bool keep = false);
};
