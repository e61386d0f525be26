/*
 * Reports whether the opponent is airborne, and lets a pack switch his gravity and visibility off
 * together, then on again through the same helper.
 */
#include "fighter/script/Behaviour.h"

namespace M093 {

class Form1 : public FormScript {
public:
    bool targetIsInAir() const { return fighter().getTargetSP()->isInAir; }
};

/// The pack of his greatest super: whom it has swallowed is hidden and weightless.
class Pack : public AttackerScript {
public:
    void swallow()
    {
        hold(true);
        swallowed_ = true;
    }
    bool hasSwallowed() const { return swallowed_; }
    void spitOut() { hold(false); }

private:
    // The opponent must exist, since he is looked up anew at each call.
    void hold(bool held)
    {
        fighter().getTargetSP()->isApplyG = !held;
        showTarget(!held);
    }

    // Stays true after spitOut, so it tells that he was caught, not that he is still held.
    bool swallowed_ = false;
};

static MovieClass<Form1> form1("M093::Form1", {CUE(Form1, targetIsInAir)});
static MovieClass<Pack> pack("M093::drusket", {CUE(Pack, swallow), CUE(Pack, hasSwallowed), CUE(Pack, spitOut)});

}
