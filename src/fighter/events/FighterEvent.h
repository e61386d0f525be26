#pragma once
#include "fighter/vos/AttackerParams.h"
#include "fighter/vos/BulletParams.h"
#include <string_view>
#include <variant>

class BaseGameSprite;
class Clip;
class HitVO;
class IGameSprite;

/// What "FIRE_BULLET" carries: the child clip that flies off, and its blow (null: none is defined, so no bullet is made).
struct FireBullet {
    Clip* mc;
    HitVO* hitVO;
    BulletParams params;
};
/// What "ADD_ATTACKER" carries.
struct AddAttacker {
    Clip* mc;
    HitVO* hitVO;
    AttackerParams params;
};
/// What "HIT_TARGET" carries.
struct HitTarget {
    IGameSprite* target;
    HitVO* hitvo;
};

/// A moment of a fighter that the match wants to know.
struct FighterEvent {
    static constexpr std::string_view FIRE_BULLET = "FIRE_BULLET", ADD_ATTACKER = "ADD_ATTACKER", ADD_ASSISTER = "ADD_ASSISTER",
                                      HIT_TARGET = "HIT_TARGET", HURT_RESUME = "HURT_RESUME", HURT_DOWN = "HURT_DOWN",
                                      DIE = "DIE";
    /// Each time a fighter starts an action. Only he himself tells it: see `event` of FighterMain.
    static constexpr std::string_view DO_ACTION = "DO_ACTION";
    using Params = std::variant<std::monostate, FireBullet, AddAttacker, HitTarget>;

    std::string_view type;
    BaseGameSprite* fighter;            ///< who raised it
    const Params& params;
};
