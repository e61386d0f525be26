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
    BaseGameSprite* const base = target ? target->asBase() : nullptr;
    if (!base) return;
    base->setVelocity(0, 0);
    base->isApplyG = true;                              // or one who dives without weight would hang there
}

void MoveTargetParamVO::clear()
{
    if (BaseGameSprite* const base = target ? target->asBase() : nullptr) base->isApplyG = true;
}
