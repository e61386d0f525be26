#include "fighter/script/Behaviour.h"

namespace M002 {

/// His dashes and his charge repeat a few frames until they have found the opponent, or have run too far.
class Form1 : public FormScript {
public:
    void beginRun() { passes_ = 0; }
    void countPass() { ++passes_; }
    void upTo(int passes, Label again, Label giveUp) { mc().gotoAndPlay(passes_ > passes ? giveUp : again); }

private:
    int passes_ = 0;
};

static MovieClass<Form1> form1("M002::Form1", {CUE(Form1, beginRun), CUE(Form1, countPass), CUE(Form1, upTo)});

}
