/*
 * Builds two tables that lead from loaded sounds and images back to names, by asking the asset
 * manager for each name found in the content folders and models. The constructor does all the
 * loading and of() only looks up. Sounds are kept by bare address, so a name holds only while its
 * sound stays loaded.
 */
#include "plays/AssetNames.h"
#include "ctrl/AssetManager.h"
#include "data/FighterModel.h"
#include "data/MapModel.h"
#include "mob/screenpad/ScreenPadAsset.h"
#include "platform/files/Files.h"
#include <fstream>

AssetNames::AssetNames()
{
    const AssetManager& assets = AssetManager::I();
    for (const auto& file : std::filesystem::directory_iterator(PROJECT_FOLDER "/content/music"))
        sounds_[assets.getSound(file.path().stem())] = file.path().stem();
    for (const auto& file : std::filesystem::directory_iterator(PROJECT_FOLDER "/content/sounds")) {
        std::ifstream lines(file.path());
        for (std::string line; std::getline(lines, line);) {
            const std::string name = line.substr(0, line.find(' '));            // none on the lines that make it up
            // The plain and the effect version of a sound share one name.
            sounds_[assets.getSound(name)] = sounds_[assets.getEffectSound(name)] = name;
        }
    }
    // Names that gave no sound have all landed under the null key.
    sounds_.erase(nullptr);

    for (const auto& [id, fighter] : FighterModel::I().getAllFighters())
        for (const Ref<Picture>& face :
            {assets.getFighterFace(fighter), assets.getFighterFaceBig(fighter), assets.getFighterFaceBar(fighter)})
            images_[face->cutout.image] = "face of " + id;
    for (const auto& map : MapModel::I().getAllMaps()) images_[assets.getMapPic(map)->cutout.image] = "picture of " + map->id;
    for (const auto& file : std::filesystem::directory_iterator(programFolder() / "assets/pad"))
        images_[ScreenPadAsset::create(file.path().stem())->cutout.image] = "pad " + file.path().stem().string();
}

std::string AssetNames::of(const Sound& sound) const
{
    const auto known = sounds_.find(&sound);
    return known == sounds_.end() ? "" : known->second;
}

std::string AssetNames::of(const Picture& picture) const
{
    // The image decides, not the picture, so different cutouts of one image have the same name.
    const auto known = images_.find(picture.cutout.image);
    return known == images_.end() ? "" : known->second;
}
