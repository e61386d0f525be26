#pragma once
#include "interfaces/IGameSprite.h"
#include <string>
#include <vector>

/// Sprites that never hit each other: a fighter and all that he has sent out.
class TeamVO : public RefCounted {
public:
    explicit TeamVO(int id, std::string name = {}) : id(id), name(std::move(name)) {}

    const int id;
    const std::string name;
    std::vector<Ref<IGameSprite>> children;

    /// Adds the members to the list, without the knocked-out ones; bullets always count.
    void getAliveChildren(std::vector<IGameSprite*>& alive) const;
    void addChild(IGameSprite* sprite);
    void removeChild(IGameSprite* sprite);
};
