/*
 * Builds and copies the definition of a blow, and works out its push direction and hold time from
 * the stored values.
 */
#include "fighter/models/HitVO.h"
#include "GameConfig.h"
#include "fighter/models/HitType.h"
#include "interfaces/IGameSprite.h"
#include <algorithm>
#include <climits>
#include <cmath>

HitVO::HitVO(const HitRecord& record)
    : id(record.id), power(record.power), hitType(record.hitType), isBreakDef(record.isBreakDef), hitx(record.hitx),
      hity(record.hity), hurtTime(record.hurtTime), hurtType(record.hurtType), doubleHurtType(record.more.doubleHurtType),
      checkDirect(record.more.checkDirect)
{
    // A slash hurts for at least 100 ms: 60 becomes 100, while 250 stays.
    if (hitType == HitType::KAN && hurtTime < 100) hurtTime = 100;
}

Ref<HitVO> HitVO::clone() const
{
    const auto copy = makeRef<HitVO>(
        HitRecord{id, power, hitType, hitx, hity, hurtTime, hurtType, isBreakDef, {checkDirect, doubleHurtType}});
    // The constructor takes only what a HitRecord holds, so the members outside it are carried
    // over by hand; a new one must be added here too.
    copy->owner = owner;
    copy->powerRate = powerRate;
    copy->currentArea = currentArea;
    return copy;
}

int HitVO::direct() const { return owner ? owner->direct() : 1; }

int HitVO::holdFrame() const
{
    // Adding 0.5 before the floor rounds to the nearest tick, and the offset comes after that. The
    // clamp then ensures at least 4 ticks and keeps the cast to int in range.
    const double hold = std::floor(hurtTime / 1000 * GameConfig::FPS_ANIMATE + 0.5) + GameConfig::HURT_FRAME_OFFSET;
    return int(std::clamp(hold, 4.0, double(INT_MAX)));
}
