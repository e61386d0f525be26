#pragma once
#include "data/KeyConfigVO.h"
#include "data/SelectStageConfigVO.h"
#include "interfaces/SettingEntry.h"
#include <optional>
#include <string>

class IExtendConfig;

/// The player's settings.
class ConfigVO {
public:
    ConfigVO();

    int AI_level = 1;                       ///< 1 very easy to 6
    double fighterHP = 1;                   ///< factor on the hit points
    int fightTime = 60;                     ///< the round clock; -1 for none
    std::string quality = "medium";         ///< see GameQuailty
    int keyInputMode = 1;                   ///< 0 normal, 1 classic
    IExtendConfig* const extendConfig;      ///< the settings of the host; may be null
    KeyConfigVO key_menu{0}, key_p1{1}, key_p2{2};
    SelectStageConfigVO select_config;      ///< the select screen's layout; not saved

    static constexpr auto fields()
    {
        return std::tuple(Field{"AI_level", &ConfigVO::AI_level}, Field{"fighterHP", &ConfigVO::fighterHP},
                          Field{"fightTime", &ConfigVO::fightTime}, Field{"quality", &ConfigVO::quality},
                          Field{"keyInputMode", &ConfigVO::keyInputMode});
    }

    void setDefaultConfig(KeyConfigVO& keys) const;
    SaveObject toSaveObj() const;
    void readSaveObj(const SaveObject& saved);
    /// A setting of this record or of the host, by its name.
    std::optional<SettingValue> getValueByKey(const std::string& key) const;
    void setValueByKey(const std::string& key, const SettingValue& value);
    /// Puts the quality level in force.
    void applyConfig();
};
