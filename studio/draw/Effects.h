#pragma once
#include "studio/draw/Pen.h"

/// Effects as drawings. Each stands at (0, 0) and faces right; `size` is a radius, `age` runs from 0 to 1.
/// They are flat shapes with a deep rim, which keeps them readable on light ground, and soft light round them.

/// From 0 to 1: looks random, and is the same every time.
double scatter(int i, int seed = 0);
/// The rim of a bright colour: same hue, darker and fuller.
Colour deep(Colour colour);
/// The colour towards white.
inline Colour hot(Colour colour, double amount) { return blend(colour, white, amount); }

void fill(cairo_t* c, const Outline& points, Colour colour, double alpha = 1);
/// Soft added light.
void light(cairo_t* c, double x, double y, double radius, Colour colour, double alpha = 1);

/// A blow's arc: its head runs ahead, the tail follows and thins out. Angles in degrees, 0 in front, 90 below.
void slash(cairo_t* c, double size, Colour colour, double age, double from = -115, double to = 50, double thickness = .34);
/// A hard star that opens at once and burns out from the middle, and shards that fly on.
void burst(cairo_t* c, double size, Colour colour, double age, int seed = 0, int points = 9);
/// A shock ring: flat on the ground (.34) or upright (1).
void ring(cairo_t* c, double size, Colour colour, double age, double flatness = .34);
/// Tongues that rise, bend and break off.
void fire(cairo_t* c, double size, Colour colour, double age, int seed = 0);
/// Crystals that shoot out, stand, and splinter. On the ground none points down.
void ice(cairo_t* c, double size, Colour colour, double age, int seed = 0, bool grounded = false);
/// One jagged line that thins out towards its end.
void bolt(cairo_t* c, double x0, double y0, double x1, double y1, double width, Colour colour, double alpha = 1, int seed = 0,
          int forks = 2);
void lightning(cairo_t* c, double size, Colour colour, double age, int seed = 0);
/// Slabs burst out of the ground and fall back; drawn with ink like the fighters.
void stone(cairo_t* c, double size, Colour colour, double age, int seed = 0);
/// An energy ball with turning crescents and a pulse; loops.
void ball(cairo_t* c, double size, Colour colour, double age, int seed = 0);
/// A flying crescent with streaks behind it.
void wave(cairo_t* c, double size, Colour colour, double age, int seed = 0);
/// A straight ray; `size` is half its thickness. Opens in the first tenth and closes in the last.
void beam(cairo_t* c, double size, Colour colour, double age, double length = 600, int seed = 0);
/// Light out of the ground, fading upwards; `size` is half its width.
void pillar(cairo_t* c, double size, Colour colour, double age, double height = 460, int seed = 0);
/// Rolls out along the ground to both sides.
void dust(cairo_t* c, double size, Colour colour, double age, int seed = 0);
void smoke(cairo_t* c, double size, Colour colour, double age, int seed = 0);
/// Flames round a standing fighter, hollow where he stands; `size` is half his height; loops.
void aura(cairo_t* c, double size, Colour colour, double age, int seed = 0);
/// Speed lines behind a thrust or a dash.
void lines(cairo_t* c, double size, Colour colour, double age, int seed = 0);
