#pragma once
#include "studio/draw/Effects.h"
#include "studio/draw/Paint.h"

/// What stages are painted with: flat tones without an outline, so that the outlined fighters stand out.
/// x and y are the middle of a thing's foot unless a line says otherwise.

// ---- sky and distance

/// A disc with soft light round it.
void sun(cairo_t* c, double x, double y, double radius, Colour colour, double glow = 2.6);
void stars(cairo_t* c, int count, double alpha = .9);
/// A flat-bottomed bank, lit from above; x, y is the middle of its lower edge.
void cloud(cairo_t* c, double x, double y, double width, Colour colour, int seed = 0);
/// Hills, or peaks with sunny flanks, from x 0 to `width`, filled down to y 660.
struct Ridge {
    double y, height, step = 60;
    int seed = 0;
    bool jagged = false;
    std::optional<Colour> lit = {};
};
void ridge(cairo_t* c, double width, const Ridge& form, Colour colour);
/// Mist that is thickest at y.
void haze(cairo_t* c, double width, double y, double height, Colour colour, double alpha = .8);

// ---- plants

void tree(cairo_t* c, double x, double y, double height, Colour leaf, Colour trunk, int seed = 0);
void pine(cairo_t* c, double x, double y, double height, Colour colour, std::optional<Colour> snow = {});
/// Tufts along y from x 0 to `width`.
void grass(cairo_t* c, double width, double y, double height, Colour colour, int count, int seed = 0);

// ---- buildings

/// A sweeping roof; x, y is the middle of its lower edge.
void roof(cairo_t* c, double x, double y, double width, double height, Colour colour);
struct House {
    double width, height;
    Colour wall, roof;
    std::optional<Colour> lamp = {};
    int floors = 1, seed = 0;
};
void house(cairo_t* c, double x, double y, const House& form);
/// x is its left edge.
void post(cairo_t* c, double x, double top, double width, double foot, Colour colour);

// ---- things

void barrel(cairo_t* c, double x, double y, double height, Colour colour);
void crate(cairo_t* c, double x, double y, double size, Colour colour);
/// Hangs from (x, y), which is where a swinging one turns.
void lantern(cairo_t* c, double x, double y, double radius, Colour colour, double string = 8);
void bell(cairo_t* c, double x, double y, double height, Colour colour);
/// A cloth that hangs from a yard and waves; phase 0 to 1 goes round.
void banner(
    cairo_t* c, double x, double y, double width, double height, Colour colour, double phase, std::optional<Colour> sign = {});
/// Flies to the right; x, y is its middle.
void bird(cairo_t* c, double x, double y, double size, Colour colour, double phase);

// ---- people who watch

/// Somebody who stands and looks on, 50 to 60 high; phase 0 to 1 goes round.
void watcher(cairo_t* c, double x, double y, int look, double shade, double phase);
/// Heads and shoulders along the lower edge of the screen, seen from behind.
void heads(cairo_t* c, double from, double to, double y, Colour colour, int seed = 0);

// ---- the ground

enum class Floor { Planks, Lines };
/// The walking ground from its far edge y down, seen from a little above.
void ground(cairo_t* c, double width, double y, Colour colour, int columns, Floor kind, Colour edge);
