#include "fighter/script/Behaviour.h"
#include <utility>

namespace M213 {

/// He steps back by himself from whoever attacks beside him, whatever he is doing, unless he is knocked off his feet.
class Form1 : public FormScript {
public:
    void watch(double distance, Label dodge)
    {
        if (std::exchange(dozes_, false)) return;
        listen("zdsb", [this, distance, dodge = std::string(dodge)] {
            if (isOnHisFeet() && isAttackedWithin(distance) && !targetShows(dodge)) mc().gotoAndPlay(dodge);
        });
    }
    void stopWatching() { unlisten("zdsb"); }
    /// Nor does he begin again on the frame to which his timeline is just going.
    void dozeOff()
    {
        stopWatching();
        dozes_ = true;
    }

private:
    bool isOnHisFeet() const { return fighter().hp() > 0 && !mc().getAction().isHurtFlying; }

    bool isAttackedWithin(double distance) const
    {
        const FighterCtrler::Range near{-distance, distance};
        return fighter().targetInRange(near, near) && FighterActionState::isAttacking(fighter().getTargetState());
    }

    /// His double, who dodges out of an attack, still counts as attacking.
    bool targetShows(std::string_view label) const { return target().form().currentLabel() == label; }

    bool dozes_ = false;
};

static MovieClass<Form1> form1("M213::Form1", {CUE(Form1, watch), CUE(Form1, stopWatching), CUE(Form1, dozeOff)});

}
