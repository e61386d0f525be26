#include "fighter/script/Behaviour.h"

namespace M022 {

/// The field of the movie that is set while the ghost has him.
static const std::string possessed = "plazovi";

/// Both counts last for the whole fight.
class Form1 : public FormScript {
public:
    /// From now on he stands in the second pose while he is possessed.
    void watchPose(Label own, Label ghosts)
    {
        listen("stands", [this, own = std::string(own), ghosts = std::string(ghosts)] {
            const bool changed = remembers(possessed);
            if (clip().currentLabel() == (changed ? own : ghosts)) clip().gotoAndStop(changed ? ghosts : own);
        });
    }
    void everyNthBeam(int n, Label greater)
    {
        beams_ = (beams_ + 1) % n;
        if (beams_ == 0) mc().gotoAndPlay(greater);
    }
    void countCut() { ++cuts_; }
    /// The count begins anew when it is full, and only then: a super that was cut short leaves the next one the rest.
    bool hasCut(int times)
    {
        if (cuts_ < times) return false;
        cuts_ = 0;
        return true;
    }

private:
    int beams_ = 0, cuts_ = 0;
};

/// Hangs in the air and flares at the first touch. Sent off, it comes down on the opponent if it has struck him on its way.
class Lamp : public AttackerScript {
public:
    void flare() { flared_ = true; }
    bool hasFlared() const { return flared_; }
    void watchFor(HitId blow)
    {
        listen("hit2bpd", [this, blow = std::string(blow)] { struck_ |= attacker().justHit(blow); });
    }
    void stopWatching() { unlisten("hit2bpd"); }
    bool hasStruck() const { return struck_; }

private:
    bool flared_ = false, struck_ = false;
};

/// Flies ahead and fetches him to whom it has struck.
class Wisp : public AttackerScript {
public:
    bool mayFetchAfter(HitId blow) const { return attacker().justHit(blow) && canBeCalled(); }
};

/// The time that has to pass until he can call the ghost again.
class Rest : public AttackerScript {
public:
    void lockZhao3()
    {
        listen("plazovi_ban", [this] { mc().getAction().zhao3.clear(); });
    }
    void unlockZhao3() { unlisten("plazovi_ban"); }
};

/// While it lasts every blow that meets him starts the answer, whatever he is doing.
class Possession : public AttackerScript {
public:
    void possess(Label answer)
    {
        remember(possessed);
        listen("plazovi", [this, answer = std::string(answer)] { mc().setHurtAction(answer); });
    }
    void release()
    {
        unlisten("plazovi");
        remember(possessed, 0);
    }
};

static MovieClass<Form1> form1("M022::Form1",
    {CUE(Form1, watchPose), CUE(Form1, everyNthBeam), CUE(Form1, countCut), CUE(Form1, hasCut)});
static MovieClass<Lamp> lamp("M022::czh2tx",
    {CUE(Lamp, flare), CUE(Lamp, hasFlared), CUE(Lamp, watchFor), CUE(Lamp, stopWatching), CUE(Lamp, hasStruck)});
static MovieClass<Wisp> wisp("M022::kj1tx", {CUE(Wisp, mayFetchAfter)});
static MovieClass<Rest> rest("M022::zh30tx", {CUE(Rest, lockZhao3), CUE(Rest, unlockZhao3)});
static MovieClass<Possession> possession("M022::zh3tx", {CUE(Possession, possess), CUE(Possession, release)});

}
