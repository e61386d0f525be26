#pragma once
#include "platform/figure/Pose.h"
#include "studio/draw/Look.h"

/// What the skeleton needs to know of a look.
file::Body bodyOf(const Look& look);

/// Draws a posed fighter: feet at (0, 0), facing right, about 215 units high (4 units to a game unit).
void figure(cairo_t* c, const Pose& pose, const Look& look, Colour tint = white, double fine = 1);

struct PortraitStyle {
    double zoom = 2.35;
    Pose::Mood mood = Pose::Mood::Calm;
    bool background = true;
    double x = .52, y = .505;           ///< where the head stands, as a share of the picture
};
/// The head and shoulders of a fighter, filling width x height from (0, 0).
void portrait(cairo_t* c, const Look& look, double width, double height, const PortraitStyle& style = {});
