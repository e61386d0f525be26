#pragma once
#include <cstddef>

class IGameSprite;
class TeamMap;

/// The pass over all sprites of a fight: keeps them in the map, lets them fall, steps them, pushes bodies of different
/// teams apart and finds out who hits whom.
class GameMainLogicCtrler {
public:
    /// Off: nothing pushes and nothing hits.
    bool renderHit = true;

    void initlize(TeamMap* teamMap);
    /// Without blows all goes on, but nobody is struck.
    void render(bool blows = true);
    /// Makes the next `render` an animation tick: sprites animate and blows are tested.
    void renderAnimate() { renderAnimate_ = true; }
    /// The speed factor of the game and of every sprite in it.
    void setSpeedPlus(double v);

private:
    /// Calls visit(sprite, index of its team).
    template <class Visit> void eachSprite(Visit visit, size_t firstTeam = 0);
    /// Every two sprites of different teams, once.
    void eachPair(void (*meet)(IGameSprite*, IGameSprite*));
    static void checkBodyHit(IGameSprite* A, IGameSprite* B);
    static void checkHit(IGameSprite* A, IGameSprite* B);

    TeamMap* teamMap_ = nullptr;
    bool renderAnimate_ = false;                ///< the next pass is a tick
};
