#include "mob/screenpad/ScreenPadAsset.h"
#include "ctrl/AssetManager.h"
#include "mob/GameInterfaceManager.h"
#include "pel/loader/countdown.h"
#include "platform/display/Stage.h"
#include <map>

namespace {
constexpr const char* names[]{"arrow", "ok",      "cancel",  "attack", "jump",  "jump2", "skill",
                              "dash",  "spskill", "special", "drevai", "pause", "light"};
constexpr double LINES = 1200;                     // of the screen for which the pictures are drawn
std::map<std::string, Ref<Image>> pictures;
}

void ScreenPadAsset::load(std::function<void()> back)
{
    const auto done = countdown(std::size(names), {}, std::move(back));
    for (const std::string name : names) {
        const auto keep = [=](Image* image) { pictures[name] = image, done(); };
        AssetManager::I().loader().loadBitmap("assets/pad/" + name + ".png", keep, done);
    }
}

Ref<Picture> ScreenPadAsset::create(const std::string& name)
{
    const Ref<Image>& image = pictures[name];
    const auto picture = image ? makeRef<Picture>(image) : makeRef<Picture>();
    picture->scaleX = picture->scaleY = Stage::I().screenHeight / LINES;
    picture->alpha = GameInterfaceManager::config.joyAlpha;
    return picture;
}

double cm2pixel(double centimetres)
{
    constexpr double DOTS_PER_INCH = 178;           // of a screen of 600 lines: a hand's size on a telephone
    return centimetres / 2.54 * DOTS_PER_INCH * Stage::I().screenHeight / 600;
}
