/*
 * Turns the settings into a save object and back, and reads or changes single ones by key.
 */
#include "mob/data/ExtendConfig.h"
#include "data/settingFields.h"
#include "mob/input/JoySticker.h"
#include "pel/utils/PelUtils.h"

SaveObject ExtendConfig::toSaveObj() const { return PelUtils::itemToObject(*this); }

void ExtendConfig::readSaveObj(const SaveObject& saved)
{
    PelUtils::setValueByObject(*this, saved);
    updateJoyConfig();
}

std::optional<SettingValue> ExtendConfig::getValueByKey(const std::string& key) const { return settingOf(*this, key); }

bool ExtendConfig::setValueByKey(const std::string& key, const SettingValue& value) { return changeSetting(*this, key, value); }

void ExtendConfig::updateJoyConfig()
{
    // Filled while empty and not set by the player, so a controller once taken stays. With none
    // connected getDeviceId(0) is empty, and the next call tries again.
    if (joy1Config.deviceId.empty() && !joy1Config.deviceIsSet) joy1Config.deviceId = JoySticker::getDeviceId(0);
    joyMenuConfig.deviceId = joy1Config.deviceId;
}
