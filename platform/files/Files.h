#pragma once
#include <cstddef>
#include <filesystem>
#include <vector>

/// The folder of the program, in which assets/ lies.
const std::filesystem::path& programFolder();
/// Throws std::runtime_error when the file cannot be read.
std::vector<std::byte> readFile(const std::filesystem::path& path);
