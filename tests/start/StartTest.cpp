/*
 * Starts the game with files that are missing, mixed up, altered or deleted early, and with save
 * files of many kinds. Loaders put into AssetManager stand between the game and its files: they
 * change the path or lend a copy, and leave the reading to AssetLoader. The checks look at what
 * the player would see, at a picture's pixels, or at the settings in force once the title is
 * reached.
 */
#include "ctrl/AssetLoader.h"
#include "ctrl/AssetManager.h"
#include "data/FighterModel.h"
#include "data/GameData.h"
#include "harness/Game.h"
#include "mob/GameInterfaceManager.h"
#include "platform/files/Files.h"
#include "platform/movie/Packing.h"
#include <fstream>
#include <gtest/gtest.h>

namespace {
/// One file of the game is missing, or another one lies in its place.
struct Damage {
    const char* name;
    const char* file;
    const char* instead;
    const char* told;               ///< part of what the player reads; null when the game goes on without the file
};

// Each kind of load goes through place(), so the damage works whatever kind of file it names.
// Callbacks are passed on untouched, and success and failure reach the game as from the ordinary
// loader.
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
    // Only an exact match is replaced; all other paths go through as they are.
    std::string place(const std::string& url) const { return url == damage_.file ? damage_.instead : url; }
    const Damage damage_;
};

class DamagedGame : public testing::TestWithParam<Damage> {};
}

TEST_P(DamagedGame, TellsWhatItCannotDoWithout)
{
    const Damage& damage = GetParam();
    // Set before the game is made, so that its first loads already go through it.
    AssetManager::I().setAssetLoader(std::make_unique<DamagedLoader>(damage));
    Game game;
    // With a text to be told, that text must show within 10 seconds. Without one the game has to
    // reach its title in spite of the damage.
    if (damage.told) EXPECT_TRUE(game.until([&] { return Game::shows(damage.told); }, 10)) << testing::PrintToString(game.trace);
    else game.toTitle();
}

// The path "nothing" stands for a missing file. The other cases give a file of the wrong kind, or
// one of the right kind that lacks what is needed: with select.mov in place of title.mov the
// message names the clip "stg_title". The first field becomes part of the test's name, so it must
// be unique and made of letters and digits.
INSTANTIATE_TEST_SUITE_P(Files, DamagedGame, testing::Values(
    Damage{"NoMovie", "assets/ui/select.mov", "nothing", "select.mov"},
    Damage{"MovieWithoutItsClips", "assets/ui/title.mov", "assets/ui/select.mov", "stg_title"},
    Damage{"NoFighters", "assets/config/fighter.xml", "nothing", "配置文件"},
    Damage{"SelectLayoutThatIsNoText", "assets/config/select.xml", "assets/ui/start.png", "配置文件"},
    Damage{"MissionsWithoutLadders", "assets/config/mission.xml", "assets/config/map.xml", "配置文件"},
    Damage{"NoPreloadList", "assets/config/preload.xml", "nothing", "preload.xml"},
    Damage{"EffectsThatAreNoMovie", "assets/effect.mov", "assets/ui/start.png", "effect.mov"},
    Damage{"EffectsWithoutTheirClips", "assets/effect.mov", "assets/ui/select.mov", "effect.mov"},
    Damage{"NoFont", "assets/font/font1.xml", "nothing", "font1.xml"},
    Damage{"NoLetters", "assets/font/font1.png", "nothing", "font1.png"},
    Damage{"NoStartPicture", "assets/ui/start.png", "nothing", nullptr},
    Damage{"PadPictureThatIsNone", "assets/pad/ok.png", "assets/config/map.xml", nullptr},
    Damage{"SoundThatIsNone", "assets/sounds/step1.wav", "assets/config/map.xml", nullptr}
), [](auto& test) { return test.param.name; });

TEST(DamagedMovie, IsRefusedWithThePartThatItLacks)
{
    Game game;
    const std::string copy = game.storage / "fight.mov";
    // Unpacked first, because the part's name is searched for in the plain bytes. The copy is
    // written unpacked as well.
    const auto bytes = unpack(readFile(programFolder() / "assets/ui/fight.mov"), 64 << 20);
    std::string movie(reinterpret_cast<const char*>(bytes.data()), bytes.size());
    // Turns every "redbar" into "bedbar". The length stays the same, so nothing behind it moves,
    // and the loop ends because a changed name is not found again.
    for (size_t at; (at = movie.find("redbar")) != movie.npos;) movie[at] = 'b';
    std::ofstream(copy, std::ios::binary) << movie;
    AssetManager::I().setAssetLoader(std::make_unique<DamagedLoader>(Damage{"", "assets/ui/fight.mov", copy.c_str(), nullptr}));
    EXPECT_TRUE(game.until([] { return Game::shows(R"(fight.mov/ui_fight/hpbarmc/bar1 has no part "redbar")"); }, 10));
}

