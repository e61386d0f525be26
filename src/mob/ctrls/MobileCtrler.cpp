#include "mob/ctrls/MobileCtrler.h"
#include "ctrl/SoundCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "mob/ctrls/UsageAneManager.h"

void MobileCtrler::pause()
{
    GameCtrl::I().pause(true);
    SoundCtrl::I().pauseBGM();
    UsageAneManager::I().onDeactive();
}

void MobileCtrler::resume()
{
    UsageAneManager::I().onActive();
    SoundCtrl::I().resumeBGM();
    GameCtrl::I().resume(true);
}
