#pragma once
#include "studio/fighter/Storyboard.h"

/// Checks a fighter's cues with the game's own table: names, arguments, and the labels, blows, faces and clips that they name.
/// Throws std::runtime_error with file, line, reason and the nearest name, one line for each mistake.
void checkScripts(const std::string& root, const Storyboard& board);
