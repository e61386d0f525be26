#pragma once
#include "fighter/FighterMain.h"
#include "platform/display/Container.h"

/// A side's hit points: the fill, and behind it a red one that shows what was just lost.
class FighterHpBar {
public:
    explicit FighterHpBar(Container* ui);
    void setFighter(FighterMain* fighter) { fighter_ = fighter; }
    void render();

private:
    /// The red fill stands while the fighter is hurt, and for a while when he lies.
    void waitWhileHurt();

    Node *bar_, *redbar_;
    Ref<FighterMain> fighter_;
    double hprate_ = 1;                 ///< of the last frame
    bool redBarMoving_ = false;
    int redBarMoveDelay_ = 0;           ///< frames that the red fill still waits
    bool justHurtFly_ = false;
};
