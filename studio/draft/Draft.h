#pragma once
#include "studio/play/Trial.h"

/// Completes the text of a fighter's file: frames for its labels, movements, blows and drawings for every sequence that has no
/// range yet, clips and faces that its cues name. What an author wrote stays; `anew` takes all ranges out first.
/// Throws std::runtime_error, with file, line and reason, for cues that the game does not understand.
std::string draftFighter(Trial& trial, const std::string& root, const std::string& fighter, const std::string& text, bool anew);
