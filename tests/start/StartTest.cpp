#include "Game.h"
#include "ctrl/AssetLoader.h"
#include "ctrl/AssetManager.h"
#include "data/GameData.h"
#include "mob/GameInterfaceManager.h"
#include <gtest/gtest.h>

namespace {
/// One file of the game is missing, or another one lies in its place.
struct Damage {
    const char* file;
    const char* instead;
    const char* told;               ///< part of what the player reads; null when the game goes on without the file
};

class DamagedLoader : public AssetLoader {
public:
    explicit DamagedLoader(const Damage& damage) : damage_(damage) {}
    void loadXML(const std::string& url, std::function<void(const pugi::xml_node&)> back, Fail fail) override
    {
        AssetLoader::loadXML(place(url), std::move(back), std::move(fail));
    }
    void loadSwf(const std::string& url, std::function<void(Movie*)> back, Fail fail, Process process) override
    {
        AssetLoader::loadSwf(place(url), std::move(back), std::move(fail), std::move(process));
    }
    void loadSound(const std::string& url, std::function<void(Sound*)> back, Fail fail, Process process) override
    {
        AssetLoader::loadSound(place(url), std::move(back), std::move(fail), std::move(process));
    }
    void loadBitmap(const std::string& url, std::function<void(Image*)> back, Fail fail, Process process) override
    {
        AssetLoader::loadBitmap(place(url), std::move(back), std::move(fail), std::move(process));
    }

private:
    std::string place(const std::string& url) const { return url == damage_.file ? damage_.instead : url; }
    const Damage damage_;
};

class DamagedGame : public testing::TestWithParam<Damage> {};
}

TEST_P(DamagedGame, TellsWhatItCannotDoWithout)
{
    const Damage& damage = GetParam();
    AssetManager::I().setAssetLoader(std::make_unique<DamagedLoader>(damage));
    Game game;
    if (damage.told) EXPECT_TRUE(game.until([&] { return Game::shows(damage.told); }, 10)) << testing::PrintToString(game.trace);
    else game.toTitle();
}

INSTANTIATE_TEST_SUITE_P(Files, DamagedGame,
                         testing::Values(Damage{"assets/ui/select.mov", "nothing", "select.mov"},
                                         Damage{"assets/ui/title.mov", "assets/ui/select.mov", "stg_title"},
                                         Damage{"assets/config/fighter.xml", "nothing", "配置文件"},
                                         Damage{"assets/config/select.xml", "assets/ui/start.png", "配置文件"},
                                         Damage{"assets/config/mission.xml", "assets/config/map.xml", "配置文件"},
                                         Damage{"assets/config/preload.xml", "nothing", "preload.xml"},
                                         Damage{"assets/effect.mov", "assets/ui/start.png", "effect.mov"},
                                         Damage{"assets/effect.mov", "assets/ui/select.mov", "select"},
                                         Damage{"assets/font/font1.xml", "nothing", "font1.xml"},
                                         Damage{"assets/font/font1.png", "nothing", "font1.png"},
                                         Damage{"assets/ui/start.png", "nothing", nullptr},
                                         Damage{"assets/pad/ok.png", "assets/config/map.xml", nullptr},
                                         Damage{"assets/sounds/step1.wav", "assets/config/map.xml", nullptr}));

namespace {
/// What the settings are after a start with this save file.
struct Save {
    const char* text;
    const char* settings;           ///< computer level, hit points, time, quality, up key of player 1, screen mode
};
class SaveFile : public testing::TestWithParam<Save> {};
constexpr const char* UNTOUCHED = "1 1 60 medium 87 1";
}

TEST_P(SaveFile, GivesWhatCanBeUnderstood)
{
    Game game(GetParam().text);
    game.toTitle();
    const ConfigVO& config = GameData::I().config;
    std::ostringstream settings;
    settings << config.AI_level << ' ' << config.fighterHP << ' ' << config.fightTime << ' ' << config.quality << ' ' << config.key_p1.up
             << ' ' << GameInterfaceManager::config.screenMode;
    EXPECT_EQ(settings.str(), GetParam().settings);
}

INSTANTIATE_TEST_SUITE_P(
    Texts, SaveFile,
    testing::Values(
        Save{R"({"id":"gax3.01","config":{"AI_level":4,"fighterHP":2,"fightTime":-1,"quality":"best","key_p1":{"up":38},
                 "extend_config":{"screenMode":0}}})",
             "4 2 -1 best 38 0"},
        Save{R"({"id":"gax3.01","config":{"quality":"low"}})", "1 1 60 low 87 1"},
        Save{R"({"id":"gax2","config":{"AI_level":4}})", UNTOUCHED}, Save{"{", UNTOUCHED}, Save{"[1]", UNTOUCHED},
        Save{R"({"id":"gax3.01","config":7})", UNTOUCHED},
        Save{R"({"id":"gax3.01","config":{"AI_level":{},"fighterHP":"much","fightTime":null,"quality":[1],"key_menu":{"up":1},
                 "key_p1":{"up":"W","selects":"J","id":9},"extend_config":[3],"select_config":0}})",
             UNTOUCHED},
        Save{R"({"id":"gax3.01","config":{"AI_level":99,"fighterHP":-1,"fightTime":0,"extend_config":{"joy_p1":{"up":7}}}})",
             "6 1 -1 medium 87 1"}));
