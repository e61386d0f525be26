/*
 * Darkens the screen and offers three choices, which choose() tells apart by their labels. The
 * keys pass from one button group to the other: the pause's own group is off while the move list
 * is open and gets them back when it closes. show() and hide() work as a pair, with listen() as
 * the moment from which choices count.
 */
#include "ui/fight/PauseDialog.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameMode.h"
#include "events/GameEvent.h"
#include "input/GameInputer.h"
#include "pel/display/Box.h"
#include "ui/GameUI.h"
#include "utils/hostMessage.h"

namespace {
// Place of CONTINUE in the button data, counted from 0. It has to change with the order of the
// buttons.
constexpr int CONTINUE = 2;
}

PauseDialog::PauseDialog() : btnGroup_(makeRef<SetBtnGroup>())
{
    add(makeRef<Box>(GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y, 0, 0.5));
    btnGroup_->y = 130;                                 // below the bars
    btnGroup_->setBtnData({{"GAME TITLE", "返回标题"}, {"MOVE LIST", "出招表"}, {"CONTINUE", "继续游戏"}}, CONTINUE);
    btnGroup_->selected.add(this, [this](const std::string& label) { choose(label); });
    add(btnGroup_);
}

void PauseDialog::destory()
{
    btnGroup_->destory();
    if (moveList_) moveList_->destory();
}

void PauseDialog::show()
{
    visible = true;
    btnGroup_->setArrowIndex(CONTINUE);
    // With one player there is nobody to wait for. With two, the buttons stay pale and deaf until
    // the timer calls listen().
    if (!GameMode::isVsPeople()) return listen();
    btnGroup_->keyEnable = false;
    btnGroup_->alpha = 0.4;
    otherStops_.after(1000, [this] { listen(); });      // one player pauses while the other still strikes: no choice of his
}

void PauseDialog::listen()
{
    GameInputer::clearInput(PressMeaning::MOVE);        // a blow that he holds is no choice
    btnGroup_->keyEnable = true;
    btnGroup_->alpha = 1;
}

void PauseDialog::hide()
{
    visible = false;
    // A dialog closed during the wait would otherwise get its keys back while hidden.
    otherStops_.stop();
    GameInputer::clearInput();                          // nor is a choice a blow
    btnGroup_->keyEnable = false;
    if (moveList_) moveList_->hide();
}

void PauseDialog::choose(const std::string& label)
{
    // Another dialog lies on top and the press belongs to it.
    if (GameUI::showingDialog()) return;
    if (label == "GAME TITLE") {
        hostMessage("back_title");
        MainGame::I().goMenu();
    } else if (label == "MOVE LIST") {
        hostMessage("move_list");
        showMoveList();
    } else if (label == "CONTINUE") {
        GameCtrl::I().resume(true);
    } else {
        Debugger::log("PauseDialog", "no action for " + label);
    }
}

void PauseDialog::showMoveList()
{
    // Made at the first request and kept for later ones, which is why hide() and destory() check
    // for it.
    if (!moveList_) {
        moveList_ = makeRef<MoveListSp>();
        moveList_->onBackSelect = [this] {
            moveList_->hide();
            btnGroup_->keyEnable = true;
            GameEvent::dispatchEvent(GameEvent::MOVE_LIST_CLOSED);
        };
        add(moveList_);
    }
    // Off before the list opens, so that one press can't act in both groups.
    btnGroup_->keyEnable = false;
    moveList_->show();
    GameEvent::dispatchEvent(GameEvent::MOVE_LIST_OPENED);
}
