#pragma once
#include <functional>
#include <optional>
#include <string>
#include <variant>
#include <vector>

/// An entry of the title menu. Without `func`, the title screen knows what to do by `txt`.
struct MenuEntry {
    std::string txt, cn;
    std::function<void()> func = {};
    std::string title = txt;                ///< what the player reads
};

/// What a row of the settings screen can hold.
using SettingValue = std::variant<double, std::string>;

struct SettingOption {
    std::string label, cn;
    SettingValue value;
};

/// A row of a button group; one without options is a button.
struct SettingEntry {
    std::string txt, cn;
    std::vector<SettingOption> options = {};
    std::string optoinKey = {};             ///< the setting that the row changes
    std::function<void()> select = {};
    std::optional<SettingValue> optionValue = {};   ///< of the option that shows first
};
