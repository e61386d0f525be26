#include "fighter/script/Behaviour.h"

namespace M109 {

/// Two of his supers cost him hit points, but never his last ones.
class Form1 : public FormScript {
public:
    bool hpAbove(double hp) const { return fighter().hp() > hp; }
};

static MovieClass<Form1> form1("M109::Form1", {CUE(Form1, hpAbove)});

}
