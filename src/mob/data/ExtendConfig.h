#pragma once
#include "interfaces/IExtendConfig.h"
#include "mob/data/JoyStickConfigVO.h"

/// The settings of screen, touch pad and game controller.
class ExtendConfig : public IExtendConfig {
public:
    int screenMode = 1;                     ///< 0 fills the screen, 1 keeps the picture's shape
    int joyMode = 1;                        ///< layout of the fight's touch pad: 0 "TYPE 1", 1 "TYPE 2"
    double joyAlpha = 0.7;
    JoyStickConfigVO joyMenuConfig, joy1Config;

    static constexpr auto fields()
    {
        return std::tuple(Field{"joy_menu", &ExtendConfig::joyMenuConfig}, Field{"joy_p1", &ExtendConfig::joy1Config},
                          Field{"screenMode", &ExtendConfig::screenMode}, Field{"joyMode", &ExtendConfig::joyMode},
                          Field{"joyAlpha", &ExtendConfig::joyAlpha});
    }

    SaveObject toSaveObj() const override;
    void readSaveObj(const SaveObject& saved) override;
    std::optional<SettingValue> getValueByKey(const std::string& key) const override;
    bool setValueByKey(const std::string& key, const SettingValue& value) override;
    /// The first controller to come is the player's, for good; menus hear the same one.
    void updateJoyConfig();
};
