/*
 * Drives the announcement clip: play() sends it to a label, renderAnimate() steps it, and its
 * `complete` signal brings the callback.
 */
#include "ui/fight/Banner.h"
#include "ui/fight/startKOmc.h"

namespace {
constexpr int FINAL_ROUND = 5;
}

Banner::Banner(Clip* ui) : ui_(ui), script_(ui->script<startKOmc>()) { clear(); }

void Banner::play(const char* label, double y, std::function<void()> complete)
{
    ui_->y = y;
    // Drops the callback of an announcement that was cut short, or it would fire at the end of
    // this one.
    ui_->complete.clear();
    ui_->gotoAndStop(label);
    if (!complete) return;
    ui_->complete.add(this, [this, complete = std::move(complete)] {
        const auto call = complete;                     // lives on when it plays the next announcement
        ui_->complete.clear();
        call();
    });
}

void Banner::showRound(int round, std::function<void()> complete)
{
    script_->round = round;
    // Round 4 still plays "start"; round 5 and later ones play "start_final".
    play(round < FINAL_ROUND ? "start" : "start_final", -50, std::move(complete));
}

void Banner::showWinner(int team, bool perfect)
{
    script_->winnerX = team == 2 ? 546 : 30;
    script_->perfect = perfect;
    play("winner", 30);
}

void Banner::clear()
{
    ui_->complete.clear();
    ui_->gotoAndStop(1);
}

void Banner::renderAnimate()
{
    const std::string_view label = ui_->frameLabel();
    if (label == "stop") return;
    // Cuts off the three characters of the prefix: "go:winner" jumps to "winner".
    if (label.starts_with("go:")) ui_->gotoAndStop(label.substr(3));
    else ui_->nextFrame();
}
