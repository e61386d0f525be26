#include "Debugger.h"
#include "platform/core/Random.h"
#include "platform/display/Clip.h"
#include "platform/movie/Scripts.h"

// M220: a part of a map that shows itself now and then, each time elsewhere.
class M220 : public ClipScript {
public:
    explicit M220(Clip& clip) : clip_(clip) {}

    void frame(int n) override
    {
        if (n == 1) clip_.gotoAndPlay("js");
        if (n != 60) return;
        const bool moves = showRandom().next() > .8;
        if (moves) clip_.x = showRandom().next() * 588;
        Debugger::log(clip_.x);
        clip_.gotoAndPlay(moves ? "ks" : "js");
    }

private:
    Clip& clip_;
};

static ScriptClass script("M220", [](Clip& clip) -> std::unique_ptr<ClipScript> { return std::make_unique<M220>(clip); });
