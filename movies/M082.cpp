#include "fighter/script/Behaviour.h"

namespace M082 {

class Form1 : public FormScript {
public:
    /// Sets a field of the movie for so many frames of the game, counted from the latest call.
    void rememberFor(const std::string& field, int frames)
    {
        remember(field);
        framesLeft_ = frames;
        listen(field, [this, field] {
            if (--framesLeft_ > 0) return;
            unlisten(field);
            remember(field, 0);
        });
    }

private:
    int framesLeft_ = 0;
};

static MovieClass<Form1> form1("M082::Form1", {CUE(Form1, rememberFor)});

}
