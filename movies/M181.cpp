#include "fighter/script/Behaviour.h"
#include "platform/sound/Sound.h"

namespace M181 {

/// Nothing is heard while one of these lives. The last to go brings back the volume that the first has found.
class Silence {
public:
    Silence()
    {
        if (living_++ == 0) before_ = masterVolume();
        setMasterVolume(0);
    }
    Silence(const Silence&) = delete;
    ~Silence()
    {
        if (--living_ == 0) setMasterVolume(before_);
    }

private:
    inline static int living_ = 0;
    inline static double before_ = 1;
};

/// Her great super hushes the whole game, and stabs from either side until the opponent's guard is on the wrong one.
class Form1 : public FormScript {
public:
    void hush()
    {
        silence_.emplace();
        listen("snd_stop", [this] {
            if (!isInSuper()) endHush();
        });
    }
    void endHush()
    {
        silence_.reset();
        unlisten("snd_stop");
    }

    void stepToEitherSide(double distance) { fighter().moveToTarget(fightRandom().next() < .5 ? distance : -distance, 0); }
    void countStab() { ++stabs_; }
    /// Stabs of a super that has found its mark count against the next one.
    void upTo(int stabs, Label again)
    {
        if (stabs_ > stabs) stabs_ = 0;
        else mc().gotoAndPlay(again);
    }

private:
    bool isInSuper() const { return mc().getFighterMc()->currentFrameName().starts_with("超必杀"); }

    std::optional<Silence> silence_;
    int stabs_ = 0;
};

/// The beak of light flies until it has struck, or has crossed any stage.
class Beak : public AttackerScript {
public:
    bool fliesLongerThan(int passes) { return ++passes_ > passes; }

private:
    int passes_ = 0;
};

static MovieClass<Form1> form1("M181::Form1",
    {CUE(Form1, hush), CUE(Form1, endHush), CUE(Form1, stepToEitherSide), CUE(Form1, countStab), CUE(Form1, upTo)});
static MovieClass<Beak> beak("M181::bstx", {CUE(Beak, fliesLongerThan)});

}
