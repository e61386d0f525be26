#include "fighter/script/Behaviour.h"

namespace M024 {

class Form1 : public FormScript {
public:
    /// Whatever the opponent is doing. The next blow that meets him, guarded or not, knocks him out.
    void takeTargetsLife() { fighter().getTargetSP()->loseHp(fighter().getTargetSP()->hp); }
};

static MovieClass<Form1> form1("M024::Form1", {CUE(Form1, takeTargetsLife)});

}
