#pragma once
#include "data/SaveObject.h"
#include "input/GameInputType.h"
#include "interfaces/IGameInput.h"
#include "interfaces/SettingEntry.h"
#include "platform/display/Container.h"
#include <optional>

class ConfigVO;
class IExtendConfig;

/// What the game asks of the machine on which it runs. Where the host answers nothing, the game has an answer of its own.
class IGameInterface {
public:
    virtual ~IGameInterface() = default;
    /// The title screen has been created and may be decorated.
    virtual void initTitleUI(Container* title) = 0;
    virtual void moreGames() = 0;
    virtual void showRank() = 0;
    virtual void submitScore(int score) = 0;
    /// False when nothing could be saved.
    virtual bool saveGame(const SaveObject& saved) = 0;
    virtual std::optional<SaveObject> loadGame() = 0;
    virtual std::vector<Ref<IGameInput>> getGameInput(GameInputType type) = 0;
    virtual std::vector<MenuEntry> getGameMenu() = 0;
    virtual std::vector<SettingEntry> getSettingMenu() = 0;
    /// True when the host has configured the devices itself.
    virtual bool updateInputConfig() = 0;
    virtual IExtendConfig* getConfigExtend() = 0;
    virtual void afterBuildGame() = 0;
    /// May override what the settings have just set.
    virtual void applyConfig(const ConfigVO& config) = 0;
    virtual Ref<Container> getCreadits(const std::string& credits) = 0;
};
