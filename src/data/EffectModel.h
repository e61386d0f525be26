#pragma once
#include "data/EffectVO.h"
#include <map>
#include <string_view>

/// The effect table.
class EffectModel {
public:
    static EffectModel& I();

    /// Builds the table. Throws std::runtime_error naming what the effect movie lacks.
    void initlize();
    /// Null for an id that the table lacks.
    const EffectVO* getEffect(std::string_view id) const;
    const EffectVO* getHitEffect(int type) const;
    /// A type without an effect of its own shows that of heavy magic.
    const EffectVO* getDefenseEffect(int type) const;

private:
    std::map<std::string, EffectVO, std::less<>> effects_;
};
