/*
 * Starts each fighter with a full gauge, then counts down per fighter in render, which has to run
 * once a frame for the delays to hold.
 */
#include "ctrl/game_ctrls/TrainingCtrler.h"
#include "GameConfig.h"
#include "ctrl/StateCtrl.h"
#include "fighter/FighterMain.h"

TrainingCtrler::~TrainingCtrler() = default;

void TrainingCtrler::initlize(const std::vector<FighterMain*>& fighters)
{
    for (FighterMain* fighter : fighters) {
        fighter->qi = FighterMain::qiMax;
        fighters_.push_back({fighter});
    }
    StateCtrl::I().transOut();
}

void TrainingCtrler::render()
{
    for (auto& [fighter, hpFrame, qiFrame] : fighters_) {
        // Being hurt sets the delay back to one second, so hit points return a second after the
        // last such frame.
        if (fighter->actionState == FighterActionState::HURT_ING || fighter->actionState == FighterActionState::HURT_FLYING)
            hpFrame = GameConfig::FPS_GAME;
        else if (hpFrame > 0 && --hpFrame == 0)
            fighter->hp = fighter->hpMax;

        if (qiFrame > 0) {
            if (--qiFrame == 0) fighter->qi = FighterMain::qiMax;
        } else if (fighter->qi < FighterMain::qiMax) {
            // Starts when the gauge is first seen below full; spending more meanwhile does not
            // restart the two seconds.
            qiFrame = 2 * GameConfig::FPS_GAME;
        }
    }
}
