#include "fighter/script/Behaviour.h"

namespace M153 {

/// His tide rises in four stages, and stays for the match. He also meddles with both fighters' bodies.
class Form1 : public FormScript {
public:
    void reach(int stage) { stage_ = stage; }
    bool reached(int stage) const { return stage_ >= stage; }
    /// Each stage has a great super of its own, at a price of its own.
    void armNextTide(Label first, Label second, Label third, Label last)
    {
        mc().setBishaSUPER(std::array{first, second, third, last}.at(stage_), std::array{75, 100, 200, 50}.at(stage_));
    }
    void dashByChance() { mc().dash(std::array{5, 7, 10, 10}.at(stage_) + 10 * fightRandom().next()); }

    void countAirAttack() { ++airAttacks_; }
    /// A second air attack on an opponent who has been hurt since the first plays the penalty instead.
    void punishEndlessChain(Label penalty)
    {
        listen("endless chain", [this, label = std::string(penalty)] {
            const bool endless = airAttacks_ >= 2;
            if (endless) mc().gotoAndPlay(label);
            if (endless || !targetIsHurt()) airAttacks_ = 0;
        });
    }

    /// What follows works on both bodies as they are now.
    void noteBodies()
    {
        own_ = {fighter().speed(), fighter().hp(), fighter().energy(), fighter().jumpPower(), fighter().heavy()};
        const FighterMain& other = *fighter().getTargetSP();
        other_ = {other.speed, other.hp, other.energy, other.jumpPower, other.heavy};
    }
    void reverseWalks()
    {
        fighter().setSpeed(-own_.speed);
        fighter().getTargetSP()->speed = -other_.speed;
    }
    /// What he takes becomes his maximum, too; the opponent keeps his maxima.
    void swapBodies()
    {
        FighterMain& other = *fighter().getTargetSP();
        fighter().setSpeed(other_.speed);
        fighter().setHp(other_.hp);
        fighter().setEnergy(other_.energy);
        fighter().setJumpPower(other_.jumpPower);
        fighter().setHeavy(other_.heavy);
        other.speed = own_.speed;
        other.hp = own_.hp;
        other.energy = own_.energy;
        other.jumpPower = own_.jumpPower;
        other.heavy = own_.heavy;
    }

private:
    struct Body {
        double speed, hp, energy, jumpPower, heavy;
    };

    int stage_ = 0, airAttacks_ = 0;
    Body own_{}, other_{};
};

static MovieClass<Form1> form1("M153::Form1",
    {CUE(Form1, reach), CUE(Form1, reached), CUE(Form1, armNextTide), CUE(Form1, dashByChance), CUE(Form1, countAirAttack),
        CUE(Form1, punishEndlessChain), CUE(Form1, noteBodies), CUE(Form1, reverseWalks), CUE(Form1, swapBodies)});

}
