#include "ctrl/game_ctrls/GameCtrl.h"
#include "fighter/script/Behaviour.h"

namespace M037 {

static std::string_view labelOf(const FighterMain& fighter) { return fighter.getMC()->clip()->currentLabel(); }

class Form1 : public FormScript {
public:
    bool targetIsDead() const { return fighter().getTargetState() == FighterActionState::DEAD; }
};

/// Stops the opponent's time. A blow only shakes him out of it for a moment, and those that follow then hurt.
class TimeStop : public AttackerScript {
public:
    void cudrimo(bool on)
    {
        if (on) return listen("cudrimo", [this] { hold(); });
        if (released_) return;
        released_ = true;
        unlisten("cudrimo");
        if (FighterMain* const other = fighter().getTargetSP()) release(*other);
    }

private:
    void hold()
    {
        if (!GameCtrl::I().actionEnable) return cudrimo(false); // the round is over
        FighterMain* const other = fighter().getTargetSP();
        if (!other || isHurt(*other) || labelOf(*other) == "被打") return;
        if (other->getCtrler()->getMcCtrl()->getCurAction() == "被打") other->idle(); // he was only shaken
        freeze(*other->getCtrler());
    }

    static bool isHurt(const FighterMain& other)
    {
        return !other.isAlive || (FighterActionState::isHurting(other.actionState) && labelOf(other) != "击飞_起");
    }

    void freeze(FighterCtrler& other)
    {
        FighterMcCtrler& mc = *other.getMcCtrl();
        FighterAction& action = mc.getAction();
        lostItsEnd_ |= !action.touchFloor.empty() || !action.hitTarget.empty() || !action.unHolding.empty();
        mc.stop();
        other.getEffectCtrl()->endBisha();
        mc.endAct();
        mc.stopMove();
        mc.dashStop();
        action.isMoving = action.isDefensing = action.isDefenseHiting = false;
        action.hurtAction = "被打";
    }

    /// A move goes on where it was stopped, if it can still end by itself.
    void release(FighterMain& other)
    {
        FighterMcCtrler& mc = *other.getCtrler()->getMcCtrl();
        mc.getAction().hurtAction.clear();
        if (isHurt(other)) return;
        const std::string& move = mc.getCurAction();
        if (move.empty() || move == "被打" || move.starts_with("防御") || lostItsEnd_) mc.idle();
        else other.getMC()->resumeRenderMainAnimate();
    }

    bool lostItsEnd_ = false; ///< his move was waiting for a landing, a contact or a key
    bool released_ = false;
};

static MovieClass<Form1> form1("M037::Form1", {CUE(Form1, targetIsDead)});
static MovieClass<TimeStop> timeStop("M037::fensheng", {CUE(TimeStop, cudrimo)});

}
