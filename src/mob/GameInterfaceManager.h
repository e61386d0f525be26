#pragma once
#include "interfaces/IGameInterface.h"
#include "mob/data/ExtendConfig.h"

/// The host: menus, settings, save file and input devices of this machine.
class GameInterfaceManager : public IGameInterface {
public:
    static ExtendConfig config;
    /// The credits show only the links; see `launch::englishVersion`.
    inline static bool ENGLISH_VERSION = false;

    void initTitleUI(Container*) override {}
    void moreGames() override;
    void showRank() override {}
    void submitScore(int) override {}
    bool saveGame(const SaveObject& saved) override;
    std::optional<SaveObject> loadGame() override;
    std::vector<Ref<IGameInput>> getGameInput(GameInputType type) override;
    std::vector<MenuEntry> getGameMenu() override;
    std::vector<SettingEntry> getSettingMenu() override;
    bool updateInputConfig() override;
    IExtendConfig* getConfigExtend() override { return &config; }
    void afterBuildGame() override {}
    void applyConfig(const ConfigVO& config) override;
    Ref<Container> getCreadits(const std::string& credits) override;
};
