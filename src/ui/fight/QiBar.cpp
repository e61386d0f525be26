#include "ui/fight/QiBar.h"
#include "ctrl/AssetManager.h"
#include "fighter/Assister.h"
#include "ui/fight/approach.h"

QiBar::QiBar(Clip* ui) : ui_(ui)
{
    ui_->gotoAndStop("fadin_fin");
    auto* bar = ui_->child<Container>("barmc")->child<Container>("bar");
    levels_ = {bar->child("bar1"), bar->child("bar2"), bar->child("bar3")};
    full_ = bar->child("bar4");
    txtmc_ = ui_->child<Container>("numc")->child<Clip>("txtmc");
    fadOut();
}

void QiBar::setFighter(FighterMain* fighter, const Assister* fuzhu)
{
    fighter_ = fighter;
    if (!fuzhu || !fuzhu->data) return;
    auto* face = ui_->child<Container>("facemc")->child<Container>("ct");
    face->removeAll();
    if (auto picture = AssetManager::I().getFighterFace(fuzhu->data)) face->add(picture);
}

void QiBar::setDirect(int direct)
{
    if (direct <= 0) txtmc_->scaleX *= -1;
}

void QiBar::setPosAndScale(double x, double y, double scale)
{
    ui_->x = x;
    ui_->y = y;
    ui_->scaleX = ui_->scaleY = scale;
}

void QiBar::render()
{
    process_ = approach(process_, std::min(fighter_->qi / 100, 3.0), 0.4, 0.4);
    for (size_t i = 0; i < levels_.size(); ++i) {
        levels_[i]->visible = process_ > double(i);
        levels_[i]->scaleX = std::clamp(process_ - double(i), 0.0, 1.0);
    }
    full_->visible = process_ >= 3;
    txtmc_->gotoAndStop(int(process_) + 1);
}
