/*
 * Turns the facts about a blow into the name of a move. The constructor picks one row of a fixed
 * table by the look's weapon, and blow() picks a list from that row and steps through it. One
 * counter, begun at `taste`, serves all the lists, so the result depends on the order of the
 * calls.
 */
#include "studio/fighter/Choreography.h"

struct Choreography::Style {
    const char* weapon;
    std::vector<const char*> light, heavy, lift, air;
    const char *dive, *flurry;
};

Choreography::Choreography(const Look& look, unsigned taste)
    : style_([&]() -> const Style& {
        // Static, because style_ keeps a reference into the table.
        static const Style styles[]{{"fist", {"jab", "cross_punch", "front_kick", "hook", "elbow", "knee"},
                                        {"spin_kick", "palm_strike", "axe_kick", "twin_palm"}, {"uppercut", "high_kick"},
                                        {"air_punch", "air_spin"}, "dive_kick", "flurry"},
            {"blade", {"cut", "wide_slash", "rising_slash"}, {"lunge_thrust", "spin_slash", "draw_cut"}, {"rising_slash"},
                {"air_cut"}, "air_cut", "thrust_flurry"},
            {"heavy", {"heavy_swing", "heavy_lift"}, {"ground_slam", "heavy_swing"}, {"heavy_lift"}, {"air_cut"}, "air_cut",
                "spin_slash"},
            {"pole", {"poke", "pole_sweep", "wide_slash"}, {"twirl", "lunge_thrust"}, {"rising_slash", "twirl"}, {"air_cut"},
                "air_cut", "thrust_flurry"},
            {"caster", {"palm_strike", "cross_punch", "front_kick"}, {"cast_forward", "burst_out"}, {"cast_up"}, {"air_punch"},
                "dive_kick", "flurry"}};
        for (const Style& style : styles)
            if (look.weaponKind == style.weapon) return style;
        // A weapon kind that has no row fights like a fist.
        return styles[0];
    }())
    , next_(taste)
{
}

std::string Choreography::blow(const ClipScripts::Hit& hit, bool inAir, bool diving, bool last)
{
    // With fists and a taste of 1, two light blows give cross_punch and front_kick; a lifting blow
    // after them takes 3 % 2 and gives high_kick. The lists must not be empty.
    const auto pick = [&](const std::vector<const char*>& moves) { return std::string(moves[next_++ % moves.size()]); };
    if (diving) return style_.dive;
    if (inAir) return pick(style_.air);
    // Asked before the knockdown, so a last blow that both lifts and knocks down gets a lifting
    // move.
    if (hit.lift < -3) return pick(style_.lift);
    return hit.knocksDown && last ? pick(style_.heavy) : pick(style_.light);
}

std::string Choreography::flurry() const { return style_.flurry; }
std::string Choreography::cast(bool upwards) const { return upwards ? "cast_up" : "cast_forward"; }
