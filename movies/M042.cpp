#include "fighter/script/Behaviour.h"

namespace M042 {

class Form1 : public FormScript {
public:
    /// Fires on an arc of its own: chance bends the flight by up to 0.1, mostly by less.
    void scatter(BulletChild bullet, const BulletParams& usual)
    {
        const double down = fightRandom().next(), up = fightRandom().next();
        BulletParams flight = usual;
        flight.y.add = usual.y.add.value_or(0) + 0.1 * down - 0.1 * up;
        mc().fire(bullet, flight);
    }
};

static MovieClass<Form1> form1("M042::Form1", {CUE(Form1, scatter)});

}
