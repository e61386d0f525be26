/*
 * Loads the shared assets in four steps and then hands them out by path or name. loadBasic stores
 * the callbacks and starts nextStep; each step calls nextStep again once its files are there, so
 * the chain runs on callbacks until it ends in back_. When a required file fails, fail_ is called
 * and the chain stays where it is. The getters read the stores that these steps fill.
 */
#include "ctrl/AssetManager.h"
#include "ctrl/AssetLoader.h"
#include "data/AssisterModel.h"
#include "data/MapModel.h"
#include "pel/utils/ArrayUtils.h"
#include <pugixml.hpp>

namespace {
const std::string EFFECTS = "assets/effect.mov";
}

AssetManager::AssetManager() : loader_(std::make_unique<AssetLoader>()) {}

AssetManager& AssetManager::I()
{
    static AssetManager manager;
    return manager;
}

void AssetManager::loadBasic(std::function<void()> back, std::function<void(const Progress&)> process,
                             std::function<void(const std::string&)> fail)
{
    // Kept as members because the steps may finish after this call has returned.
    back_ = std::move(back);
    process_ = std::move(process);
    fail_ = std::move(fail);
    // The number of steps has to equal the number of entries in the table of nextStep, which is
    // indexed up to this limit.
    progress_ = {.steps = 4};
    nextStep();
}

void AssetManager::nextStep()
{
    struct Step {
        const char* name;
        void (AssetManager::*load)();
    };
    static constexpr Step steps[]{{"声音", &AssetManager::loadSounds},
                                  {"特效", &AssetManager::loadEffects},
                                  {"字体", &AssetManager::loadFont},
                                  {"图片", &AssetManager::loadPictures}};
    // After the pictures step is 4, equal to steps, so the table is not read past its end.
    if (progress_.step == progress_.steps) return back_();
    const Step& step = steps[progress_.step];
    progress_.name = step.name;
    report(0);
    // Counted before the load starts: a load that answers at once re-enters nextStep and would
    // otherwise begin the same step again.
    ++progress_.step;
    (this->*step.load)();
}

void AssetManager::report(double fraction)
{
    progress_.fraction = fraction;
    process_(progress_);
}

void AssetManager::loadSounds()
{
    static const std::string LIST = "assets/config/preload.xml";
    // A folder with path "a/b" and an item "c.mp3" gives "a/b/c.mp3". A kind that the list lacks
    // adds no paths, since pugixml treats a missing node as empty.
    const auto read = [this](const pugi::xml_node& list) {
        std::vector<std::string> paths;
        for (const char* kind : {"bgm", "sound"}) {
            const auto folder = list.child(kind);
            for (auto& item : folder.children("item"))
                paths.push_back(std::string(folder.attribute("path").as_string()) + "/" + item.child_value());
        }
        for (const char* name : {"snd_menu1", "snd_menu2", "snd_menu5", "snd_over_hit", "snd_ko", "snd_ko_bs", "snd_gameover",
                                 "snd_ghost_jump"})
            paths.push_back("assets/sounds/" + std::string(name) + ".wav");
        // No failure callback goes along here: the list itself is required, but a single sound
        // does not reach fail_.
        sounds_.loadSounds(*loader_, paths, [this] { nextStep(); }, [this](double fraction) { report(fraction); });
    };
    loader_->loadXML(LIST, read, [this] { fail_(LIST); });
}

void AssetManager::loadEffects()
{
    const auto loaded = [this](Movie* movie) {
        // The movie is handed to swfs_ before the loader is told to dispose of its URL.
        swfs_.addSwf(EFFECTS, movie);
        loader_->dispose(EFFECTS);
        nextStep();
    };
    // No progress callback is passed, so this step stays at the fraction 0 until nextStep.
    loader_->loadSwf(EFFECTS, loaded, [this] { fail_(EFFECTS); });
}

void AssetManager::loadFont()
{
    static const std::string FONT = "assets/font/font1.xml";
    const auto back = [this] {
        BitmapFont* const font = getFont("font1");
        if (!font) return fail_(FONT);                  // it holds another one
        // These spacings are set on the stored font itself, so they hold for everyone who gets it
        // from getFont.
        font->charGap = -8;
        font->spaceGap = 10;
        font->offsetY = -5;
        nextStep();
    };
    fonts_.loadFont(*loader_, FONT, back, fail_);
}

// The paths are read from the models at this moment, so fighters, assisters and maps have to be in
// them before this step begins.
void AssetManager::loadPictures()
{
    std::vector<std::string> paths;
    for (auto& [id, fighter] : FighterModel::I().getAllFighters())
        paths.insert(paths.end(), {fighter->faceUrl, fighter->faceBigUrl, fighter->faceBarUrl});
    for (auto& [id, assister] : AssisterModel::I().getAllAssisters())
        paths.insert(paths.end(), {assister->faceUrl, assister->faceBigUrl});
    for (auto& map : MapModel::I().getAllMaps()) paths.push_back(map->picUrl);
    // Entries that share a picture would otherwise queue the same file more than once.
    ArrayUtils::array_deleteSames(paths);
    pictures_.loadQueue(*loader_, paths, [this] { nextStep(); }, [this](double fraction) { report(fraction); });
}

Ref<Clip> AssetManager::getEffect(const std::string& className) const { return swfs_.newClip(className, EFFECTS); }

const Movie& AssetManager::effectMovie() const { return swfs_.getSwf(EFFECTS); }

// Looks inside the effect movie, whereas getSound searches the sound files of the first step.
Sound* AssetManager::getEffectSound(const std::string& className) const { return effectMovie().sound(className); }

// Sets width and height separately, so a picture whose proportions differ from size is stretched.
// The null check comes first because a missing picture has nothing to size.
Ref<Picture> AssetManager::picture(const std::string& path, Point size) const
{
    const Ref<Picture> picture = pictures_.getBitmap(path);
    if (!picture) return nullptr;
    picture->setWidth(size.x);
    picture->setHeight(size.y);
    return picture;
}

Ref<Picture> AssetManager::getFighterFace(const FighterVO* fighter, Point size) const { return picture(fighter->faceUrl, size); }

Ref<Picture> AssetManager::getFighterFaceBig(const FighterVO* fighter, Point size) const
{
    return picture(fighter->faceBigUrl, size);
}

Ref<Picture> AssetManager::getFighterFaceBar(const FighterVO* fighter, Point size) const
{
    return picture(fighter->faceBarUrl, size);
}

Ref<Picture> AssetManager::getMapPic(const MapVO* map, Point size) const { return picture(map->picUrl, size); }
