/*
 * Turns a grab request into a running one, converting its speed once so that later steps need no
 * scaling.
 */
#include "fighter/vos/MoveTargetParamVO.h"
#include "GameConfig.h"
#include "interfaces/BaseGameSprite.h"

MoveTargetParamVO::MoveTargetParamVO(const MoveTargetParams& params) : x(params.x), y(params.y), followMcName(params.followmc)
{
    if (params.speed) speed = Point{params.speed->x * GameConfig::SPEED_PLUS, params.speed->y * GameConfig::SPEED_PLUS};
}

void MoveTargetParamVO::setTarget(IGameSprite* target)
{
    this->target = target;
    // A target without a BaseGameSprite is held, but its velocity is left alone.
    if (BaseGameSprite* const base = target ? target->asBase() : nullptr) base->setVelocity(0, 0);
}

void MoveTargetParamVO::clear()
{
    if (BaseGameSprite* const base = target ? target->asBase() : nullptr) base->isApplyG = true;
}
