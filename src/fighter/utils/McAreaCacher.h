#pragma once
#include "fighter/models/HitVO.h"
#include "platform/display/Clip.h"
#include <optional>
#include <vector>

class FighterHitModel;

/// A box of a clip that deals a blow.
struct HitArea {
    Rect area;                      ///< in the space of the sprite's clip, facing right
    Ref<HitVO> hitVO;
};

/// Remembers by frame number what was measured in a clip, so that each frame is measured once.
template <class T> class McAreaCacher {
public:
    bool areaFrameDefined(int frame) const { return frame < int(frames_.size()) && frames_[frame]; }
    const T& getAreaByFrame(int frame) const
    {
        static const T none{};
        return areaFrameDefined(frame) ? *frames_[frame] : none;
    }
    void cacheAreaByFrame(int frame, T area)
    {
        if (frame >= int(frames_.size())) frames_.resize(frame + 1);
        frames_[frame] = std::move(area);
    }

private:
    std::vector<std::optional<T>> frames_;
};

/// Tells which definition a name stands for, or null.
using HitLookUp = HitVO* (FighterHitModel::*)(std::string_view) const;

/// The boxes of the clip's present frame that stand for a definition, in display order.
std::vector<HitArea> findHitAreas(const Clip& clip, const FighterHitModel& hitModel, HitLookUp lookUp);
