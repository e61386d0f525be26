/*
 * Keeps a team's sprites without duplicates and lists those still standing.
 */
#include "data/TeamVO.h"
#include "interfaces/BaseGameSprite.h"

void TeamVO::getAliveChildren(std::vector<IGameSprite*>& alive) const
{
    for (auto& child : children) {
        const auto* sprite = child->asBase();
        // asBase gives null for sprites without a knocked-out state, and these are taken as alive.
        if (!sprite || sprite->isAlive) alive.push_back(child);
    }
}

void TeamVO::addChild(IGameSprite* sprite)
{
    if (std::find(children.begin(), children.end(), sprite) == children.end()) children.push_back(sprite);
}

void TeamVO::removeChild(IGameSprite* sprite) { std::erase(children, sprite); }
