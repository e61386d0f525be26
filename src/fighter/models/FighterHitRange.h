#pragma once
#include <array>
#include <string_view>

/// The boxes that tell the computer opponent how far each move reaches: names of areas in the action clip.
struct FighterHitRange {
    static constexpr std::string_view JUMP_ATTACK = "tkanmian", JUMP_SKILL = "tzmian", ATTACK = "kanmian", SKILL1 = "kj1mian",
                                      SKILL2 = "kj2mian", ZHAO1 = "zh1mian", ZHAO2 = "zh2mian", ZHAO3 = "zh3mian",
                                      BISHA = "bsmian", BISHA_AIR = "kbsmian", BISHA_UP = "sbsmian", BISHA_SUPER = "cbsmian";

    static constexpr std::array<std::string_view, 12> getALL()
    {
        return {JUMP_ATTACK, JUMP_SKILL, ATTACK, SKILL1, SKILL2, ZHAO1, ZHAO2, ZHAO3, BISHA, BISHA_AIR, BISHA_UP, BISHA_SUPER};
    }
};
