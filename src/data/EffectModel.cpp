/*
 * Builds the table of effects that is looked up by id. Four functions each make a part; initlize
 * joins them, marks the small ones and looks up their clips and sounds, and the getters read the
 * result. A blow's number leads to hit_ or defense_ plus that number, and some hit entries name a
 * special entry, such as fire_ing, for the hurt fighter. The getters find nothing until initlize
 * has run.
 */
#include "data/EffectModel.h"
#include "ctrl/AssetManager.h"
#include <stdexcept>

namespace {
using Table = std::map<std::string, EffectVO, std::less<>>;

// Strength first, then milliseconds; the 400 matches the freeze of the entries that use them.
constexpr EffectVO::Shake HEAVY{6, 400}, GUARD{4, 400};
constexpr uint32_t WHITE = 0xffffff, FIRE = 0xffff67, ICE = 0xa3e5f5, ELECTRIC = 0x8288d2, STONE = 0xcccccc;

// The values follow the order of the fields in EffectVO, and those left out keep their defaults:
// break_def freezes for 500 milliseconds and shakes with strength 8 for as long.
Table namedEffects()
{
    return {
        {"bisha", {"XG_bs", "snd_bs", Blend::Add}},
        {"bisha_super", {"XG_cbs", "snd_cbs", Blend::Add}},
        {"dash", {"XG_rush", "snd_dash_air"}},
        {"dash_air", {"XG_rush_air", "snd_dash_air"}},
        {"jump", {"XG_jump", "snd_jump"}},
        {"jump_air", {"XG_jump_air", "snd_jump", Blend::Add}},
        {"touch_floor", {"XG_luodi", "snd_luodi"}},
        {"hit_floor", {"XG_hitfloor", "snd_hitfloor"}},
        {"hit_floor_low", {"xg_hitfloor_low", "snd_hitfloor_low"}},
        {"hit_floor_heavy", {"xg_hitfllor_heavy", "snd_hitfloor_heavy"}},
        {"hit_floor_yan", {"xg_hitfloor_yan", "", Blend::Lighten}},
        {"hit_end", {"xg_hitover"}},
        {"break_def", {"XG_mfdjx", "snd_mfdjx", Blend::Add, 500, {{8, 500}}}},
        {"fz_varsel", {"XG_fz_varsel_mc", "snd_dash"}},
        {"fz_tessic", {"XG_fz_tessic_mc", "snd_fz"}},
        {"replaceSp", {"XG_tishen", "snd_fz"}},
        {"replaceSp2", {"XG_tishen2"}},
        {"explodeSp", {"XG_bsq", "snd_baoqi1"}},
        {"explodeSp2", {"XG_baoqi", "snd_baoqi"}},
        {"ghost_step", {"XG_ghost_step", "snd_ghost_step", Blend::Add}},
        {"kobg", {"kobg_effect_mc"}},
    };
}

/// By HitType.
Table hitEffects()
{
    // hit_3 reads: clip, sound, blend, a freeze of 400, the heavy shake, a white shine of alpha
    // 0.2, no special effect, a random turn. Entries 7 to 10 end at the special effect's id, so
    // they get no random turn.
    return {
        {"hit_1", {"XG_kan2", "snd_kan1", Blend::Add, 50, {}, {}, "", true}},
        {"hit_2", {"XG_qdj", "snd_hit2", Blend::Add, 50, {}, {}, "", true}},
        {"hit_3", {"XG_qdjx", "snd_hit_heavy", Blend::Add, 400, HEAVY, {{WHITE, 0.2}}, "", true}},
        {"hit_4", {"XG_mfdj", "snd_hit2", Blend::Add, 50, {}, {}, "", true}},
        {"hit_5", {"XG_mfdjx", "snd_mfdjx", Blend::Add, 400, HEAVY, {{WHITE, 0.2}}, "", true}},
        {"hit_6", {"XG_kanx2", "snd_kan2", Blend::Add, 400, HEAVY, {{WHITE, 0.2}}, "", true}},
        {"hit_7", {"XG_fire", "snd_hit_fire", Blend::Add, 400, HEAVY, {{FIRE, 0.2}}, "fire_ing"}},
        {"hit_8", {"XG_ice", "snd_hit_ice", Blend::Add, 400, HEAVY, {{ICE, 0.2}}, "ice_ing"}},
        {"hit_9", {"XG_leidian", "snd_hit_dian", Blend::Hardlight, 400, HEAVY, {{ELECTRIC, 0.2}}, "shock_ing"}},
        {"hit_10", {"XG_stone", "snd_hit_stone", Blend::Normal, 200, {{3, 200}}, {{STONE, 0.2}}, "stone_ing"}},
        {"hit_11", {"xg_catch_hit", "snd_hit_cache", Blend::Normal, 400}},
    };
}

/// By the HitType of the guarded blow.
Table defenseEffects()
{
    Table table{
        {"defense_1", {"XG_fykan", "snd_fykan", Blend::Add, 50}},
        {"defense_2", {"XG_fyq", "snd_def", Blend::Add, 50}},
        {"defense_3", {"XG_fyqx", "snd_defx", Blend::Add, 400, GUARD, {{WHITE, 0.1}}}},
        {"defense_4", {"XG_mffy", "snd_def", Blend::Add, 50}},
        {"defense_5", {"XG_mffyx", "snd_defx", Blend::Add, 400, GUARD, {{WHITE, 0.15}}}},
        {"defense_6", {"XG_fykanx", "snd_fykanx", Blend::Add, 400, GUARD, {{WHITE, 0.1}}}},
        {"defense_7", {"XG_fire_fy", "snd_defx", Blend::Add, 400, GUARD, {{FIRE, 0.2}}}},
        {"defense_8", {"XG_ice_fy", "snd_defx", Blend::Add, 400, GUARD, {{ICE, 0.2}}}},
        {"defense_9", {"XG_dian_fy", "snd_defx", Blend::Add, 400, GUARD, {{ELECTRIC, 0.2}}}},
        {"defense_10", {"XG_mffy", "snd_def", Blend::Add, 200, {{2, 200}}}},
    };
    // Set here because the lists above stop before this field.
    for (auto& [id, effect] : table) effect.followDirect = true;
    return table;
}

/// What stays on a hurt fighter.
Table specialEffects()
{
    // The fields are named because the ones between them are skipped. stone_ing has no clip: its
    // filter alone takes the colour out of the fighter.
    Table table{
        {"fire_ing", {.className = "xg_fire_ing", .blendMode = Blend::Add, .targetColorOffset = {-255, -255, -255}}},
        {"ice_ing", {.className = "xg_ice_ing", .blendMode = Blend::Add, .targetColorOffset = {0, 0, 255}}},
        {"shock_ing", {.className = "xg_dian_ing", .blendMode = Blend::Add, .targetColorOffset = {50, -75, 255}}},
        {"stone_ing", {.className = "", .targetFilters = {{.saturation = 0}}}},
    };
    for (auto& [id, effect] : table) effect.isSpecial = true;
    return table;
}
}

