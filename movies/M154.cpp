#include "fighter/script/Behaviour.h"

namespace M154 {

class Form1 : public FormScript {
public:
    /// The opponent stays on his feet without any hit points, until the next blow.
    void drainTarget() { fighter().getTargetSP()->hp = 0; }
};

static MovieClass<Form1> form1("M154::Form1", {CUE(Form1, drainTarget)});

}
