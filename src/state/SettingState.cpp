/*
 * Shows the rows of settings and, in their place, one inner page at a time for the keys of a
 * player. A changed option goes into the config at once, while choose() answers the buttons: it
 * opens a page or calls apply(), which saves and leaves for the menu. The rows take keys only
 * while no page covers them.
 */
#include "state/SettingState.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/SoundCtrl.h"
#include "data/GameData.h"
#include "input/GameInputer.h"
#include "platform/time/Tween.h"
#include "ui/GameUI.h"
#include "ui/SetCtrlBtnUI.h"
#include "utils/ResUtils.h"

void SettingState::build()
{
    ui_ = ResUtils::I().createDisplayObject(ResUtils::setting, "stg_set_ui");
    btnGroup_ = makeRef<SetBtnGroup>();
    btnGroup_->startX = 265;                // between the touch pad's arrow and its buttons, in any window
    btnGroup_->startY = 30;
    btnGroup_->endY = 590;
    btnGroup_->gap = 70;
    btnGroup_->initMainSet();
    btnGroup_->initScroll(GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y);
    btnGroup_->selected.add(this, [this](const std::string& label) { choose(label); });
    btnGroup_->optionChanged.add(this, [](const std::string& key, const SettingValue& value) {
        GameData::I().config.setValueByKey(key, value);
    });
    ui_->add(btnGroup_);
    SoundCtrl::I().BGM(AssetManager::I().getSound("back"));
}

void SettingState::destory(std::function<void()>)
{
    btnGroup_->destory();
    closeInnerPage();
}

void SettingState::choose(const std::string& label)
{
    auto& config = GameData::I().config;
    if (label == "P1 KEY SET") goKeySet(config.key_p1);
    else if (label == "P2 KEY SET") goKeySet(config.key_p2);
    else if (label == "APPLY") apply();
    else Debugger::log("SettingState", "no page for " + label);
}

void SettingState::apply()
{
    const bool saved = GameData::I().saveData();
    // The settings take effect whether or not they could be saved; a failure only puts an alert
    // before the way to the menu.
    GameData::I().config.applyConfig();
    GameInputer::updateConfig();
    if (saved) return MainGame::I().goMenu();
    btnGroup_->keyEnable = false;
    GameUI::alert("NOT SAVED", "设置已生效，但无法写入存档。", [] { MainGame::I().goMenu(); });
}

void SettingState::goKeySet(KeyConfigVO& keys)
{
    auto page = makeRef<SetCtrlBtnUI>();
    // The page gets the config's own key set, not a copy.
    page->setKey(&keys);
    goInnerSetPage(page);
}

void SettingState::goInnerSetPage(Ref<IInnerSetUI> innerUI)
{
    // backToRows() only fades a page out and leaves it in place, so the last one is removed here
    // or in destory().
    closeInnerPage();
    innerSetUI_ = innerUI;
    innerUI->applySet.add(this, [this] { backToRows(); });
    innerUI->cancelSet.add(this, [this] { backToRows(); });
    ui_->add(innerUI->getUI());
    innerUI->fadIn();

    // Off at once, as the rows stay visible until they have slid out.
    btnGroup_->keyEnable = false;
    tween(btnGroup_, 0.2, {.y = -GameConfig::GAME_SIZE.y}, {.end = [group = btnGroup_.get()] { group->visible = false; }});
    ui_->child<Clip>("brelvic")->gotoAndPlay("key_fadin");
}

void SettingState::backToRows()
{
    btnGroup_->visible = true;
    // Keys come back only when the rows have arrived, after 0.1 of delay and 0.2 of sliding.
    tween(btnGroup_, 0.2, {.y = 0}, {.delay = 0.1, .end = [group = btnGroup_.get()] { group->keyEnable = true; }});
    innerSetUI_->fadOut();
    ui_->child<Clip>("brelvic")->gotoAndPlay("key_fadout");
}

void SettingState::closeInnerPage()
{
    if (!innerSetUI_) return;
    innerSetUI_->getUI()->removeFromParent();
    innerSetUI_->destory();
    innerSetUI_ = nullptr;
}
