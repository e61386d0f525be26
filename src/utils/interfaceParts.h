#pragma once
#include "utils/MoviePart.h"
#include <map>

/// The files of the interface movies, and all that the screens need of each. It is checked when they are loaded,
/// so a screen uses what stands here without asking.
std::map<std::string, std::vector<MoviePart>> interfaceParts();
