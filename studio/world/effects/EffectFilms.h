#pragma once
#include "studio/draw/Effects.h"
#include <functional>
#include <string>
#include <vector>

/// One clip of the effect movie, drawn frame by frame. It stands where the effect plays and faces right.
struct EffectFilm {
    std::string clip;
    int frames;                                             ///< 30 a second
    double reach;                                           ///< nothing is drawn further from (0, 0)
    std::function<void(cairo_t* c, double age)> draw;       ///< age runs from 0 to 1
    double scale = 1.2;                                     ///< pixels a unit
    int loop = 0;                                           ///< so many frames go round while the effect lasts; the others end it
};

/// Blows that land: round, since each shows at a random turn.
std::vector<EffectFilm> hitFilms();
/// Blows that a guard stops; the hitter stands to the left.
std::vector<EffectFilm> guardFilms();
/// Steps, jumps and falls; (0, 0) is on the ground.
std::vector<EffectFilm> groundFilms();
/// Super moves, the last blow, and what burns on a hurt fighter.
std::vector<EffectFilm> powerFilms();
