#pragma once
#include "studio/draw/Look.h"
#include <string>
#include <vector>

/// The road through arcade for the fighters of one series.
struct Ladder {
    struct Stage {
        std::vector<std::string> opponents;             ///< one of them comes
        std::string map;
        double health, attack;                          ///< of both sides; of the opponent
    };
    int series;
    std::vector<Stage> stages;
};

/// By content/arcade.json, with whoever is there: the other series first, champions at the end.
std::vector<Ladder> ladders(const std::string& root, std::vector<const Fighter*> present);
