#include "fighter/script/Behaviour.h"

namespace M171 {

/// One super in ten of hers ends the round.
class Form1 : public FormScript {
public:
    bool rollsLucky() { return fightRandom().next() < .1; }
};

static MovieClass<Form1> form1("M171::Form1", {CUE(Form1, rollsLucky)});

}
