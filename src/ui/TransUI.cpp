/*
 * Plays one labelled sequence of the transition clip and calls back at its end. fadIn() and
 * fadOut() differ only in the label; start() resets the state and registers render(), which steps
 * the clip until a frame labelled "stop".
 */
#include "ui/TransUI.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/GameRender.h"
#include "utils/ResUtils.h"

TransUI::TransUI() : ui_(ResUtils::I().createDisplayObject(ResUtils::common_ui, "trans_mc")) {}

TransUI::~TransUI() { destory(); }

void TransUI::destory() { GameRender::remove(this); }

void TransUI::fadIn(std::function<void()> back) { start("fadin", std::move(back)); }

void TransUI::fadOut(std::function<void()> back) { start("fadout", std::move(back)); }

void TransUI::start(const char* label, std::function<void()> back)
{
    back_ = std::move(back);
    frameRate_ = MainGame::I().getFPS();
    ticks_ = {};
    ui_->gotoAndStop(label);
    GameRender::add(this, [this] { render(); });
}

void TransUI::render()
{
    frameRate_ = std::min(frameRate_, MainGame::I().getFPS());          // the next screen may have brought a lower one
    ticks_.setRates(frameRate_, GameConfig::FPS_ANIMATE);
    if (!ticks_.next()) return;
    // The callback is emptied before it runs, so it can set a new one through start(). If it
    // doesn't, the next step finds none and ends the registration.
    if (ui_->frameLabel() != "stop") ui_->nextFrame();
    else if (back_) std::exchange(back_, {})();         // may start the next sequence
    else destory();
}
