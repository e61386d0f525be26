/*
 * Draws the underline anew at the width of each row and lets it grow from a tenth to its full
 * length, with right-aligned text below where Chinese is on.
 */
#include "ui/SetBtnLine.h"
#include "platform/time/Tween.h"
#include "ui/GameUI.h"
#include "ui/UIUtils.h"

namespace {
constexpr uint32_t COLOUR = 0xfded65;
}

SetBtnLine::SetBtnLine() : line_(makeRef<Shape>())
{
    visible = false;
    add(line_);
    // Without Chinese text `txt_` stays null, which show() checks.
    if (!GameUI::SHOW_CN_TEXT) return;
    txt_ = makeRef<TextField>();
    txt_->y = 4;
    UIUtils::formatText(txt_, {.font = "楷体", .size = 20, .colour = COLOUR, .align = TextFormat::Align::Right});
    add(txt_);
}

void SetBtnLine::show(double width, const std::string& text)
{
    visible = true;
    line_->clear();
    line_->line({0, 0}, {width, 0}, 1, COLOUR);
    line_->scaleX = 0.1;
    tween(line_, 0.3, {.scaleX = 1});
    if (!txt_) return;
    txt_->fieldWidth = width;
    txt_->setText(text);
}
