#include "GameConfig.h"
#include "fighter/script/Behaviour.h"

namespace M054 {

class Changeling : public FormScript {
public:
    /// At once: no gauge is spent, and the new form makes no entrance.
    void becomeForm(int form) { root().clip().gotoAndStop(form + 1); }
};

/// The man. After he has opened the ground he needs a moment before he can do so again, or become the beast.
class Man : public Changeling {
public:
    void restFor(int gameFrames) { restedAt_ = fightTime() + (gameFrames - 0.5) * 1000 / GameConfig::FPS_GAME; }
    bool isResting() const { return fightTime() < restedAt_; }

private:
    double restedAt_ = 0;
};

/// The beast and the knight have no voice.
class Mute : public Changeling {
public:
    void define() override
    {
        Changeling::define();
        fighter().defineHurtSound({});
        fighter().defineHurtFlySound({});
        fighter().defineDieSound({});
    }
};

static MovieClass<Man> form1("M054::Form1", {CUE(Man, becomeForm), CUE(Man, restFor), CUE(Man, isResting)});
static MovieClass<Mute> form2("M054::Form2", {CUE(Mute, becomeForm)});
static MovieClass<Mute> form3("M054::Form3");

}
