/*
 * Shows a centred text on a slanted plate cut to its size. The node's x is the middle of the game,
 * so the plate is drawn to both sides of zero.
 */
#include "mob/views/lan/LanNotice.h"
#include "GameConfig.h"
#include "MainGame.h"

LanNotice::LanNotice()
    : plate_(makeRef<Shape>()),
      text_(makeRef<TextField>("",
          TextFormat{.font = "Smiley Sans", .size = 20, .colour = 0xffc93c, .align = TextFormat::Align::Centre, .spacing = 1}))
{
    x = GameConfig::GAME_SIZE.x / 2;
    text_->y = 5;
    add(plate_);
    add(text_);
}

void LanNotice::show(const std::string& text, double top)
{
    if (text.empty()) return removeFromParent();
    y = top;
    MainGame::I().root()->add(this);
    // The same text needs no new plate; the place and the parent have been renewed above.
    if (text == text_->text()) return;
    text_->setText(text);
    constexpr double LEAN = 5;
    // A text 156 wide gives a half of 100: the top edge runs from -95 to 105, the bottom one from
    // -105 to 95.
    const double half = text_->textWidth() / 2 + 22, height = text_->textHeight() + 2 * text_->y;
    plate_->clear();
    plate_->polygon({{LEAN - half, 0}, {half + LEAN, 0}, {half - LEAN, height}, {-half - LEAN, height}}, 0x1a1430, 0.9);
}
