#pragma once
#include <string>

/// A first content file for a movie, read off its scripts: every sequence with its frames, a movement that fits to its blows and
/// the frames on which they land. "// label" before the first case of a sequence names it.
std::string draftContent(const std::string& root, const std::string& fighter);
