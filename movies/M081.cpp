#include "fighter/script/Behaviour.h"

namespace M081 {

class Drop : public AttackerScript {
public:
    /// Falls at that speed, and sideways by chance: mostly a little, never 2 or more.
    void drift(double down)
    {
        const double ahead = fightRandom().next(), back = fightRandom().next();
        attacker().move(2 * (ahead - back), down);
    }
};

static MovieClass<Drop> drop("M081::zzz", {CUE(Drop, drift)});

}
