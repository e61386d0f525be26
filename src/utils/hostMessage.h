#pragma once
#include <optional>
#include <string>

/// Tells the host of a moment of the game, such as "game_pause"; a question's end comes with its answer.
void hostMessage(const std::string& moment, std::optional<bool> answer = {});
