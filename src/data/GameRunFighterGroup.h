#pragma once
#include "platform/core/Ref.h"

class Assister;
class FighterMain;

/// One side of a match.
class GameRunFighterGroup {
public:
    GameRunFighterGroup();
    ~GameRunFighterGroup();

    Ref<FighterMain> fighter1, fighter2, fighter3;
    Ref<Assister> fuzhu;                    ///< the assist
    Ref<FighterMain> currentFighter;        ///< who stands on the stage

    /// Who follows the current fighter, or null.
    FighterMain* getNextFighter() const;
    /// Destroys all but one.
    void destoryFighters(FighterMain* expect = nullptr);
    void removeCurrentFighter();

private:
    void destoryFighter(FighterMain* fighter);
};
