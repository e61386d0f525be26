#pragma once
#include <span>
#include <string>

// What an author finds out about fighters by letting the real game play their files. Those that return say whether all is well.

/// Prints what the rehearsal of each finds wrong, and what a player would miss.
bool tryFighters(const std::string& root, std::span<const std::string> fighters);
/// Lets the computer play each against the cast; prints his share of the rounds, and the game's complaints.
bool holdTournament(const std::string& root, std::span<const std::string> fighters);
/// Saves a row of the game's pictures for each super and skill of "M010", or of a later form, "M010/2".
void filmFighter(const std::string& root, const std::string& fighter, const std::string& path);
