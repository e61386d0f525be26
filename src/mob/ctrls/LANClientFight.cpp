/*
 * Runs one fight through lockLogic_ and compares it with the host's. Datagrams feed the frame
 * logic, while verdicts wait until this device has reached their frame. On a difference the host's
 * version is applied and automatic round ends are switched off for the rest of the fight. What
 * cannot be reconciled breaks off the LAN game.
 */
#include "mob/ctrls/LANClientFight.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "mob/ctrls/LANGameCtrl.h"
#include "mob/utils/LANUtils.h"
#include "mob/views/lan/DelayLabel.h"
#include "platform/core/Log.h"

namespace {
constexpr int MOST_SYNC_ERRORS = 10;

void leaveRoundsToHost()
{
    trace("LAN: this fight differs from the host's");
    GameCtrl::I().autoEndRoundAble = false;
}
}

LANClientFight::LANClientFight(ILANCtrl& peer, DelayLabel& delay) : lockLogic_(peer, LANGameCtrl::I().firstFrame())
{
    lockLogic_.updateGap.add(this, [&delay](double milliseconds) { delay.updateDelay(milliseconds); });
    lockLogic_.snapshotDue.add(this, [this](const InputSync& snapshot) { check(snapshot); });
    // Switched on again, because an earlier fight may have left it off.
    GameCtrl::I().autoEndRoundAble = true;
    GameCtrl::I().doStartGame();
}

bool LANClientFight::render()
{
    if (!GameCtrl::I().gameState) {                     // over here; the host has to hear of it to play his last frames
        lockLogic_.wait();
        return true;
    }
    if (verdict_ && lockLogic_.frame() >= verdictFrame_) check(*std::exchange(verdict_, {}));
    return lockLogic_.render();
}

void LANClientFight::receive(const Bytes& datagram)
{
    lockLogic_.receiveSyncUpdate(datagram);
    lockLogic_.receiveUpdate(datagram);
}

void LANClientFight::receive(const RoundVerdict& verdict)
{
    verdict_ = verdict;
    verdictFrame_ = lockLogic_.frame() + LANUtils::LOCK_KEYFRAME + 1;       // the host is never further ahead
}

void LANClientFight::check(const InputSync& snapshot)
{
    const InputSync own = InputSync::take(snapshot.frame);
    // Being in different rounds may pass, so it is borne ten times in a row; the eleventh breaks
    // off.
    if (own.round != snapshot.round) return syncError(true);
    syncErrors_ = 0;
    if (own == snapshot || !GameCtrl::I().actionEnable) return;             // whose round is over stays as he is
    leaveRoundsToHost();
    snapshot.apply();
}

void LANClientFight::check(const RoundVerdict& verdict)
{
    const GameCtrl& match = GameCtrl::I();
    if (verdict.round < match.gameRunData.round) return;
    if (verdict.round > match.gameRunData.round) {
        // The host's round is ahead of this one: the verdict is put back and tried again half a
        // second of frames later.
        verdict_ = verdict;
        verdictFrame_ = lockLogic_.frame() + LANUtils::FPS / 2;
        return syncError(true);
    }
    syncErrors_ = 0;
    if (!match.roundOver()) {
        leaveRoundsToHost();
        verdict.apply();
    } else if (!verdict.sameResult(RoundVerdict::take())) {
        // The round has already ended here with another result, which is not put right, so this
        // breaks off at once.
        syncError(false);
    }
}

void LANClientFight::syncError(bool wait)
{
    if (!wait || ++syncErrors_ > MOST_SYNC_ERRORS) LANGameCtrl::I().breakOff("DISCONNECT", "发生异常");
}
