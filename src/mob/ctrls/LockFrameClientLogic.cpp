/*
 * Runs the guest's frames in blocks, each played with the keys of the host's update for its key
 * frame. render stops when that update is missing and sends the unheard input again from time to
 * time; arriving updates fill the cache and show which input the host must have had. Snapshots
 * wait beside this until the fight reaches their frame.
 */
#include "mob/ctrls/LockFrameClientLogic.h"
#include "mob/ctrls/ILANCtrl.h"
#include "mob/input/InputManager.h"
#include "mob/utils/LANUtils.h"
#include "platform/time/Timer.h"

namespace {
constexpr int BLOCK = LANUtils::LOCK_KEYFRAME, PASSES_BETWEEN_CALLS = 6;
GameSocketInput& player() { return *InputManager::I().socket_input_p2; }
// Rounds down to the start of a block: were BLOCK 3, frames 6, 7 and 8 would share key frame 6.
long keyFrameOf(long frame) { return frame - frame % BLOCK; }
}

bool LockFrameClientLogic::render()
{
    player().renderInput();
    // The frames are compared first, so the waiting flag is cleared only when the snapshot is
    // really due, before the next frame changes the fight.
    if (snapshot_ && snapshot_->frame == clientFrame_ && std::exchange(snapshotWaits_, false)) snapshotDue(*snapshot_);
    const auto update = updateCache_.find(keyFrameOf(clientFrame_));
    if (update == updateCache_.end()) {
        wait();
        return false;
    }
    waitingPasses_ = 0;
    update->second.press();
    if (++clientFrame_ % BLOCK == 0) updateCache_.erase(update);
    if (clientFrame_ % LANUtils::INPUT_GAP == 0) {      // also when no key has changed: the host runs only as far as he hears
        unheard_.push_back({clientFrame_, player().getSocketData()});
        player().resetInput();
        sendInput();
    }
    return true;
}

void LockFrameClientLogic::wait()
{
    // The first pass without an update sends at once, then every sixth one does.
    if (waitingPasses_++ % PASSES_BETWEEN_CALLS == 0) sendInput();
}

void LockFrameClientLogic::sendInput()
{
    for (const InputSend& input : unheard_) peer_.sendUDP(input.toBytes());
}

bool LockFrameClientLogic::expected(long keyFrame) const
{
    // Lets in the current block and the next: with a BLOCK of 3 at frame 7, these are key frames 6
    // and 9.
    return keyFrame % BLOCK == 0 && keyFrame >= keyFrameOf(clientFrame_) && keyFrame <= clientFrame_ + BLOCK;
}

void LockFrameClientLogic::receiveUpdate(const Bytes& bytes)
{
    const auto update = InputUpdate::read(bytes, clientFrame_);
    if (!update) return;
    waitingPasses_ = 0;                                 // a host who repeats himself is answered at once
    // emplace refuses a repeated update, so repeats do not distort the measured gap below.
    if (!expected(update->frame) || !updateCache_.emplace(update->frame, *update).second) return;
    // He is never further ahead of what he has heard
    std::erase_if(unheard_, [&](const InputSend& input) { return input.frame + BLOCK <= update->frame; });
    if (lastUpdateTime_) updateGap(deviceTime() - *lastUpdateTime_);
    lastUpdateTime_ = deviceTime();
}

void LockFrameClientLogic::receiveSyncUpdate(const Bytes& bytes)
{
    const auto snapshot = InputSync::read(bytes, clientFrame_);
    if (!snapshot || !expected(snapshot->frame) || (snapshot_ && snapshot_->frame >= snapshot->frame)) return;
    snapshot_ = snapshot;
    snapshotWaits_ = true;
}