namespace {
/// Lends the game copies of its pictures, and takes back those that it no longer needs.
struct LendingLoader : AssetLoader {
    const std::filesystem::path folder = freshFolder();

    void loadBitmap(const std::string& url, std::function<void(Image*)> back, Fail fail, Process process) override
    {
        const std::filesystem::path copy = folder / url;
        std::filesystem::create_directories(copy.parent_path());
        // Overwrites, since the same picture may be asked for more than once.
        std::filesystem::copy_file(programFolder() / url, copy, std::filesystem::copy_options::overwrite_existing);
        AssetLoader::loadBitmap(copy, std::move(back), std::move(fail), std::move(process));
    }
    // From here on the file is gone, so whoever still needs the picture must already have read it.
    void dispose(const std::string& url) override { std::filesystem::remove(folder / url); }
};
}

TEST(LentPictures, AreThereWhenTheyAreDrawn)
{
    auto loader = std::make_unique<LendingLoader>();
    // Copied before the move below, after which loader is empty.
    const std::filesystem::path folder = loader->folder;
    AssetManager::I().setAssetLoader(std::move(loader));
    Game game;
    game.toTitle();
    const Ref<Picture> face = AssetManager::I().getFighterFace(FighterModel::I().getFighter("m001"));
    // The identity makes any pixel other than 0 count, so a picture that is wholly 0 fails.
    EXPECT_TRUE(std::ranges::any_of(face->cutout.image->pixels(), std::identity()));
    std::filesystem::remove_all(folder);
}

namespace {
/// What the settings are after a start with this save file.
struct Save {
    const char* name;
    std::string text;
    const char* settings;           ///< computer level, hit points, time, quality, up key of player 1, screen mode
};
class SaveFile : public testing::TestWithParam<Save> {};
// What the settings are when nothing in the save file could be used.
constexpr const char* UNTOUCHED = "1 1 60 medium 87 1";
}

TEST_P(SaveFile, GivesWhatCanBeUnderstood)
{
    // The text is in place before the start, so the game reads it as its own save file.
    Game game(GetParam().text);
    game.toTitle();
    const ConfigVO& config = GameData::I().config;
    std::ostringstream settings;
    settings << config.AI_level << ' ' << config.fighterHP << ' ' << config.fightTime << ' ' << config.quality << ' '
             << config.key_p1.up << ' ' << GameInterfaceManager::config.screenMode;
    EXPECT_EQ(settings.str(), GetParam().settings);
}

// Broken text or another game's id loses everything, while a bad value inside a good file costs
// only itself. In NestedWithoutEnd level 4 is kept although the quality, 70000 brackets deep,
// falls back to medium. Values out of range are replaced: level 99 becomes 6, hit points -1 become
// 1 and time 0 becomes -1.
INSTANTIATE_TEST_SUITE_P(Texts, SaveFile, testing::Values(
    Save{"Whole", R"({"id":"gax3.01","config":{"AI_level":4,"fighterHP":2,"fightTime":-1,"quality":"best","key_p1":{"up":38},
                      "extend_config":{"screenMode":0}}})", "4 2 -1 best 38 0"},
    Save{"OneSetting", R"({"id":"gax3.01","config":{"quality":"low"}})", "1 1 60 low 87 1"},
    Save{"OfAnotherGame", R"({"id":"gax2","config":{"AI_level":4}})", UNTOUCHED},
    Save{"HalfAText", "{", UNTOUCHED},
    Save{"AList", "[1]", UNTOUCHED},
    Save{"WithoutSettings", R"({"id":"gax3.01","config":7})", UNTOUCHED},
    Save{"NestedWithoutEnd", R"({"id":"gax3.01","config":{"AI_level":4,"quality":)" + std::string(70000, '[') +
                                 std::string(70000, ']') + "}}", "4 1 60 medium 87 1"},
    Save{"WithWrongKindsOfValues", R"({"id":"gax3.01","config":{"AI_level":{},"fighterHP":"much","fightTime":null,"quality":[1],
                                       "key_menu":{"up":1},"key_p1":{"up":"W","selects":"J","id":9},"extend_config":[3],
                                       "select_config":0}})", UNTOUCHED},
    Save{"WithValuesOutOfRange", R"({"id":"gax3.01","config":{"AI_level":99,"fighterHP":-1,"fightTime":0,
                                     "extend_config":{"joy_p1":{"up":7}}}})", "6 1 -1 medium 87 1"}
), [](auto& test) { return test.param.name; });
