#pragma once
#include "fighter/vos/HitRecord.h"
#include "platform/core/Geometry.h"
#include "platform/core/Ref.h"
#include <optional>

class IGameSprite;

/// A hit definition: what one blow does to the one it hits.
class HitVO : public RefCounted {
public:
    explicit HitVO(const HitRecord& record = {});

    std::string id;
    IGameSprite* owner = nullptr;       ///< who deals the blow; null once that one is gone
    double power, powerRate = 1;
    int hitType;                        ///< a HitType
    bool isBreakDef;
    double hitx, hity;                  ///< push, pixels per 1/30 s: along the owner's facing, and down
    double hurtTime;                    ///< milliseconds
    int hurtType;                       ///< 0 hurt in place, 1 knocked flying
    int doubleHurtType;                 ///< 1: knocks flying a target that the same blow still hurts
    bool checkDirect;                   ///< a target that turns its back cannot guard it
    std::optional<Rect> currentArea;    ///< where it hits now, in the world; set by `getCurrentHits`

    Ref<HitVO> clone() const;
    /// The way in which `hitx` pushes: the owner's facing.
    int direct() const;
    /// A blow of a super move.
    bool isBisha() const { return id.find("bs") != std::string::npos; }
    /// Ticks for which it holds one whom it hurts in place.
    int holdFrame() const;
    int getDamage() const { return int(power * powerRate); }
};
