/*
 * Starts the game in a chain of three steps behind a loading bar: loadGame preloads, then come
 * loadConfig and loadAssets, each begun by the success of the one before. A step that fails goes
 * to stopAt instead, which logs and shows the failure and passes it on. build must have run first,
 * since show writes into ui_.
 */
#include "state/GameLoadingState.h"
#include "Debugger.h"
#include "ctrl/AssetManager.h"
#include "data/GameData.h"
#include "platform/display/TextField.h"
#include "utils/ResUtils.h"

void GameLoadingState::build() { ui_ = ResUtils::I().createDisplayObject(ResUtils::loading, "loading_cover_mc"); }

// succ must hold a function, as it is called untested; fail may be empty.
void GameLoadingState::loadGame(std::function<void()> succ, std::function<void(const std::string&)> fail)
{
    initBack_ = std::move(succ);
    initFail_ = std::move(fail);
    const std::string preparing = "游戏初始化：准备游戏资源";
    show(preparing);
    // The progress callback takes its own copy of the text, since the local may be gone when it is
    // called.
    AssetManager::I().loader().loadPreLoad([this] { loadConfig(); },
                                           [this](const std::string& error) { stopAt("准备游戏资源失败", error); },
                                           [=, this](double fraction) { show(preparing, fraction); });
}

void GameLoadingState::loadConfig()
{
    show("游戏初始化：正在加载配置文件");
    GameData::I().loadConfig([this] { loadAssets(); },
                             [this](const std::string& error) { stopAt("加载配置文件失败", error); });
}

void GameLoadingState::loadAssets()
{
    show("游戏初始化：正在加载游戏资源");
    AssetManager::I().loadBasic(
        [this] {
            // Held in a local so that the function outlives its call even if that destroys this
            // object.
            const auto back = std::move(initBack_);     // the next screen ends this one
            back();
        },
        [this](const AssetManager::Progress& progress) {
            // Only logged; show caps the bar.
            if (progress.fraction > 1) Debugger::log(progress.name + "::进度超过100%");
            const std::string step = std::to_string(progress.step) + "/" + std::to_string(progress.steps);
            show("游戏初始化：正在加载" + progress.name + "资源(" + step + ")", progress.fraction);
        },
        [this](const std::string& file) { stopAt("无法加载 " + file, file); });
}

void GameLoadingState::show(const std::string& message, double fraction)
{
    auto* bar = ui_->child<Container>("bar");
    bar->child<TextField>("txt")->setText(message);
    // A fraction of 1.2 still gives a scale of 1, so the bar never grows beyond full.
    bar->child("bar")->scaleX = std::min(fraction, 1.0);
}

void GameLoadingState::stopAt(const std::string& failure, const std::string& error)
{
    const std::string message = "游戏初始化失败：" + failure;
    Debugger::log(message + "：" + error);
    show(message + "!");
    // Gets the bare error, not the message shown on the bar.
    if (initFail_) initFail_(error);
}
