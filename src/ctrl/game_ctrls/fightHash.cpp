/*
 * Folds the round's figures, the random generator, the camera and the sprites of each team into
 * one 64-bit number. Mixing depends on order, so for two fights to agree, their teams and the
 * children in them must be listed in the same order too.
 */
#include "ctrl/game_ctrls/fightHash.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "fighter/Bullet.h"
#include "fighter/FighterMain.h"
#include "platform/core/Random.h"
#include "state/GameState.h"
#include <bit>

namespace {
class Hash {
public:
    // Goes from left to right; each plain value becomes a double first, so flags count as 0 or 1.
    template <class... Values> void add(Values... values) { (mix(double(values)), ...); }
    void mix(double value)
    {
        hash_ = (hash_ ^ std::bit_cast<uint64_t>(value + 0.0)) * 0x9E3779B97F4A7C15u;      // + 0.0: -0 and 0 are the same
        // The product carries changes upwards only; this brings the high half back into the low
        // bits.
        hash_ ^= hash_ >> 32;
    }
    void mix(Point value) { add(value.x, value.y); }
    uint64_t value() const { return hash_; }

private:
    // Not 0: from there a leading run of zeros would leave the number at 0.
    uint64_t hash_ = 1;
};

void addSprite(Hash& hash, IGameSprite& sprite)
{
    hash.add(sprite.x, sprite.y, sprite.direct(), sprite.isDestoryed());
    if (sprite.getDisplay()) hash.add(sprite.getDisplay()->currentFrame());
    if (BaseGameSprite* base = sprite.asBase()) {
        hash.add(base->hp, base->getFallSpeed(), base->isInAir, base->isAllowBeHit, base->isCross, base->isAlive);
        hash.mix(base->getVelocity());
        hash.mix(base->getVec2());
    }
    if (const Bullet* bullet = sprite.asBullet())
        hash.add(bullet->hp, bullet->holdFrame, bullet->hitTimes, bullet->motionX.speed, bullet->motionY.speed);
    if (const FighterMain* fighter = sprite.asFighter()) {
        hash.add(fighter->qi, fighter->energy, fighter->actionState);
        if (fighter->getMC()) hash.add(fighter->getMC()->clip()->currentFrame());
    }
}
}

uint64_t fightHash()
{
    const GameCtrl& match = GameCtrl::I();
    const GameRunDataVO& data = match.gameRunData;
    Hash hash;
    // A double holds 53 bits exactly, which is what the shift leaves of a 64-bit state.
    hash.add(data.round, data.gameTime, data.p1Wins, data.p2Wins, match.actionEnable, fightRandom().state() >> 11);
    if (const GameCamera* camera = match.gameState ? match.gameState->camera() : nullptr)
        hash.add(camera->getScreenRect().x, camera->getZoom());
    for (const auto& team : match.teamMap().teams)
        for (const auto& sprite : team->children) addSprite(hash, *sprite);
    return hash.value();
}
