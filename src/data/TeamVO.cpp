#include "data/TeamVO.h"
#include "interfaces/BaseGameSprite.h"

std::vector<IGameSprite*> TeamVO::getAliveChildren() const
{
    std::vector<IGameSprite*> alive;
    for (auto& child : children) {
        const auto* sprite = child->asBase();
        if (!sprite || sprite->isAlive) alive.push_back(child);
    }
    return alive;
}

void TeamVO::addChild(IGameSprite* sprite)
{
    if (std::find(children.begin(), children.end(), sprite) == children.end()) children.push_back(sprite);
}

void TeamVO::removeChild(IGameSprite* sprite) { std::erase(children, sprite); }
