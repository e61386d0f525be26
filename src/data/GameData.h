#pragma once
#include "data/ConfigVO.h"
#include "data/SelectVO.h"
#include <functional>

/// The record of the whole run: settings, picks for the next fight, arcade score.
class GameData {
public:
    static GameData& I();

    Ref<SelectVO> p1Select, p2Select;
    std::string selectMap;
    int score = 0;
    bool isFristRun = true;
    static constexpr const char* SAVE_ID = "gax3.01";
    ConfigVO config;

    /// False when the settings could not be saved.
    bool saveData() const;
    void loadData();
    /// Reads the files in assets/config; `fail` gets a text for the player.
    void loadConfig(std::function<void()> back, std::function<void(const std::string&)> fail = {});

private:
    GameData() = default;
};
