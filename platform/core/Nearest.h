#pragma once
#include <string>
#include <string_view>
#include <vector>

/// For a message about a name that nobody knows: `; did you mean "cut"?`, or nothing where no known one is near.
std::string didYouMean(std::string_view name, const std::vector<std::string>& known);
/// Throws std::runtime_error: `there is no movement "kut"; did you mean "cut"?`
[[noreturn]] void refuseName(std::string_view kind, std::string_view name, const std::vector<std::string>& known);
