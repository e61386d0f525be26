#include "fighter/script/Behaviour.h"

namespace M168 {

/// She comes to whom her dial has marked, and who falls in the grip of her great super is seen off with a scene of its own.
class Form1 : public FormScript {
public:
    void endMark()
    {
        if (FighterAttackerCtrler* const mark = mc().getAttacker("qerdusk")) mark->gotoAndPlay("ed");
    }

    void awaitKnockOut()
    {
        remember("lop", 0);                             // a finisher that a new round has cut off would hold her for ever
        listen("tishi", [this] { tishi(); });
    }
    void stopWaiting() { unlisten("tishi"); }

private:
    void tishi()
    {
        const int state = fighter().getTargetState();
        if (state != FighterActionState::HURT_ING && state != FighterActionState::HURT_FLYING) return;
        if (fighter().getTargetSP()->hp != 0) return;
        stopWaiting();
        const char* const finisher = target().fields["IS_AMBRESK"] ? "ayjs2" : "ayjs";
        if (!clip().child(finisher)) return;            // a blow has thrown her out of the grip
        const AttackerPlace onTarget{.offset = 0, .followTarget = true};
        mc().addAttacker(finisher, {.x = onTarget, .y = onTarget, .applyG = false});
        tellAttacker(finisher, "play");
    }
};

static MovieClass<Form1> form1("M168::Form1", {CUE(Form1, endMark), CUE(Form1, awaitKnockOut), CUE(Form1, stopWaiting)});

}
