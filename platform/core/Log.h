#pragma once
#include <functional>
#include <string>
#include <string_view>

/// The developers' trace: one line to standard error; players never see it.
void trace(std::string_view line);
/// Takes the lines instead (tests read them); an empty function gives them back to standard error.
void traceTo(std::function<void(std::string_view)> sink);
