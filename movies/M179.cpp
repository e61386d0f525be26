#include "fighter/script/Behaviour.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "state/GameState.h"

namespace M179 {

/// Fences with one blade or with two. With two, the great super opens a chain of seven free steps, which waits for its next
/// step through whatever else happens in the fight.
class Form1 : public FormScript {
public:
    // ---- the stance
    bool hasTwoBlades() const { return remembers("edl"); }
    void drawBlades(int count) { remember("edl", count == 2); }
    void showStance() { child("twfx").visible = hasTwoBlades(); }
    /// The quick recovery starts the same label as the step back.
    bool isGettingUp() const { return mc().getAction().isHurtFlying; }

    // ---- the chain: three steps, the same three again, and the finisher
    void offerStep(Label first, Label second, Label third, Label finisher)
    {
        const Label round[]{third, first, second};
        if (steps() > 0) mc().setBishaSUPER(chainIsSpent() ? finisher : round[int(steps()) % 3], 0);
    }
    /// One that is open already goes on without the opening.
    void openChain(Label first)
    {
        if (steps() > 0) mc().gotoAndPlay(first);
        countStep();
    }
    void countStep() { ++steps(); }
    bool chainIsSpent() const { return steps() >= 7; }
    void closeChain() { steps() = 0; }

    // ---- the run that carries the opponent along
    void beginRun() { passes_ = 0; }
    void endPass(Checker blade, Label atWall, Label giveUp, Label again)
    {
        if (targetIsAtWall() && overlapsTarget(blade)) return mc().gotoAndPlay(atWall);
        if (++passes_ < 7) return mc().gotoAndPlay(again);
        mc().stopMove();
        mc().gotoAndPlay(giveUp);
    }

private:
    double& steps() const { return root().fields["quizaro"]; }
    bool targetIsAtWall() const
    {
        const double x = fighter().getTargetSP()->x;       // without a fight there is none, nor a map
        const auto& map = *GameCtrl::I().gameState->getMap();
        return x < map.left + 50 || x > map.right - 50;
    }

    int passes_ = 0;
};

static const std::vector<CueKind> cues{CUE(Form1, hasTwoBlades), CUE(Form1, drawBlades), CUE(Form1, showStance),
    CUE(Form1, isGettingUp), CUE(Form1, offerStep), CUE(Form1, openChain), CUE(Form1, countStep), CUE(Form1, chainIsSpent),
    CUE(Form1, closeChain), CUE(Form1, beginRun), CUE(Form1, endPass)};
static MovieClass<Form1> form1("M179::Form1", cues), sister("M180::Form1", cues), swordsman("M104::Form1", cues);

}
