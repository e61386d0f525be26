/*
 * Plays the logo clip from frame 2 and opens the menu when it completes; `destory` removes that
 * handler.
 */
#include "state/LogoState.h"
#include "MainGame.h"
#include "utils/ResUtils.h"

void LogoState::build()
{
    ui_ = ResUtils::I().createDisplayObject(ResUtils::common_ui, "logo_movie");
    ui_->complete.add(this, [] { MainGame::I().goMenu(); });
    ui_->gotoAndPlay(2);
}

void LogoState::destory(std::function<void()>) { ui_->complete.clear(); }
