#pragma once
#include <span>
#include <string>

/// Draws a line of pictures for each word such as "M009:jab", or "M005.2:cut" for a second form.
void drawActs(const std::string& root, std::span<const std::string> words, const std::string& path);
