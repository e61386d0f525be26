#pragma once
#include "platform/core/Geometry.h"
#include "platform/figure/Pose.h"
#include "studio/draw/Look.h"
#include <functional>

/// Draws one rigid part in its own space: the pivot is (0, 0), a limb points down, the front of the body is to the right.
/// `bend` curves cloth.
void drawPart(Pen& pen, const Look& look, file::BodyPart part, double bend = 0);

/// Carries a point of a drawing into the space of its part.
using Fit = std::function<Point(double x, double y)>;

class Trunk;
/// The strokes of one name of content/figures/shapes.json; nothing for an unknown one.
void drawStrokes(Pen& pen, const Look& look, const std::string& name, const Fit& fit, const Trunk* trunk = nullptr);
void drawStrokes(Pen& pen, const Look& look, const std::string& name, double widen = 1);

void drawHead(Pen& pen, const Look& look, Pose::Mood mood);
void drawBackHair(Pen& pen, const Look& look);
void drawChest(Pen& pen, const Look& look, double turn);
void drawPelvis(Pen& pen, const Look& look);
void drawBelt(Pen& pen, const Look& look);
