#pragma once
#include <string>

/// Saves what a clip of a movie file shows on one frame, as the game draws it on a screen of 800 by 600.
void showClip(const std::string& movie, const std::string& symbol, int frame, const std::string& picture);
