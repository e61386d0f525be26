#pragma once
#include "views/effects/EffectView.h"
#include "views/effects/ShineEffectView.h"
#include <unordered_map>
#include <vector>

/// Keeps the effect views and flashes of one fight for their next use.
class EffectManager {
public:
    /// A free view of that effect.
    EffectView* getEffectView(const EffectVO& data);
    ShineEffectView* getShine();

private:
    std::unordered_map<const EffectVO*, std::vector<Ref<EffectView>>> views_;
    std::vector<Ref<ShineEffectView>> shines_;
};
