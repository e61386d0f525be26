#pragma once
#include <string>

/// Writes the movie of everything that flashes in a fight: the effects, their sounds, and the close-up of a super move.
void makeEffectMovie(const std::string& root, const std::string& path);
