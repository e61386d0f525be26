#pragma once
#include "studio/fighter/Scripts.h"

/// How fast the cues carry a fighter, or what he has sent off, on each frame from `first` to `last`: pixels a tick, as the game
/// moves him, dashes aside. `walk` is how fast he walks, `speed` how fast he comes to the first frame.
std::vector<Point> speedsOn(const ClipScripts& scripts, int first, int last, double walk, Point speed = {});
