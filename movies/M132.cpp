#include "fighter/script/Behaviour.h"

namespace M132 {

/// Her rush is charged: every second of it adds twice their power to all her blows, until the move is over.
class Form1 : public FormScript {
public:
    void beginCharge()
    {
        began_ = fightTime();
        seconds_.reset();
        qi_ = 0;
    }
    void feedCharge(int qi) { qi_ += qi; }
    bool chargedOver(int qi) const { return qi_ > qi; }

    /// The charge ends by itself once the clip leaves the frames from here to `lastFrame`. Released again, it is no stronger.
    void releaseCharge(int lastFrame)
    {
        if (!seconds_) seconds_ = (fightTime() - began_) / 1000;
        fighter().hitModel->setPowerRate(1 + 2 * *seconds_);
        listen("charge", [this, firstFrame = clip().currentFrame(), lastFrame] {
            if (clip().currentFrame() < firstFrame || clip().currentFrame() > lastFrame) endCharge();
        });
    }
    void endCharge()
    {
        unlisten("charge");
        fighter().hitModel->setPowerRate(1);
    }

private:
    double began_ = 0;
    std::optional<double> seconds_;
    int qi_ = 0;
};

static MovieClass<Form1> form1("M132::Form1",
    {CUE(Form1, beginCharge), CUE(Form1, feedCharge), CUE(Form1, chargedOver), CUE(Form1, releaseCharge), CUE(Form1, endCharge)});

}
