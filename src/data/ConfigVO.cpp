#include "data/ConfigVO.h"
#include "GameConfig.h"
#include "GameQuailty.h"
#include "data/settingFields.h"
#include "interfaces/GameInterface.h"
#include "interfaces/IExtendConfig.h"
#include "pel/utils/PelUtils.h"
#include "platform/input/Events.h"

ConfigVO::ConfigVO() : extendConfig_(GameInterface::instance->getConfigExtend())
{
    for (auto* keys : {&key_menu, &key_p1, &key_p2}) setDefaultConfig(*keys);
}

void ConfigVO::setDefaultConfig(KeyConfigVO& keys) const
{
    if (keys.id == 0) keys.selects = {'J', 'K', 'L', 'U', 'I', 'O'};
    constexpr unsigned PAD = KEY_NUMPAD_0;
    if (keys.id == 2) keys.setKeys(KEY_UP, KEY_DOWN, KEY_LEFT, KEY_RIGHT, PAD + 1, PAD + 2, PAD + 3, PAD + 4, PAD + 5, PAD + 6);
    else keys.setKeys('W', 'S', 'A', 'D', 'J', 'K', 'L', 'U', 'I', 'O');
}

SaveObject ConfigVO::toSaveObj() const
{
    SaveObject saved = PelUtils::itemToObject(*this);
    saved["key_p1"] = key_p1.toSaveObj();
    saved["key_p2"] = key_p2.toSaveObj();
    if (extendConfig_) saved["extend_config"] = extendConfig_->toSaveObj();
    return saved;
}

void ConfigVO::readSaveObj(const SaveObject& saved)
{
    if (!saved.is_object()) return;
    SaveObject own = saved;
    const auto take = [&own](const char* key) {
        const SaveObject part = own.value(key, SaveObject());
        own.erase(key);
        return part;
    };
    key_p1.readSaveObj(take("key_p1"));
    key_p2.readSaveObj(take("key_p2"));
    const SaveObject extend = take("extend_config");
    if (extendConfig_) extendConfig_->readSaveObj(extend);

    PelUtils::setValueByObject(*this, own);
    AI_level = std::clamp(AI_level, 1, 6);
    if (fighterHP <= 0) fighterHP = 1;
    if (fightTime <= 0) fightTime = -1;
}

std::optional<SettingValue> ConfigVO::getValueByKey(const std::string& key) const
{
    if (const auto own = settingOf(*this, key)) return own;
    return extendConfig_ ? extendConfig_->getValueByKey(key) : std::nullopt;
}

void ConfigVO::setValueByKey(const std::string& key, const SettingValue& value)
{
    if (!changeSetting(*this, key, value) && extendConfig_) extendConfig_->setValueByKey(key, value);
}

void ConfigVO::applyConfig()
{
    struct Level {
        const char* quality;
        int fps, shineFps;
    };
    static constexpr Level levels[]{
        {GameQuailty::LOW, 30, 15},    {GameQuailty::MEDIUM, 60, 30}, {GameQuailty::HIGH, 60, 30},
        {GameQuailty::HIGHER, 60, 30}, {GameQuailty::BEST, 60, 60},
    };
    for (auto& level : levels) {
        if (level.quality != quality) continue;
        GameConfig::setGameFps(level.fps);
        GameConfig::FPS_SHINE_EFFECT = level.shineFps;
    }
    GameInterface::instance->applyConfig(*this);
}
