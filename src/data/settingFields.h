#pragma once
#include "interfaces/SettingEntry.h"
#include "pel/utils/Record.h"
#include <optional>

// Settings are fields of a record that hold a number or a text.

/// Nothing when the record has no such setting.
template <class Record> std::optional<SettingValue> settingOf(const Record& record, const std::string& key)
{
    std::optional<SettingValue> found;
    eachField(record, [&](std::string_view name, auto& field) {
        if (name != key) return;
        if constexpr (std::is_arithmetic_v<std::remove_cvref_t<decltype(field)>>) found = double(field);
        else if constexpr (std::is_same_v<std::remove_cvref_t<decltype(field)>, std::string>) found = field;
    });
    return found;
}

/// False when the record has no such setting.
template <class Record> bool changeSetting(Record& record, const std::string& key, const SettingValue& value)
{
    bool changed = false;
    eachField(record, [&](std::string_view name, auto& field) {
        if (name != key) return;
        std::visit([&](auto& given) {
            if constexpr (std::is_assignable_v<decltype(field), decltype(given)>) field = given, changed = true;
        }, value);
    });
    return changed;
}
