#pragma once
#include "harness/Fight.h"

/// The game that all figures are taken from: there can be only one in a program. It stands wherever the last one left it.
Fight& theGame();

/// Memory of the whole program, the renderer's included.
double megabytes();

/// What it took to get it to the title.
struct Start {
    double milliseconds;                ///< without the waits that a player sees: the game's clock costs nothing here
    double megabytes;
};
const Start& theStart();
