#include "mob/screenpad/ScreenPadAsset.h"
#include "ctrl/AssetManager.h"
#include "mob/GameInterfaceManager.h"
#include "pel/loader/countdown.h"
#include "platform/display/Stage.h"
#include <map>

namespace {
constexpr const char* names[]{"arrow", "ok",      "cancel",  "attack", "jump",  "jump2", "skill",
                              "dash",  "spskill", "special", "drevai", "pause", "light"};
std::map<std::string, Ref<Image>> pictures;

/// Of a pad made for 800 by 600. It goes by the height, but leaves room for both hands on a narrow window.
double padScale() { return std::min(Stage::I().screenHeight / 600, Stage::I().screenWidth / 800); }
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
    picture->scaleX = picture->scaleY = padScale() / 2;             // they have two pixels a unit
    picture->alpha = GameInterfaceManager::config.joyAlpha;
    return picture;
}

double cm2pixel(double centimetres)
{
    constexpr double DOTS_PER_INCH = 178;           // a hand's size on a telephone
    return centimetres / 2.54 * DOTS_PER_INCH * padScale();
}
