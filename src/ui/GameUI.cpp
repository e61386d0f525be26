/*
 * Passes the calls of a fight stage on to its FightUI, and keeps the question and the alert that
 * all screens share. Those two live outside any GameUI object, so dialogs work without a fight.
 * open() and close() both clear the input, which keeps one key press from acting on two layers.
 */
#include "ui/GameUI.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "input/GameInputer.h"
#include "ui/dialog/AlertUI.h"
#include "ui/dialog/ConfrimUI.h"
#include "ui/fight/FightUI.h"
#include "utils/hostMessage.h"

namespace {

Ref<ConfrimUI> question;
Ref<AlertUI> message;

void open(Container* dialog)
{
    MainGame::I().root()->add(dialog);
    GameInputer::clearInput();          // what is still down was meant for the screen below
}

template <class Dialog> void close(Ref<Dialog>& dialog)
{
    if (!dialog) return;
    // Empties the shared variable first, so a nested close finds nothing to do, while the local
    // reference keeps the dialog alive to the end.
    const Ref<Dialog> closing = std::move(dialog);
    closing->removeFromParent();
    closing->destory();
    GameInputer::clearInput();          // the key that answered is still down, and not meant for the screen below
}

} // namespace

GameUI::GameUI() : animateTicks_(GameConfig::FPS_GAME, GameConfig::FPS_ANIMATE) {}

// Defined here because the header only declares FightUI, and releasing it needs the full type.
GameUI::~GameUI() = default;

IGameUI* GameUI::getUI() const { return ui_; }

void GameUI::initFight(GameRunFighterGroup* p1, GameRunFighterGroup* p2)
{
    if (!ui_) ui_ = makeRef<FightUI>();
    ui_->initlize(p1, p2);
}

void GameUI::render()
{
    if (!ui_) return;
    ui_->render();
    // The counter thins the game's ticks down to the slower animation rate.
    if (animateTicks_.next()) ui_->renderAnimate();
}

void GameUI::fadIn()
{
    if (ui_) ui_->fadIn();
}

void GameUI::fadOut()
{
    if (ui_) ui_->fadOut();
}

void GameUI::destory()
{
    if (ui_) ui_->destory();
}

bool GameUI::showingDialog() { return question || message; }

void GameUI::confrim(const std::string& enMsg, const std::string& cnMsg, std::function<void()> yes, std::function<void()> no)
{
    closeConfrim();
    question = makeRef<ConfrimUI>();
    question->setMsg(enMsg, cnMsg);
    // Makes the handler for one answer: the caller's function runs first, with the question still
    // open.
    const auto back = [](bool answer, std::function<void()> call) {
        return [answer, call = std::move(call)] {
            if (call) call();
            closeConfrim();
            hostMessage("close_confrim", answer);
        };
    };
    question->yesBack = back(true, std::move(yes));
    question->noBack = back(false, std::move(no));
    open(question);
    hostMessage("show_confrim");
}

void GameUI::alert(const std::string& enMsg, const std::string& cnMsg, std::function<void()> close)
{
    closeAlert();
    message = makeRef<AlertUI>();
    message->setMsg(enMsg, cnMsg);
    message->closeBack = [close = std::move(close)] {
        if (close) close();
        closeAlert();
        hostMessage("close_alert");
    };
    open(message);
    hostMessage("show_alert");
}

void GameUI::closeConfrim() { close(question); }

void GameUI::closeAlert() { close(message); }

void GameUI::backTitle()
{
    // Holds the alert while its own callback closes it. An alert runs its close function this way,
    // but a question is dropped with neither yes nor no.
    if (const Ref<AlertUI> told = message) told->closeBack();
    else if (question) closeConfrim();
    else confrim("BACK TITLE?", "返回到主菜单？", [] { MainGame::I().goMenu(); });
}
