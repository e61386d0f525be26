#include "fighter/script/Behaviour.h"
#include <array>

namespace M104 {

/// Two stances, and a combo of supers that keeps its stage through blows and rounds until its last thrust.
class Form1 : public FormScript {
public:
    bool hasTwoSwords() const { return twoSwords_; }
    void changeStance() { twoSwords_ = !twoSwords_; }
    void sheatheSecondSword() { twoSwords_ = false; }

    // ---- the combo
    /// One that is under way already goes on without its opening.
    void openCombo(Label first)
    {
        if (stage_++ > 0) mc().gotoAndPlay(first);
    }
    void countStage() { ++stage_; }
    bool comboIsFull() const { return stage_ > stagesBeforeThrust; }
    void closeCombo() { stage_ = 0; }
    /// The next stage costs nothing. False while no combo is under way.
    bool armStage(Label first, Label second, Label third, Label thrust)
    {
        if (stage_ == 0 || comboIsFull()) return false;
        const std::array round{first, second, third};
        mc().setBishaSUPER(stage_ == stagesBeforeThrust ? thrust : round[(stage_ - 1) % round.size()], 0);
        return true;
    }

    // ---- the run that carries the opponent along
    void beginRun() { passes_ = 0; }
    void countPass() { ++passes_; }
    void upTo(int passes, Label again, Label giveUp)
    {
        if (passes_ > passes) mc().stopMove();
        mc().gotoAndPlay(passes_ > passes ? giveUp : again);
    }
    bool pinsToWall(Checker blade) const
    {
        const FighterMain* const opponent = fighter().getTargetSP();
        return opponent && (opponent->x < 50 || opponent->x > 950) && overlapsTarget(blade);
    }

private:
    static constexpr int stagesBeforeThrust = 7;

    bool twoSwords_ = false;
    int stage_ = 0;                     ///< how many have begun
    int passes_ = 0;
};

static MovieClass<Form1> form1("M104::Form1",
    {CUE(Form1, hasTwoSwords), CUE(Form1, changeStance), CUE(Form1, sheatheSecondSword), CUE(Form1, openCombo),
        CUE(Form1, countStage), CUE(Form1, comboIsFull), CUE(Form1, closeCombo), CUE(Form1, armStage), CUE(Form1, beginRun),
        CUE(Form1, countPass), CUE(Form1, upTo), CUE(Form1, pinsToWall)});

}
