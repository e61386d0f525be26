#pragma once
#include "studio/Studio.h"

/// The three faces of a fighter: grid cell, select screen, fight bar.
std::vector<Product> faceProducts(const std::string& root, const std::string& fighter);
