/*
 * Saves and restores the settings through the host, and reads the configuration files one after
 * the other. loadConfig starts a chain in which each file that was read starts the next; the first
 * failure ends it, so back runs only after the last file has been accepted.
 */
#include "data/GameData.h"
#include "Debugger.h"
#include "ctrl/AssetManager.h"
#include "data/FighterModel.h"
#include "data/MapModel.h"
#include "data/MessionModel.h"
#include "interfaces/GameInterface.h"
#include <nlohmann/json.hpp>

GameData& GameData::I()
{
    static GameData data;
    return data;
}

bool GameData::saveData() const
{
    return GameInterface::instance->saveGame({{"id", SAVE_ID}, {"config", config.toSaveObj()}});
}

void GameData::loadData()
{
    const auto saved = GameInterface::instance->loadGame();
    // A save under another id is ignored as a whole; one without a config hands readSaveObj a null
    // value, which changes nothing.
    if (saved && saved->is_object() && saved->value("id", SaveObject()) == SAVE_ID)
        config.readSaveObj(saved->value("config", SaveObject()));
}

namespace {
struct ConfigFile {
    const char* name;
    const char* failure;
    /// False when there is nothing in it to play with.
    bool (*read)(const pugi::xml_node& root);
};
constexpr ConfigFile files[]{
    {"fighter", "读取人物数据出错", [](auto& root) { return FighterModel::I().initByXML(root); }},
    {"select", "读取选人场景数据出错", [](auto& root) { return GameData::I().config.select_config.setByXML(root); }},
    {"map", "读取地图场景数据出错", [](auto& root) { return MapModel::I().initByXML(root); }},
    {"mission", "读取头卡数据出错", [](auto& root) { return MessionModel::I().initByXML(root); }},
};

void loadFile(size_t index, std::function<void()> back, std::function<void(const std::string&)> fail)
{
    // Past the last file. back has to be callable, whereas fail may be empty.
    if (index == std::size(files)) return back();
    const auto& file = files[index];
    const auto failed = [&file, fail] {
        Debugger::log(file.failure);
        if (fail) fail(file.failure);
    };
    // Copies what it needs, as it may run after loadFile has returned; file refers to an entry of
    // a static table and stays valid.
    const auto loaded = [=, &file](const pugi::xml_node& root) {
        if (file.read(root)) loadFile(index + 1, back, fail);
        else failed();
    };
    AssetManager::I().loader().loadXML("assets/config/" + std::string(file.name) + ".xml", loaded, failed);
}
}

void GameData::loadConfig(std::function<void()> back, std::function<void(const std::string&)> fail)
{
    loadFile(0, std::move(back), std::move(fail));
}
