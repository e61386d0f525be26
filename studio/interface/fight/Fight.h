#pragma once
#include "studio/movie/MovieBuilder.h"

/// The parts of the fight's interface movie.
void drawTopBar(MovieBuilder& movie); ///< hpbar_mc and all that stands in it
void drawGauges(MovieBuilder& movie); ///< the super-move gauges: qbar_mc, and its mirror image for side 2
void drawBanners(MovieBuilder& movie); ///< startKOmc: rounds, knock-out, time over, draw, winner
