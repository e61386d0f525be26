/*
 * Sends a JSON array as text: ["game_pause"] alone, or with the answer as a second element.
 */
#include "utils/hostMessage.h"
#include "platform/display/Stage.h"
#include <nlohmann/json.hpp>

void hostMessage(const std::string& moment, std::optional<bool> answer)
{
    auto message = nlohmann::json::array({moment});
    // Tests whether there is an answer, so a false one is sent too.
    if (answer) message.push_back(*answer);
    Stage::I().message("zq_message", message.dump());
}
