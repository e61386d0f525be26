#include "fighter/script/Behaviour.h"

namespace M098 {

/// His super lies in wait until the opponent comes by. One who never does would leave him without control for good.
class Form : public FormScript {
public:
    void beginWait() { passes_ = 0; }
    bool hasWaited(int passes) { return ++passes_ > passes; }

private:
    int passes_ = 0;
};

static const std::vector<CueKind> cues{CUE(Form, beginWait), CUE(Form, hasWaited)};
static MovieClass<Form> form1("M098::Form1", cues), form2("M098::Form2", cues);

}
