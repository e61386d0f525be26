#pragma once
#include <string>
#include <string_view>
#include <vector>

/// For a message about a name that nobody knows: `; did you mean "cut"?`, or nothing where no known one is near.
std::string didYouMean(std::string_view name, const std::vector<std::string>& known);
