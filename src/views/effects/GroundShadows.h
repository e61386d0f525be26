#pragma once
#include "platform/display/Node.h"
#include <vector>

class IGameSprite;
class MapMain;

/// The shadows of the fighters on the ground, smaller the higher they jump.
class GroundShadows : public Node {
public:
    /// Both outlive the node.
    GroundShadows(const std::vector<Ref<IGameSprite>>& sprites, const MapMain& map) : sprites_(sprites), map_(map) {}

protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override;

private:
    const std::vector<Ref<IGameSprite>>& sprites_;
    const MapMain& map_;
};
