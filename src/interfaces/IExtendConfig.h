#pragma once
#include "data/SaveObject.h"
#include "interfaces/SettingEntry.h"
#include <optional>

/// The settings that only the host knows. They travel inside those of the game.
class IExtendConfig {
public:
    virtual ~IExtendConfig() = default;
    virtual SaveObject toSaveObj() const = 0;
    virtual void readSaveObj(const SaveObject& saved) = 0;
    virtual std::optional<SettingValue> getValueByKey(const std::string& key) const = 0;
    /// False when there is no such setting.
    virtual bool setValueByKey(const std::string& key, const SettingValue& value) = 0;
};
