#include "fighter/script/Behaviour.h"

namespace M106 {

class Form1 : public FormScript {
public:
    /// While it is on, a hurt opponent has none of the four safe frames behind a blow.
    void hitsUp(bool on)
    {
        if (!on) return unlisten("hitsUp");
        listen("hitsUp", [this] {
            FighterMain* const opponent = fighter().getTargetSP();
            if (opponent && target().form().currentLabel() == "被打") opponent->isAllowBeHit = true;
        });
    }
};

static MovieClass<Form1> form1("M106::Form1", {CUE(Form1, hitsUp)});

}
