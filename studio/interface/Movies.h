#pragma once
#include "studio/draw/Look.h"
#include "studio/movie/MovieBuilder.h"

/// The interface movies, one function and one file each.
void drawCommonUi(MovieBuilder& movie, const Cast& cast); ///< what several screens share
void drawFight(MovieBuilder& movie); ///< bars, gauges, counters and banners of a fight
void drawSelect(MovieBuilder& movie);
void drawSetting(MovieBuilder& movie, const Cast& cast);
void drawTitle(MovieBuilder& movie, const Cast& cast);
void drawGameOver(MovieBuilder& movie);
void drawHowToPlay(MovieBuilder& movie, const Cast& cast);
void drawLoading(MovieBuilder& movie);
void drawWinUi(MovieBuilder& movie); ///< play between two devices
