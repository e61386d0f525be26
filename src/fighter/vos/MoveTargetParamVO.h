#pragma once
#include "interfaces/IGameSprite.h"
#include <optional>
#include <string>

/// A grab as a movie asks for it: `{.followmc = "move_mc", .speed = {{10, 10}}}`.
struct MoveTargetParams {
    std::string followmc = {};              ///< the named place of the action clip to which the target is carried
    double x = 0, y = 0;                    ///< the place on the map when no name is given
    std::optional<Point> speed = {};        ///< largest step per 1/30 s; none: carried there at once
};

/// A grab under way.
class MoveTargetParamVO {
public:
    explicit MoveTargetParamVO(const MoveTargetParams& params);

    double x, y;
    std::string followMcName;
    Ref<IGameSprite> target;
    std::optional<Point> speed;             ///< per logic frame

    /// Takes hold of the target and stops it.
    void setTarget(IGameSprite* target);
    /// Gives the target back to gravity.
    void clear();
};
