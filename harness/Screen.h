#pragma once
#include <string>

/// Opens the device with a screen that nobody sees, so that a test can look at what the game draws.
void openScreen(int width = 800, int height = 600);
/// Saves what the stage shows as a PNG file.
void shoot(const std::string& path);
