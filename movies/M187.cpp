#include "fighter/script/Behaviour.h"

namespace M187 {

/// His blows could follow each other without end, so he pays for the seventh in a row that finds the opponent still reeling.
class Form1 : public FormScript {
public:
    void watchCombo(Label penalty)
    {
        listen("wxlzx", [this, penalty = std::string(penalty)] {
            if (wxl_ > 6) mc().gotoAndPlay(penalty);
        });
        listen("wxlpd", [this] {
            if (fighter().getTargetState() == FighterActionState::NORNAL) forgetCombo();
        });
    }
    void stopWatching()
    {
        unlisten("wxlzx");
        unlisten("wxlpd");
    }
    void countCombo() { wxl_ = targetIsHurt() ? wxl_ + 1 : 0; }
    void forgetCombo() { wxl_ = 0; }
    void repayTarget(double hp)
    {
        if (FighterMain* const other = fighter().getTargetSP()) other->hp += hp;
    }

private:
    int wxl_ = 0;
};

static MovieClass<Form1> form1("M187::Form1",
    {CUE(Form1, watchCombo), CUE(Form1, stopWatching), CUE(Form1, countCombo), CUE(Form1, forgetCombo), CUE(Form1, repayTarget)});

}
