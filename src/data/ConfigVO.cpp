/*
 * Gives the settings their defaults, turns them into a saved object and back, and puts the quality
 * in force. The plain settings pass through PelUtils as one record, while the two players' keys
 * and the host's settings sit in it as nested objects. Lookups by name try this record first and
 * the host second.
 */
#include "data/ConfigVO.h"
#include "GameConfig.h"
#include "GameQuailty.h"
#include "ctrl/EffectCtrl.h"
#include "data/settingFields.h"
#include "interfaces/GameInterface.h"
#include "interfaces/IExtendConfig.h"
#include "pel/utils/PelUtils.h"
#include "platform/input/Events.h"

// Asks the host at once, so GameInterface::instance has to be set before the first ConfigVO is
// made.
ConfigVO::ConfigVO() : extendConfig(GameInterface::instance->getConfigExtend())
{
    for (auto* keys : {&key_menu, &key_p1, &key_p2}) setDefaultConfig(*keys);
}

void ConfigVO::setDefaultConfig(KeyConfigVO& keys) const
{
    constexpr unsigned PAD = KEY_NUMPAD_0;
    switch (keys.id) {
    // The menu gets the same keys as player 1, and its selects besides.
    case 0: keys.selects = {'J', 'K', 'L', 'U', 'I', 'O'}; [[fallthrough]];
    case 1: keys.setKeys('W', 'S', 'A', 'D', 'J', 'K', 'L', 'U', 'I', 'O'); break;
    case 2: keys.setKeys(KEY_UP, KEY_DOWN, KEY_LEFT, KEY_RIGHT, PAD + 1, PAD + 2, PAD + 3, PAD + 4, PAD + 5, PAD + 6); break;
    }
}

SaveObject ConfigVO::toSaveObj() const
{
    SaveObject saved = PelUtils::itemToObject(*this);
    saved["key_p1"] = key_p1.toSaveObj();
    saved["key_p2"] = key_p2.toSaveObj();
    if (extendConfig) saved["extend_config"] = extendConfig->toSaveObj();
    return saved;
}

void ConfigVO::readSaveObj(const SaveObject& saved)
{
    if (!saved.is_object()) return;
    // A copy, since take removes the nested parts so that setValueByObject no longer sees them.
    SaveObject own = saved;
    const auto take = [&own](const char* key) {
        const SaveObject part = own.value(key, SaveObject());
        own.erase(key);
        return part;
    };
    key_p1.readSaveObj(take("key_p1"));
    key_p2.readSaveObj(take("key_p2"));
    const SaveObject extend = take("extend_config");
    if (extendConfig) extendConfig->readSaveObj(extend);

    PelUtils::setValueByObject(*this, own);
    // Saved values may be out of range: level 9 becomes 6, a factor of 0 becomes 1, and a time of
    // 0 becomes -1, no clock.
    AI_level = std::clamp(AI_level, 1, 6);
    if (fighterHP <= 0) fighterHP = 1;
    if (fightTime <= 0) fightTime = -1;
}

std::optional<SettingValue> ConfigVO::getValueByKey(const std::string& key) const
{
    auto value = settingOf(*this, key);
    if (!value && extendConfig) value = extendConfig->getValueByKey(key);
    if (!value) trace("ConfigVO.getValueByKey: there is no " + key);
    return value;
}

void ConfigVO::setValueByKey(const std::string& key, const SettingValue& value)
{
    if (changeSetting(*this, key, value) || (extendConfig && extendConfig->setValueByKey(key, value))) return;
    trace("ConfigVO.setValueByKey: there is no " + key);
}

void ConfigVO::applyConfig()
{
    struct Level {
        const char* quality;
        int fps, shineFps;
    };
    static constexpr Level levels[]{
        {GameQuailty::LOW, 30, 0},     {GameQuailty::MEDIUM, 30, 10}, {GameQuailty::HIGH, 60, 10},
        {GameQuailty::HIGHER, 60, 30}, {GameQuailty::BEST, 60, 15},
    };
    // "medium" gives 30 and 10. An unknown name matches no row and leaves both rates as they were,
    // yet it turns the three effect switches below on, since it is not low.
    for (auto& level : levels) {
        if (level.quality != quality) continue;
        GameConfig::setGameFps(level.fps);
        GameConfig::FPS_SHINE_EFFECT = level.shineFps;
    }
    EffectCtrl::EFFECT_SMOOTHING = EffectCtrl::SHADOW_ENABLED = EffectCtrl::SHAKE_ENABLED = quality != GameQuailty::LOW;
    GameInterface::instance->applyConfig(*this);
}
