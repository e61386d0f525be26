#pragma once
#include <string>

/// Makes the movie file of a fighter from movies/M009/M009.content and its scripts.
/// Throws std::runtime_error, with file, line and reason, when the scripts name what the content lacks.
void makeFighterMovie(const std::string& root, const std::string& fighter, const std::string& path);
