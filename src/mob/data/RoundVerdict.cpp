/*
 * Carries the end of a round from one device to the other. take() reads it from the match,
 * toMessage() and read() move it across, and apply() ends the running round the same way. Between
 * them holds one rule: unless it is a draw, side 1 has won exactly when hp1 is greater than hp2.
 */
#include "mob/data/RoundVerdict.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "fighter/FighterMain.h"
#include "mob/utils/MsgType.h"

// Whole points can hide the winner, so hp1 is bent to fit. If side 1 wins by 0.4 to 0.2, both
// become 0 and hp1 is raised to 1. If side 2 wins at 5 to 3, hp1 drops to 3, and a tie counts for
// side 2.
RoundVerdict RoundVerdict::take()
{
    const GameRunDataVO& data = GameCtrl::I().gameRunData;
    const auto hp = [](const GameRunFighterGroup& group) { return std::max(int(group.currentFighter->hp), 0); };
    RoundVerdict verdict{data.round, data.isTimerOver, data.isDrawGame, hp(data.p1FighterGroup), hp(data.p2FighterGroup)};
    if (verdict.draw) return verdict;
    // The points have to name the winner, also one who has won by a fraction of one, or by falling second
    verdict.hp1 = data.lastWinnerTeam->id == 1 ? std::max(verdict.hp1, verdict.hp2 + 1) : std::min(verdict.hp1, verdict.hp2);
    return verdict;
}

bool RoundVerdict::sameResult(const RoundVerdict& other) const
{
    // Points may differ as long as the winner is the same: 30 to 0 agrees with 5 to 2. Two draws
    // agree whatever their points.
    return draw == other.draw && (draw || (hp1 > hp2) == (other.hp1 > other.hp2));
}

void RoundVerdict::apply() const
{
    GameCtrl& match = GameCtrl::I();
    GameRunDataVO& data = match.gameRunData;
    data.isTimerOver = timeOut;
    if (timeOut) data.gameTime = 0;
    FighterMain *winner = data.p1FighterGroup.currentFighter, *loser = data.p2FighterGroup.currentFighter;
    winner->hp = std::min<double>(hp1, winner->hpMax);
    loser->hp = std::min<double>(hp2, loser->hpMax);
    if (hp1 <= hp2) std::swap(winner, loser);
    if (!winner->isAlive) winner->relive();             // he has to stand for his pose
    if (draw) return match.drawGame();
    // When time has run out the loser stays on his feet.
    if (!timeOut) loser->die();
    match.doGameEnd(winner, loser);
}

Value RoundVerdict::toMessage() const
{
    return Value::List{LanSyncType::KEY, LanSyncType::ROUND_FINISH, round, timeOut, draw, hp1, hp2};
}

std::optional<RoundVerdict> RoundVerdict::read(std::span<const Value> fields)
{
    if (fields.size() != 5) return {};
    const int *round = fields[0].as<int>(), *hp1 = fields[3].as<int>(), *hp2 = fields[4].as<int>();
    const bool *timeOut = fields[1].as<bool>(), *draw = fields[2].as<bool>();
    // The pointers are tested first, since a field of another type gives null.
    if (!round || !timeOut || !draw || !hp1 || !hp2 || *round < 1 || *hp1 < 0 || *hp2 < 0) return {};
    return RoundVerdict{*round, *timeOut, *draw, *hp1, *hp2};
}
