#pragma once
#include "studio/Studio.h"
#include <filesystem>

std::vector<Product> allProducts(const std::string& root);
/// Makes those that are missing or out of date, on all cores. True when everything could be made.
bool makeAssets(const std::string& root, const std::filesystem::path& assets, const std::vector<Product>& products);
