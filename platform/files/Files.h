#pragma once
#include <cstddef>
#include <filesystem>
#include <string>
#include <vector>

/// The folder of the program, in which assets/ lies.
const std::filesystem::path& programFolder();
/// Both throw std::runtime_error when the file cannot be read.
std::vector<std::byte> readFile(const std::filesystem::path& path);
std::string readText(const std::filesystem::path& path);
