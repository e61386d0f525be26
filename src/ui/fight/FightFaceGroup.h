#pragma once
#include "platform/display/Container.h"

class GameRunFighterGroup;

/// The faces of a side: the fighter on the stage, then the team members that follow.
class FightFaceGroup {
public:
    explicit FightFaceGroup(Container* ui);
    void setFighter(const GameRunFighterGroup* group);

private:
    Container *face1_, *face2_, *face3_;
};
