#include "fighter/script/Behaviour.h"

namespace M202 {

/// He fights under the black flag or the white one: the field `qh` tells which, and one of two children shows it.
class Form1 : public FormScript {
public:
    void changeFlag()
    {
        remember("qh", !remembers("qh"));
        showFlag();
    }

    void showFlag()
    {
        child("one").visible = !remembers("qh");
        child("two").visible = remembers("qh");
    }
};

static MovieClass<Form1> form1("M202::Form1", {CUE(Form1, changeFlag), CUE(Form1, showFlag)});

}
