#pragma once
#include <string>
#include <vector>

/// A PNG file with a row for each drawing: its life beside a fighter, with the box that hits, and as a bullet.
/// A fighter's id among the words gives colour and theme to those behind it; without any drawing, all are shown once.
void drawDrawings(const std::string& root, const std::string& path, std::vector<std::string> words);
