#include "fighter/script/Behaviour.h"

namespace M098 {

class Form : public FormScript {
public:
    /// Two who lie in wait for each other would do so for ever: both give up.
    void endMutualWait()
    {
        Form* const other = target().form().script<Form>();
        if (!other || other->clip().currentLabel() != clip().currentLabel()) return;
        other->mc().idle();
        mc().idle();
    }
};

static const std::vector<CueKind> cues{CUE(Form, endMutualWait)};
static MovieClass<Form> form1("M098::Form1", cues), form2("M098::Form2", cues);

}
