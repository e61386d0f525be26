#pragma once
#include "studio/drawings/Sketch.h"

/// Parts that many things have.
namespace drawings {

/// Wool: an oval of bumps.
Outline fleece(double x, double y, double wide, double high, int bumps);
/// `grim` lowers a brow over it, towards the nose on the right.
void eye(Pen& pen, double x, double y, double radius, bool grim = false, Colour colour = white);
/// Four legs that trot.
void legs(Pen& pen, double back, double front, double top, double width, Colour colour, Colour hoof, double stir);
void spokedWheel(Pen& pen, double x, double y, double radius, Colour colour, double turn);
/// A pennant or flag from its pole at (x, y) to the right, with waves that run along it.
Outline cloth(double x, double y, double length, double high, double tip, double stir);
/// Up and down, 0 to 1 and back.
double lift(double stir, int times = 1);
void shine(Pen& pen, const Outline& points, double width = .07);
void flame(Pen& pen, Point at, double size, double stir);
/// Two curls of steam that rise and thin out, one after the other.
void steam(Pen& pen, Point at, double high, double stir);
void eyes(Pen& pen, Point at, double apart, double size, Colour colour);
Outline heart(double x, double y, double size);
void dotEyes(Pen& pen, double x, double y, double apart, double radius);
void cloud(Pen& pen, double x, double y, double radius, Colour colour);
void sprig(Pen& pen, double x, double y, double toX, double toY, Colour colour);
}
