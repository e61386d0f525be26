#include "ctrl/game_ctrls/GameCtrl.h"
#include "fighter/script/Behaviour.h"

namespace M210 {

/// Some of his blows swallow the opponent. While the field `swx` says so, he carries him before him.
class Form1 : public FormScript {
public:
    static const CueTable& cues()
    {
        static const CueTable table(
            {CUE(Form1, carryAt), CUE(Form1, swallow), CUE(Form1, setOff), CUE(Form1, putOnForm)}, &FormScript::cues());
        return table;
    }

    void carryAt(const std::string& grip)
    {
        listen("tishi", [=, this] {
            if (!remembers("swx")) return;
            mc().moveTarget(MoveTargetParams{.followmc = grip});
            fighter().setCross(true);
        });
    }

    void swallow()
    {
        showTarget(false);
        remember("swx");
    }

    /// One after the other, up to the first that is gone.
    void setOff(const std::vector<std::string>& mines, std::string_view blast)
    {
        for (const std::string& mine : mines) {
            if (!mc().getAttacker(mine)) return;
            tellAttacker(mine, blast);
        }
    }

    void putOnForm(int number) { root().clip().gotoAndStop(number + 1); }
};

/// His second form opens while the field `psp` asks for it, and closes when its time is up. Either waits until he is free, and
/// begins again when a blow cuts it short.
class Form2 : public Form1 {
public:
    void opensAndCloses(Label opening, Label closing)
    {
        listen("toosho", [=, this] {
            if (remembers("psp")) playWhenFree(opening);
            else if (timeIsUp) playWhenFree(closing);
        });
    }

    /// Between two rounds he changes back without a close-up, or he would begin the next one with it.
    bool isFighting() const { return GameCtrl::I().actionEnable; }

    bool timeIsUp = false;

private:
    void playWhenFree(Label sequence)
    {
        const std::string& now = mc().getFighterMc()->currentFrameName();
        if (now != "站立" && now != "走") return;
        mc().idle();
        mc().endAct();
        mc().gotoAndPlay(sequence);
    }
};

/// What has swallowed the opponent.
class Hold : public AttackerScript {
public:
    /// Whether it still waits for the blow that follows; that may have been cut short.
    bool waitsUpTo(int passes) { return ++passes_ <= passes; }

    bool ownerIsHurt() const { return mc().getAction().isHurting || mc().getAction().isHurtFlying; }

private:
    int passes_ = 0;
};

class Timer : public AttackerScript {
public:
    void endSecondForm()
    {
        if (Form2* const form = root().form().script<Form2>()) form->timeIsUp = true;
    }
};

static MovieClass<Form1> form1("M210::Form1");
static MovieClass<Form2> form2("M210::Form2", {CUE(Form2, opensAndCloses), CUE(Form2, isFighting)});
static MovieClass<Hold> hold("M210::pp", {CUE(Hold, waitsUpTo), CUE(Hold, ownerIsHurt)});
static MovieClass<Timer> timer("M210::pda", {CUE(Timer, endSecondForm)});

}
