#include "fighter/script/Behaviour.h"
#include <cmath>

namespace M096 {

/// Her rising super heals her in passes.
class Form1 : public FormScript {
public:
    void beginHealing() { passes_ = 0; }
    /// Counts the pass that ends.
    bool healsOn(int passes) { return ++passes_ < passes; }

private:
    int passes_ = 0;
};

/// The cloud of her greatest super holds its frame until it meets the opponent.
class Cloud : public AttackerScript {
public:
    void leaveWhenLost()
    {
        listen("lost", [this] {
            constexpr double beyondAnyMap = 2500;
            if (std::abs(clip().x - fighter().self()->x) > beyondAnyMap) attacker().removeSelf();
        });
    }
};

static MovieClass<Form1> form1("M096::Form1", {CUE(Form1, beginHealing), CUE(Form1, healsOn)});
static MovieClass<Cloud> cloud("M096::zzz2", {CUE(Cloud, leaveWhenLost)});

}
