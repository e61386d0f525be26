#include "fighter/script/Behaviour.h"
#include <algorithm>

namespace M103 {

/// Her second rising super leaves the opponent slow, heavy and a poor jumper until he is next hurt, in whatever round.
class Form1 : public FormScript {
public:
    void weakenTarget()
    {
        FighterMain& victim = *fighter().getTargetSP();
        victim_ = &victim;
        before_ = {victim.speed, victim.heavy, victim.jumpPower};
        victim.speed = std::max(victim.speed - 5, 1.0);         // the slowest would walk backwards
        victim.heavy += 5;
        victim.jumpPower -= 3;
        listen("weakened", [this] { restoreWhenHurt(); });
    }

private:
    void restoreWhenHurt()
    {
        FighterMain* const target = fighter().getTargetSP();
        if (target != victim_ || !targetIsHurt()) return;
        target->speed = before_.speed;
        target->heavy = before_.heavy;
        target->jumpPower = before_.jumpPower;
        unlisten("weakened");
    }

    const FighterMain* victim_ = nullptr;                       ///< the next one of his team is somebody else
    struct {
        double speed, heavy, jumpPower;
    } before_{};
};

static MovieClass<Form1> form1("M103::Form1", {CUE(Form1, weakenTarget)});

}
