#include "fighter/script/Behaviour.h"

namespace M170 {

/// His super leaves a stake on the opponent; a second one, while it is there, collects it.
class Form1 : public FormScript {
public:
    void stakeOrCollect(AttackerChild stake, const AttackerParams& place, std::string_view collect)
    {
        if (mc().getAttacker(stake)) tellAttacker(stake, collect);
        else mc().addAttacker(stake, place);
    }
};

static MovieClass<Form1> form1("M170::Form1", {CUE(Form1, stakeOrCollect)});

}
