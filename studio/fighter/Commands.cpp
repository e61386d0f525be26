/*
 * Accepts no command: whatever the words, it throws the usage line.
 */
#include "studio/Studio.h"
#include <stdexcept>

int studioCommand(const std::vector<std::string>&)
{
    throw std::runtime_error("usage: studio PROJECT ASSETS");
}
