#pragma once
#include <cstddef>
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

/// The folder of the program, in which assets/ lies.
const std::filesystem::path& programFolder();
/// Both throw std::runtime_error when the file cannot be read.
std::vector<std::byte> readFile(const std::filesystem::path& path);
/// Without the byte order mark and the carriage returns that some editors write.
std::string readTextFile(const std::filesystem::path& path);
/// Writes a new file and puts it in the old one's place, so that a crash loses nothing. Throws when that failed.
void writeFile(const std::filesystem::path& path, std::string_view text);
