/*
 * Holds the match and the music for two causes, a window in front and an advert, and lets them go
 * again. A listener for the start of a fight stays on while the game is held, so a match that
 * begins meanwhile is paused as well. holdsMatch_ keeps the release from ending a pause that the
 * player made.
 */
#include "mob/ctrls/MobileCtrler.h"
#include "ctrl/SoundCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "events/GameEvent.h"
#include "mob/ctrls/LANGameCtrl.h"
#include "mob/ctrls/UsageAneManager.h"
#include "mob/views/AdPauseView.h"
#include "platform/core/Log.h"
#include "platform/display/Stage.h"

MobileCtrler::MobileCtrler() = default;
MobileCtrler::~MobileCtrler() = default;

MobileCtrler& MobileCtrler::I()
{
    static MobileCtrler ctrler;
    return ctrler;
}

void MobileCtrler::pause()
{
    trace("pause process");
    holdMatch();
    SoundCtrl::I().pauseBGM();
    UsageAneManager::I().onDeactive();
}

void MobileCtrler::resume()
{
    trace("resume process");
    UsageAneManager::I().onActive();
    // The advert is still up: music and match stay held until adResume.
    if (isAdPause_) return;
    SoundCtrl::I().resumeBGM();
    releaseMatch();
}

void MobileCtrler::adPause()
{
    if (isAdPause_) return;
    trace("adPause");
    isAdPause_ = true;
    adPauseView_ = makeRef<AdPauseView>();
    Stage::I().add(adPauseView_);
    holdMatch();
    SoundCtrl::I().pauseBGM();
}

void MobileCtrler::adResume()
{
    if (!isAdPause_) return;
    trace("adResume");
    isAdPause_ = false;
    adPauseView_->removeFromParent();
    adPauseView_ = nullptr;
    SoundCtrl::I().resumeBGM();
    releaseMatch();
}

void MobileCtrler::holdMatch()
{
    GameEvent::addEventListener(GameEvent::GAME_START, this, [this](const GameEvent&) { holdMatch(); });
    GameCtrl& match = GameCtrl::I();
    // Returning here leaves holdsMatch_ as it was: false for the player's own pause, true if the
    // match is already held by us.
    if (match.isPauseGame() || LANGameCtrl::I().side() != 0) return;         // the other player would go on
    match.pause(true);
    holdsMatch_ = match.isPauseGame();
}

void MobileCtrler::releaseMatch()
{
    GameEvent::removeEventListener(GameEvent::GAME_START, this);
    // The flag is cleared even if the match is no longer paused, so it cannot carry over to a
    // later one.
    if (std::exchange(holdsMatch_, false) && GameCtrl::I().isPauseGame()) GameCtrl::I().resume(true);
}
