#pragma once
#include "studio/draw/Pen.h"
#include "studio/movie/MovieBuilder.h"

/// Makes the clip `name`: a full-screen ground for quiet screens, with stripes that drift across it.
void drawBackdrop(MovieBuilder& movie, const std::string& name, Colour top, Colour bottom);
