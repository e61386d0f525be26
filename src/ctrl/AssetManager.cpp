#include "ctrl/AssetManager.h"
#include "ctrl/AssetLoader.h"
#include "data/AssisterModel.h"
#include "data/MapModel.h"
#include "pel/display/BitmapFont.h"
#include "pel/loader/countdown.h"
#include <pugixml.hpp>
#include <set>

AssetManager::AssetManager() : loader_(std::make_unique<AssetLoader>()) {}
AssetManager::~AssetManager() = default;

AssetManager& AssetManager::I()
{
    static AssetManager manager;
    return manager;
}

void AssetManager::loadBasic(std::function<void()> back, std::function<void(const Progress&)> process,
                             std::function<void(const std::string&)> fail)
{
    back_ = std::move(back);
    process_ = std::move(process);
    fail_ = std::move(fail);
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
    if (progress_.step == progress_.steps) return back_();
    const Step& step = steps[progress_.step];
    progress_.name = step.name;
    report(0);
    ++progress_.step;
    (this->*step.load)();
}

void AssetManager::report(double fraction)
{
    progress_.fraction = fraction;
    if (process_) process_(progress_);
}

std::function<void()> AssetManager::filesOfStep(size_t count)
{
    return countdown(count, [this](double fraction) { report(fraction); }, [this] { nextStep(); });
}

void AssetManager::loadSounds()
{
    static const std::string LIST = "assets/config/preload.xml";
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
        const auto done = filesOfStep(paths.size());
        for (auto& path : paths)
            loader_->loadSound(path, [=, this](Sound* sound) { sounds_.addSound(path, sound), done(); }, done);
    };
    loader_->loadXML(LIST, read, [this] { fail_(LIST); });
}

void AssetManager::loadEffects()
{
    static const std::string PATH = "assets/effect.mov";
    loader_->loadSwf(PATH, [this](Movie* movie) { effects_ = movie, nextStep(); }, [this] { fail_(PATH); });
}

void AssetManager::loadFont()
{
    static const std::string FOLDER = "assets/font/", LIST = FOLDER + "font1.xml";
    const auto read = [this](const pugi::xml_node& xml) {
        const auto descriptor = std::make_shared<pugi::xml_document>();
        descriptor->append_copy(xml);
        const std::string page = FOLDER + xml.child("pages").child("page").attribute("file").as_string();
        loader_->loadBitmap(page, [=, this](Image* image) {
            auto& font = fonts_[descriptor->document_element().child("info").attribute("face").as_string()];
            font = std::make_unique<BitmapFont>(descriptor->document_element(), image);
            font->charGap = -8;
            font->spaceGap = 10;
            font->offsetY = -5;
            nextStep();
        }, [=, this] { fail_(page); });
    };
    loader_->loadXML(LIST, read, [this] { fail_(LIST); });
}

void AssetManager::loadPictures()
{
    std::set<std::string> paths;
    for (auto& [id, fighter] : FighterModel::I().getAllFighters())
        paths.insert({fighter->faceUrl, fighter->faceBigUrl, fighter->faceBarUrl});
    for (auto& [id, assister] : AssisterModel::I().getAllAssisters()) paths.insert({assister->faceUrl, assister->faceBigUrl});
    for (auto& map : MapModel::I().getAllMaps()) paths.insert(map->picUrl);
    const auto done = filesOfStep(paths.size());
    for (auto& path : paths) loader_->loadBitmap(path, [=, this](Image* image) { pictures_[path] = image, done(); }, done);
}

Ref<Clip> AssetManager::getEffect(const std::string& className) const { return effects_->clip(className); }

Sound* AssetManager::getEffectSound(const std::string& className) const { return effects_->sound(className); }

BitmapFont* AssetManager::getFont(const std::string& id) const
{
    const auto found = fonts_.find(id);
    return found == fonts_.end() ? nullptr : found->second.get();
}

Ref<Picture> AssetManager::picture(const std::string& path, Point size) const
{
    const auto found = pictures_.find(path);
    if (found == pictures_.end()) return nullptr;
    auto picture = makeRef<Picture>(found->second);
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
