/*
 * Builds the title menu from the game's own entries or the default ones, and runs the chosen one.
 * render() turns keys into focus() and select(); index_ is the entry they share. An entry's own
 * function goes before the label lookup in doLabel().
 */
#include "ui/MenuBtnGroup.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/GameRender.h"
#include "ctrl/SoundCtrl.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "data/MessionModel.h"
#include "input/GameInputer.h"
#include "interfaces/GameInterface.h"
#include "platform/time/Tween.h"
#include "ui/GameUI.h"

namespace {
constexpr double GAP = 20, FOCUS_SECONDS = 0.5;
// Distances of 3 and more share the last value.
constexpr double ALPHAS[] = {1, 0.5, 0.2, 0};           // by the distance from the focused entry
}

MenuBtnGroup::~MenuBtnGroup() { destory(); }

void MenuBtnGroup::build()
{
    auto entries = GameInterface::instance->getGameMenu();
    if (entries.empty()) entries = GameInterface::getDefaultMenu();

    list_ = makeRef<Container>();
    add(list_);
    for (auto& entry : entries) {
        auto btn = makeRef<MenuBtn>(entry);
        // Entries stand 60 + 20 = 80 apart, so the third is at 160.
        btn->ui()->y = double(btns_.size()) * (MenuBtn::height + GAP);
        list_->add(btn->ui());
        btns_.push_back(btn);
    }
    focus(0);
    GameRender::add(this, [this] { render(); });
}

void MenuBtnGroup::destory()
{
    GameRender::remove(this);
    // The fade's end callback holds a bare pointer to the node, so it must not outlive the button.
    // The destructor calls this method too, hence a second run has to do no harm.
    for (auto& btn : btns_) stopTweens(btn->ui());
    btns_.clear();
}

void MenuBtnGroup::focus(size_t index)
{
    SoundCtrl::I().sndSelect();
    if (index >= btns_.size()) return;
    index_ = index;
    // The list moves by the entry's own offset: for the third entry to -160, which brings it to
    // the list's starting place.
    tween(list_, FOCUS_SECONDS, {.y = -btns_[index]->ui()->y});

    for (size_t i = 0; i < btns_.size(); ++i) {
        const size_t distance = i > index ? i - index : index - i;
        const double alpha = ALPHAS[std::min<size_t>(distance, 3)];
        Node* ui = btns_[i]->ui();
        // An entry that is unseen and stays so is hidden without a tween; one that fades out is
        // hidden when its tween ends.
        ui->visible = ui->alpha != 0 || alpha != 0;
        if (ui->visible) tween(ui, FOCUS_SECONDS, {.alpha = alpha}, {.end = [ui] { ui->visible = ui->alpha > 0; }});
    }
}

void MenuBtnGroup::render()
{
    using enum GameInputType;
    if (!enabled || GameUI::showingDialog()) return;
    if (GameInputer::up(MENU, 1)) {
        // The menu stops at both ends and does not wrap.
        if (index_ == 0) return;
        focus(index_ - 1);
    }
    if (GameInputer::down(MENU, 1)) {
        if (index_ + 1 >= btns_.size()) return;
        focus(index_ + 1);
    }
    if (GameInputer::select(MENU, 1)) select();
}

void MenuBtnGroup::select()
{
    if (btns_.empty()) return;
    // Blocks a second choice during the flash; the callback lifts it for actions that stay on the
    // title.
    enabled = false;
    btns_[index_]->select([this, btn = btns_[index_]] {
        const Ref<MenuBtnGroup> keep(this);             // the action may leave the title
        if (btn->entry.func) btn->entry.func();
        else doLabel(btn->entry.txt);
        enabled = true;
    });
}

void MenuBtnGroup::doLabel(const std::string& label)
{
    auto& game = MainGame::I();
    const auto play = [&game](GameMode::Mode mode) {
        GameMode::currentMode = mode;
        MessionModel::I().AI_LEVEL = GameData::I().config.AI_level;
        // isAcrade() asks about the current mode, so the mode has to be set before this.
        if (GameMode::isAcrade()) MessionModel::I().reset();
        if (mode == GameMode::SINGLE_ACRADE && GameConfig::SHOW_HOW_TO_PLAY) game.goHowToPlay();
        else game.goSelect();
    };
    if (label == "ACRADE") play(GameMode::SINGLE_ACRADE);
    else if (label == "VS PEOPLE") play(GameMode::SINGLE_VS_PEOPLE);
    else if (label == "VS CPU") play(GameMode::SINGLE_VS_CPU);
    else if (label == "SURVIVOR") play(GameMode::SURVIVOR);
    else if (label == "TRAINING") play(GameMode::TRAINING);
    else if (label == "SETTING") game.goOption();
    else if (label == "CREDITS") game.goCredits();
    else if (label == "MORE GAMES") game.moreGames();
    else Debugger::log("MenuBtnGroup", "no action for " + label);
}
