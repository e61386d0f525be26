/*
 * Shows and hides a bar through the labelled fades of its clip. `isFadIn_` holds the wanted state,
 * `isRenderAnimate_` whether a fade is still running.
 */
#include "ui/fight/FadingBar.h"
#include "ui/GameUI.h"

FadingBar::FadingBar(Clip* ui) : ui_(ui)
{
    ui_->gotoAndStop("fadin_fin");                      // all parts stand there
    ui_->visible = false;
    // Reads the flag when the clip completes, so a finished fade-out hides the bar.
    ui_->complete.add(this, [this] { ui_->visible = isFadIn_; });
}

void FadingBar::fadIn(bool animate)
{
    // A repeated call must not start the fade again.
    if (isFadIn_) return;
    isFadIn_ = ui_->visible = true;
    isRenderAnimate_ = animate && !GameUI::BITMAP_UI;
    ui_->gotoAndStop(isRenderAnimate_ ? "fadin" : "fadin_fin");
}

void FadingBar::fadOut(bool animate)
{
    if (!isFadIn_) return;
    isFadIn_ = false;
    isRenderAnimate_ = animate && !GameUI::BITMAP_UI;
    if (isRenderAnimate_) ui_->gotoAndStop("fadout");
    else ui_->visible = false;
}

void FadingBar::renderAnimate()
{
    if (!isRenderAnimate_) return;
    const auto label = ui_->frameLabel();
    if (label == "fadin_fin" || label == "fadout_fin") isRenderAnimate_ = false;
    else ui_->nextFrame();
}
