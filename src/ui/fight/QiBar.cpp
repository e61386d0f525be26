/*
 * Shows the super-move gauge as a level from 0 to 3 that glides after the fighter's qi, and the
 * assist's gauge when there is one. setFighter() must come before render(). The place and size of
 * the whole clip are set apart from that, at once or step by step.
 */
#include "ui/fight/QiBar.h"
#include "ctrl/AssetManager.h"
#include "fighter/Assister.h"
#include "ui/fight/approach.h"
#include "utils/ResUtils.h"

QiBar::QiBar(Clip* ui) : FadingBar(ui), orgPose_{ui->x, ui->y}
{
    auto* bar = ui_->child<Container>("barmc")->child<Container>("bar");
    levels_ = {bar->child("bar1"), bar->child("bar2"), bar->child("bar3")};
    full_ = bar->child("bar4");
    txtmc_ = ui_->child<Container>("numc")->child<Clip>("txtmc");
}

void QiBar::setFighter(FighterMain* fighter, const Assister* fuzhu)
{
    fighter_ = fighter;
    if (fuzhu && fuzhu->data) showAssist(*fuzhu);
}

void QiBar::showAssist(const Assister& fuzhu)
{
    auto* facemc = ui_->child<Container>("facemc");
    auto* ct = facemc->child<Container>("ct");
    ct->removeAll();
    if (auto picture = AssetManager::I().getFighterFace(fuzhu.data)) ct->add(picture);
    // The gauge is built once. A later call changes only the face.
    if (fzBar_) return;
    auto bar = ResUtils::I().createDisplayObject(ResUtils::fight, "qbar_fzqi_mc");
    facemc->add(bar);
    fzBar_.emplace(bar);
}

void QiBar::setDirect(int direct)
{
    // Turns the present scale round, so a second call with the same side would undo the first.
    if (direct <= 0) txtmc_->scaleX *= -1;
}

void QiBar::setPosAndScale(double x, double y, double scale)
{
    ui_->x = x;
    ui_->y = y;
    ui_->scaleX = ui_->scaleY = scale;
}

void QiBar::moveTo(double x, double y, double scale)
{
    const double dx = x - ui_->x, dy = y - ui_->y, growth = scale - ui_->scaleX;
    // Half the way each frame, and the rest in one go when place and size are both close. From 10
    // away, with the size right, the distances left are 5, 2.5, 1.25 and 0.
    const bool near = std::abs(dx) <= 2 && std::abs(dy) <= 2 && std::abs(growth) <= 0.2;
    const double part = near ? 1 : 0.5;
    setPosAndScale(ui_->x + dx * part, ui_->y + dy * part, ui_->scaleX + growth * part);
}

void QiBar::render()
{
    // 100 qi make a level: 250 aim at 2.5, and from 0 the first frame reaches 1.
    process_ = approach(process_, std::min(fighter_->qi / 100, 3.0), 0.4, 0.4);
    for (size_t i = 0; i < levels_.size(); ++i) {
        // At 1.5 the first level is full, the second half filled and the third hidden.
        levels_[i]->visible = process_ > double(i);
        levels_[i]->scaleX = std::clamp(process_ - double(i), 0.0, 1.0);
    }
    // Exactly 3 is reached, because approach() returns the target itself once the gap is under
    // 0.01.
    full_->visible = process_ >= 3;
    // Frames count from 1, so level 0 is frame 1 and 2.7 shows frame 3.
    txtmc_->gotoAndStop(int(process_) + 1);
    if (fzBar_) fzBar_->setProcess(fighter_->fzqi / FighterMain::fzqiMax);
}
