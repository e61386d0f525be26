#include "fighter/script/Behaviour.h"

namespace M047 {

class Form1 : public FormScript {
public:
    /// The clip goes on at one of the two, with even odds.
    void eitherOf(Label one, Label other) { clip().gotoAndStop(fightRandom().next() < 0.5 ? one : other); }
};

static MovieClass<Form1> form1("M047::Form1", {CUE(Form1, eitherOf)});

}
