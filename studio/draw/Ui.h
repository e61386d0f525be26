#pragma once
#include "studio/draw/Paint.h"
#include <string>

/// The common hand of all screens: their colours, lettering, leaning panels, and the bell.
namespace ui {

constexpr Colour hue(unsigned code) { return {(code >> 16 & 255) / 255.0, (code >> 8 & 255) / 255.0, (code & 255) / 255.0}; }
inline constexpr unsigned nightCode = 0x1a1430, paperCode = 0xf8f1e0, goldCode = 0xffc93c, coralCode = 0xff6a4d,
                          blueCode = 0x35a7f0;
inline constexpr Colour night = hue(nightCode), paper = hue(paperCode), gold = hue(goldCode);
inline constexpr Colour coral = hue(coralCode), blue = hue(blueCode); ///< side 1 and side 2
inline constexpr Colour crimson = hue(0xc8283c), mint = hue(0x4fe0b8); ///< lost health, energy
inline constexpr Colour violet = hue(0x4a3f8a), dusk = hue(0x241a44); ///< backdrops
inline Colour side(int number) { return number == 1 ? coral : blue; }

/// Families as the system's fonts are named: headings and Chinese, capitals and digits, running text.
inline constexpr const char *heading = "Smiley Sans", *capitals = "Bebas Neue", *running = "Droid Sans Fallback";

struct Lettering {
    double size = 20;
    const char* font = heading;
    double align = 0; ///< 0 from x to the right, .5 round x, 1 up to x
    Colour colour = paper;
    std::vector<Colour> gradient = {}; ///< from top to bottom, in place of the colour
    double rim = 3;
    Colour rimColour = night;
    double spacing = 0;
    double slant = 0;
};
/// One line of UTF-8 text on the base line y. Answers its width.
double text(cairo_t* c, double x, double y, const std::string& line, const Lettering& style);
double textWidth(const std::string& line, const Lettering& style);
/// The letters as the current path.
void textPath(cairo_t* c, double x, double y, const std::string& line, const Lettering& style);

/// The leaning box of all panels: `lean` moves the upper edge to the right, in heights.
std::vector<Point> leaning(const Rect& rect, double lean = .35);
/// What shows of the face beside the health bar, in a picture of 102 by 64.
inline const std::vector<Point> barFace = leaning({18, 1, 82, 62}, -.28);
void outline(cairo_t* c, const std::vector<Point>& points);
/// A flat shape with a rim and sharp corners.
void plate(
    cairo_t* c, const std::vector<Point>& points, Colour colour, double rim = 2.2, Colour rimColour = night, double alpha = 1);
/// A leaning box with a lit upper and a dark lower edge: what can be chosen.
void panel(cairo_t* c, const Rect& rect, Colour colour, double lean = .35, double rim = 3);
/// The filling of a gauge: glossy, its colours from top to bottom.
void bar(cairo_t* c, const Rect& rect, const std::vector<Colour>& colours, double lean = .35);
/// Soft leaning stripes over a rectangle.
void stripes(cairo_t* c, const Rect& rect, Colour colour, double alpha, double width = 44, double lean = .35);
/// A key of a keyboard about (0, 0), ready for its letter.
void keyCap(cairo_t* c, double width);
/// What the keys do here, in one line from x on, at the height 0.
void hint(cairo_t* c, double x, const std::string& chinese, const std::string& english);
/// What Escape does here, in one line round (0, 0).
void escapeHint(cairo_t* c, const std::string& chinese, const std::string& english);
/// The sign of what has no end, about (0, 0), `size` from its middle to either side.
void endless(cairo_t* c, double size, double width, Colour colour);

inline constexpr Colour brass = hue(0xf5b637), jade = hue(0x4fc98c);
/// The bell of the game, hanging from (0, 0): 100 wide, 96 high with its clapper.
void bell(cairo_t* c, double x, double y, double scale, Colour metal = brass);
/// The game's name round (0, 0), in both scripts about 370 wide and 150 high.
void gameName(cairo_t* c);
void chineseName(cairo_t* c);
void englishName(cairo_t* c);
}
