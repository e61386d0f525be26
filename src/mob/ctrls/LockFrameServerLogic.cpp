/*
 * Lets the host run while he is at most one key block ahead of the guest's confirmed frame, and
 * sends both sides' keys at the start of each block. Input from the guest moves the confirmed
 * frame on, which frees the host and drops what need not be repeated.
 */
#include "mob/ctrls/LockFrameServerLogic.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "mob/ctrls/ILANCtrl.h"
#include "mob/input/InputManager.h"

namespace {
GameSocketInput& host() { return *InputManager::I().socket_input_p1; }
}

bool LockFrameServerLogic::render()
{
    host().renderInput();
    if (!clientK_) return false;
    // Were LOCK_KEYFRAME 3 and the guest confirmed at 6, the host would still pass at 9 and stall
    // at 10. The first stalled pass repeats the packets at once.
    if (renderFrame_ > clientFrame_ + LANUtils::LOCK_KEYFRAME) {
        if (stalledPasses_++ % (LANUtils::LOCK_KEYFRAME + 1) == 0) sendAgain();
        return false;
    }
    stalledPasses_ = 0;
    if (renderFrame_ % LANUtils::LOCK_KEYFRAME == 0) beginKeyBlock();
    ++renderFrame_;
    update_.press();
    return true;
}

void LockFrameServerLogic::beginKeyBlock()
{
    if (renderFrame_ % LANUtils::SYNC_GAP == 0 && GameCtrl::I().actionEnable) {
        snapshot_ = InputSync::take(renderFrame_);
        peer_.sendUDP(snapshot_->toBytes());
    }
    // Without news since the last update, the guest's last known keys stay in force.
    update_ = {renderFrame_, host().getSocketData(), std::exchange(gatheredK_, {}).value_or(*clientK_)};
    host().resetInput();
    unplayed_.push_back(update_);
    peer_.sendUDP(update_.toBytes());
}

void LockFrameServerLogic::sendAgain()
{
    if (snapshot_) peer_.sendUDP(snapshot_->toBytes());
    for (const InputUpdate& update : unplayed_) peer_.sendUDP(update.toBytes());
}

void LockFrameServerLogic::receiveInput(const Bytes& bytes)
{
    const auto input = InputSend::read(bytes, clientFrame_);
    if (!input || input->frame <= clientFrame_ || input->frame > renderFrame_ + LANUtils::LOCK_KEYFRAME) return;
    early_.emplace(input->frame, input->keys);
    // Takes input strictly in steps of INPUT_GAP. A packet that overtook another waits in early_
    // until the missing one arrives, and then both are gathered in order.
    while (const auto next = early_.extract(clientFrame_ + LANUtils::INPUT_GAP)) {
        clientFrame_ = next.key();
        clientK_ = next.mapped();
        gatheredK_ = GameSocketInput::gather(gatheredK_.value_or(0), *clientK_);
    }
    std::erase_if(unplayed_,
        [this](const InputUpdate& update) { return update.frame + LANUtils::LOCK_KEYFRAME <= clientFrame_; });
    if (snapshot_ && snapshot_->frame < clientFrame_) snapshot_.reset();
}
