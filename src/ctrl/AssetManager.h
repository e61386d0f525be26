#pragma once
#include "interfaces/IAssetLoader.h"
#include "pel/display/BitmapFontLoader.h"
#include "pel/loader/PelClassLoader.h"
#include "pel/loader/PelSoundLoader.h"
#include "utils/BitmapAssetLoader.h"
#include <memory>

class FighterVO;
class MapVO;

/// What all screens and fights share, loaded once at start-up: sounds, the effect movie, the bitmap font, faces and map pictures.
class AssetManager {
public:
    static AssetManager& I();

    struct Progress {
        double fraction = 0;
        std::string name;           ///< of the step: "声音", "特效", "字体", "图片"
        int step = 0, steps = 0;
    };
    /// `fail` names the file without which the game cannot go on.
    void loadBasic(std::function<void()> back, std::function<void(const Progress&)> process,
                   std::function<void(const std::string&)> fail);

    /// A sound by path, or by file name without folder and ending; null when there is none.
    Sound* getSound(const std::string& name) const { return sounds_.getSound(name); }
    /// A new clip of the effect movie. Throws std::runtime_error for a name that it lacks.
    Ref<Clip> getEffect(const std::string& className) const;
    const Movie& effectMovie() const;
    Sound* getEffectSound(const std::string& className) const;
    /// "font1", or null.
    BitmapFont* getFont(const std::string& id) const { return fonts_.getFont(id); }

    /// Null for a picture that could not be loaded.
    Ref<Picture> getFighterFace(const FighterVO* fighter, Point size = {46, 46}) const;
    Ref<Picture> getFighterFaceBig(const FighterVO* fighter, Point size = {238, 238}) const;
    Ref<Picture> getFighterFaceBar(const FighterVO* fighter, Point size = {102, 64}) const;
    Ref<Picture> getMapPic(const MapVO* map, Point size = {450, 240}) const;

    /// All files by path are loaded with this.
    IAssetLoader& loader() { return *loader_; }
    void setAssetLoader(std::unique_ptr<IAssetLoader> loader) { loader_ = std::move(loader); }

private:
    AssetManager();
    void nextStep();
    void loadSounds();
    void loadEffects();
    void loadFont();
    void loadPictures();
    void report(double fraction);
    Ref<Picture> picture(const std::string& path, Point size) const;

    std::unique_ptr<IAssetLoader> loader_;
    PelSoundLoader sounds_;
    PelClassLoader swfs_;
    BitmapFontLoader fonts_;
    BitmapAssetLoader pictures_;

    Progress progress_;
    std::function<void()> back_;
    std::function<void(const Progress&)> process_;
    std::function<void(const std::string&)> fail_;
};
