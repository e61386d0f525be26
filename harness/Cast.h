#pragma once
#include <string>
#include <vector>

/// Fills the select grid with made-up fighters: rows of names, an empty one leaves a gap. Their faces are those of a real one.
void showCast(const std::vector<std::vector<std::string>>& rows);
/// So many fighters, "F001" and on, in rows of 15.
std::vector<std::vector<std::string>> crowd(int fighters);
