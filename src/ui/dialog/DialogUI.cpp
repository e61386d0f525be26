/*
 * Builds the common dialog: a dim layer, a band that slides up to the middle and, on it, the texts
 * and a horizontal button group. A chosen label goes from the group to choose() of the derived
 * class, and setMsg() fills in the texts.
 */
#include "ui/dialog/DialogUI.h"
#include "GameConfig.h"
#include "pel/display/Box.h"
#include "platform/time/Tween.h"
#include "ui/GameUI.h"
#include "ui/UIUtils.h"

namespace {
constexpr double WIDTH = GameConfig::GAME_SIZE.x, HEIGHT = GameConfig::GAME_SIZE.y, MARGIN = 30;
}

DialogUI::DialogUI(double height, double leading, const std::vector<SettingEntry>& buttons)
    : enTxt_(UIUtils::fontText()), btnGroup_(makeRef<SetBtnGroup>())
{
    add(makeRef<Box>(WIDTH, HEIGHT, 0, 0.3));

    auto band = makeRef<Container>();
    band->add(makeRef<Box>(WIDTH, height, 0, 0.8));
    band->y = HEIGHT;
    // On a screen 600 high a band of 400 comes to rest at y = 100.
    tween(band, 0.2, {.y = (HEIGHT - height) / 2});
    add(band);

    enTxt_->y = 18;
    band->add(enTxt_);
    if (GameUI::SHOW_CN_TEXT) {
        cnTxt_ = makeRef<TextField>();
        cnTxt_->y = 98;
        cnTxt_->x = MARGIN;
        cnTxt_->fieldWidth = WIDTH - 2 * MARGIN;
        cnTxt_->wrap = true;
        UIUtils::formatText(cnTxt_, {.size = 20, .align = TextFormat::Align::Centre, .leading = leading});
        band->add(cnTxt_);
    }

    // setBtnData() places the buttons by these fields, so they have to be set first.
    btnGroup_->direct = SetBtnGroup::HORIZONTAL;
    btnGroup_->startX = btnGroup_->startY = 0;
    btnGroup_->gap = 200;
    // Index 1 is the second button; in a dialog with a single button it lies past the end and
    // wraps to 0.
    btnGroup_->setBtnData(buttons, 1);
    btnGroup_->selected.add(this, [this](const std::string& label) {
        const Ref<DialogUI> keep(this);                 // an answer closes the dialog
        choose(label);
    });
    // The width comes from the buttons, so centring has to wait until they are in.
    UIUtils::centre(btnGroup_);
    btnGroup_->x += 30;
    btnGroup_->y = height - 80;
    band->add(btnGroup_);
}

DialogUI::~DialogUI() { destory(); }

void DialogUI::destory() { btnGroup_->destory(); }

void DialogUI::setMsg(const std::string& en, const std::string& cn)
{
    enTxt_->setText(en);
    UIUtils::centre(enTxt_);
    if (cnTxt_) cnTxt_->setText(cn);
}
