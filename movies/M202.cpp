#include "fighter/script/Behaviour.h"

namespace M202 {

/// He fights under the black flag or the white one: the field `qh` tells which, and one of two children shows it while he is on
/// his feet.
class Form1 : public FormScript {
public:
    void changeFlag()
    {
        remember("qh", !remembers("qh"));
        showFlag();
    }

    void showFlag()
    {
        const auto show = [this] {
            const bool falls = root().form().currentLabel().starts_with("击飞");
            child("one").visible = !falls && !remembers("qh");
            child("two").visible = !falls && remembers("qh");
        };
        show();
        listen("flag", show);
    }
};

static MovieClass<Form1> form1("M202::Form1", {CUE(Form1, changeFlag), CUE(Form1, showFlag)});

}
