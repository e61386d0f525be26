#pragma once
#include "studio/draw/Look.h"
#include "studio/movie/MovieBuilder.h"

/// Draws all parts of a look and adds them as a figure of that name.
void addFigure(MovieBuilder& movie, const std::string& name, const Look& look);
