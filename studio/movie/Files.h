#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <vector>

/// Both throw std::runtime_error with the path when the file can't be read or written.
std::vector<uint8_t> readFile(const std::string& path);
void writeFile(const std::string& path, std::span<const uint8_t> bytes);
