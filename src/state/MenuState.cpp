/*
 * Brings up the title in steps: `build` prepares the clip with input off, `afterBuild` starts it,
 * and half a second later `waitForKey` begins to listen. The first key outside a dialog opens the
 * menu, whose buttons start to work after a short delay. Both delays share `timer_`, which
 * `destory` stops.
 */
#include "state/MenuState.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/GameRender.h"
#include "ctrl/SoundCtrl.h"
#include "data/GameData.h"
#include "input/GameInputer.h"
#include "interfaces/GameInterface.h"
#include "ui/GameUI.h"
#include "ui/UIUtils.h"
#include "utils/ResUtils.h"

void MenuState::build()
{
    ui_ = ResUtils::I().createDisplayObject(ResUtils::title, "stg_title");
    ui_->gotoAndStop(1);
    GameInterface::instance->initTitleUI(ui_);
    GameInputer::enabled = false;
    SoundCtrl::I().BGM(AssetManager::I().getSound("op"));
}

void MenuState::afterBuild()
{
    ui_->gotoAndPlay(2);
    timer_.after(500, [this] { waitForKey(); });

    auto version = makeRef<TextField>(MainGame::VERSION);
    UIUtils::formatText(version, {.size = 18});
    // Placed by its measured size, 15 from the right edge: on a screen 800 wide, a text of 60
    // starts at 725.
    version->x = GameConfig::GAME_SIZE.x - version->textWidth() - 15;
    version->y = GameConfig::GAME_SIZE.y - version->textHeight() - 10;
    ui_->add(version);

    // The flag is cleared only when there is a text to show, so an empty one does not use up the
    // first run.
    if (!GameData::I().isFristRun || MainGame::UPDATE_INFO.empty()) return;
    GameData::I().isFristRun = false;
    GameUI::alert("UPDATE", MainGame::UPDATE_INFO);
}

void MenuState::waitForKey()
{
    GameInputer::enabled = true;
    GameRender::add(this, [this] {
        // While a dialog such as the update notice is open, keys do not open the menu behind it.
        if (!GameUI::showingDialog() && GameInputer::anyKey(1)) showMenu();
    });
}

void MenuState::showMenu()
{
    // Without this every further key would build another button group.
    GameRender::remove(this);
    GameInputer::clearInput();                          // any key: it chooses nothing yet
    ui_->gotoAndPlay("menu");
    SoundCtrl::I().playSwcSound("snd_menu5");

    btnGroup_ = makeRef<MenuBtnGroup>();
    btnGroup_->enabled = false;
    btnGroup_->x = 395;
    btnGroup_->y = 300;
    ui_->child<Container>("btnct")->add(btnGroup_);
    btnGroup_->build();
    timer_.after(400, [this] { btnGroup_->enabled = true; });
}

void MenuState::destory(std::function<void()>)
{
    // Its callbacks would otherwise turn input on again or reach for the buttons after the screen
    // has gone.
    timer_.stop();
    GameRender::remove(this);
    if (btnGroup_) btnGroup_->destory();
    GameInputer::enabled = false;
}