EffectModel& EffectModel::I()
{
    static EffectModel instance;
    return instance;
}

void EffectModel::initlize()
{
    effects_ = namedEffects();
    // merge leaves an id that is already there untouched and the new entry is lost, so an id may
    // stand in one part only.
    effects_.merge(hitEffects());
    effects_.merge(defenseEffects());
    effects_.merge(specialEffects());
    // at throws std::out_of_range for an id that no part has, so an entry renamed above must be
    // renamed here too.
    for (const char* id : {"hit_1", "hit_2", "hit_4", "hit_11", "defense_1", "defense_2", "defense_4", "defense_10"})
        effects_.at(id).overFighters = true;
    for (const auto& [id, effect] : effects_) {
        // Empty names are not looked up: stone_ing has no clip and hit_end no sound.
        if (!effect.className.empty()) AssetManager::I().getEffect(effect.className);
        if (!effect.sound.empty() && !AssetManager::I().getEffectSound(effect.sound))
            throw std::runtime_error("The effect movie has no sound " + effect.sound);
    }
}

const EffectVO* EffectModel::getEffect(std::string_view id) const
{
    // std::less<> lets the view be looked up without making a string. The pointer returned leads
    // into the map and is good until initlize builds the table anew.
    const auto found = effects_.find(id);
    return found == effects_.end() ? nullptr : &found->second;
}

const EffectVO* EffectModel::getHitEffect(int type) const { return getEffect("hit_" + std::to_string(type)); }

const EffectVO* EffectModel::getDefenseEffect(int type) const
{
    const EffectVO* const effect = getEffect("defense_" + std::to_string(type));
    // Type 11 has a hit entry but no guard entry, so it ends up here.
    return effect ? effect : getEffect("defense_5");
}
