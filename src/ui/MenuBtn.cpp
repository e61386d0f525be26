/*
 * Fills the clip of one menu entry with its texts and plays the flash that comes before its
 * action.
 */
#include "ui/MenuBtn.h"
#include "ctrl/SoundCtrl.h"
#include "platform/display/TextField.h"
#include "platform/time/Tween.h"
#include "ui/GameUI.h"
#include "utils/ResUtils.h"

MenuBtn::MenuBtn(const MenuEntry& entry) : entry(entry), ui_(ResUtils::I().createDisplayObject(ResUtils::common_ui, "mc_wzbtn"))
{
    if (auto* text = ui_->child<TextField>("txt_en")) text->setText(entry.title);
    if (auto* text = ui_->child<TextField>("txt_cn")) {
        text->setText(entry.cn);
        text->visible = GameUI::SHOW_CN_TEXT;
    }
}

void MenuBtn::select(std::function<void()> back)
{
    // Starting from -1 doubles the way to 1, and ElasticOut swings around the end value before it
    // settles.
    ui_->alpha = -1;
    tween(ui_, 1, {.alpha = 1}, {.ease = Ease::ElasticOut, .end = std::move(back)});
    SoundCtrl::I().sndConfrim();
}
