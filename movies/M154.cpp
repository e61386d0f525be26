#include "fighter/script/Behaviour.h"

namespace M154 {

class Form1 : public FormScript {
public:
    /// The opponent stays on his feet without any hit points, until the next blow.
    void drainTarget() { fighter().getTargetSP()->loseHp(fighter().getTargetSP()->hp); }
};

static MovieClass<Form1> form1("M154::Form1", {CUE(Form1, drainTarget)});

}
