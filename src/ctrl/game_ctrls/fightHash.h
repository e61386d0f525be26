#pragma once
#include <cstdint>

/// One number for the whole state of the fight. Two devices that play the same fight have the same one on the same frame.
uint64_t fightHash();
