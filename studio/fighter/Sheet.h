#pragma once
#include <string>

/// Draws a contact sheet of a fighter's movie: every sequence with a few of its frames, posed and drawn by the code of the game.
void drawSheet(const std::string& root, const std::string& fighter, const std::string& path, bool boxes);
