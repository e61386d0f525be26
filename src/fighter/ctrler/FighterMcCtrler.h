#pragma once
#include "fighter/FighterAction.h"
#include "fighter/FighterMC.h"
#include "fighter/ctrler/FighterEffectCtrl.h"
#include "fighter/cues/Names.h"
#include "fighter/script/ScriptRef.h"
#include "fighter/vos/AttackerParams.h"
#include "fighter/vos/BulletParams.h"
#include "fighter/vos/FlyParams.h"
#include "fighter/vos/MoveTargetParamVO.h"
#include <string_view>

class FighterAttackerCtrler;
class FighterMain;

/// The action state machine of one fighter: decides which labelled sequence of the action clip plays. The frame scripts of
/// the sequence call back: they arm the next commands, move the fighter, fire, and end the action.
///
/// An action starts with every command unarmed. Its script arms what may follow, `endAct` closes that window, and `idle` ends
/// the action. Labels that the clip lacks are never armed.
///
/// Blows pass him (`isAllowBeHit`) for some ticks after each that has met him, from a knock-down until he is up again, and while
/// he dashes or transforms. Whatever he does next ends that.
class FighterMcCtrler {
public:
    explicit FighterMcCtrler(FighterMain* fighter);
    void destory();

    FighterEffectCtrl* effectCtrler = nullptr;

    // ---- the action (FighterMcCtrler.cpp)
    void idle(Label frame = "站立");
    void endAct();
    void loop(Label frame);                             ///< jumps to the label and plays on; so does gotoAndPlay
    void gotoAndPlay(Label frame);
    void gotoAndStop(Label frame);
    void stop();                                        ///< holds the clip until the next jump
    /// When the blow landed, plays the label; otherwise idles if told to.
    void justHitToPlay(HitId hitid, Label frame, bool noIdle = false, bool inCludeDefense = false);
    void addQi(double qi);
    /// The child of that name flies off as a bullet, or acts as an attacker. One that is not there yet is awaited until the
    /// action ends.
    void fire(BulletChild mcName, const BulletParams& params = {});
    void addAttacker(AttackerChild mcName, const AttackerParams& params = {});
    /// The live attacker of that name on this side.
    ScriptRef<FighterAttackerCtrler> getAttacker(std::string_view name);
    FighterAction& getAction() { return action_; }

    // ---- arming commands (FighterMcCtrlerArming.cpp)
    void setAllAct();
    void setAirAllAct();
    void setMove();
    void setMoveLeft();
    void setMoveRight();
    void setDefense();
    void setJump(Label action = "跳");
    void setJumpQuick(Label action = "跳");
    void setJumpDown(Label action = "落");
    void setDash(Label action = "瞬步");
    void setDashBack(Label action = "起身");
    void setAttack(Label action = "砍1");
    void setSkill1(Label action = "砍技1");
    void setSkill2(Label action = "砍技2");
    void setZhao1(Label action = "招1");
    void setZhao2(Label action = "招2");
    void setZhao3(Label action = "招3");
    void setCatch1(Label action = "摔1");
    void setCatch2(Label action = "摔2");
    void setBisha(Label action = "必杀", int qi = GameConfig::QI_BISHA);
    void setBishaUP(Label action = "上必杀", int qi = GameConfig::QI_BISHA);
    void setBishaSUPER(Label action = "超必杀", int qi = GameConfig::QI_BISHA_SUPER);
    void setAttackAIR(Label action = "跳砍");
    void setSkillAIR(Label action = "跳招");
    void setBishaAIR(Label action = "空中必杀", int qi = GameConfig::QI_BISHA);
    void setDrevai(Label action = "drevai");
    /// Started on the next landing; with breakAct landing cuts an air action.
    void setTouchFloor(Label action = "落地", bool breakAct = true);
    /// Started when the named area meets an opponent's body.
    void setHitTarget(Checker checker, Label action);
    /// Counter: started instead of the next hurt.
    void setHurtAction(Label action);
    /// Started when the key is let go; without a label nothing is.
    void unHoldAttack(Label frame = {});
    void unHoldSkill(Label frame = {});
    void unHoldBisha(Label frame = {});

    // ---- movement (FighterMcCtrlerMoving.cpp): x along the facing, pixels or walk speeds per 1/30 s
    void move(double x = 0, double y = 0);
    void movePercent(double x = 0, double y = 0);
    void stopMove();
    void damping(double x = 0, double y = 0);
    void dampingPercent(double x = 0, double y = 0);
    void dash(double speedPlus = 3);
    void dashStop(double loseSpdPercent = 0.5);
    void isApplyG(bool v);
    void setAirMove(bool v);

    // ---- flight, grab, ghost step (FighterMcCtrlerFlight.cpp)
    void setFly(bool flying, const FlyParams& params = {});
    void moveTarget(const MoveTargetParams& params);
    void moveTarget(std::nullptr_t = nullptr);          ///< lets go
    /// Puts something that far from the fighter on the map; 0 leaves that coordinate.
    void moveMC(Node* mmc, double x = 0, double y = 0);
    /// A dash through everything while the match stands still.
    void doGhostStep();
    void doGhostJump();
    void doGhostJumpDown();

    // ---- blows (FighterMcCtrlerHurt.cpp)
    void hurtFly(double x, double y);                   ///< knocks the fighter itself flying

    // ---- for the engine
    void setActionCtrler(IFighterActionCtrl* v);
    void setMc(FighterMC* mc);
    FighterMC* getFighterMc() const { return mc_; }         ///< null before the first form
    const std::string& getCurAction() const { return doingAirAction_.empty() ? doingAction_ : doingAirAction_; }
    /// Whether he does something that he began in the air.
    bool isAirAction() const { return !doingAirAction_.empty(); }
    void render();
    void renderAnimate();
    void renderDecision();
    void beHit(HitVO* hitvo, const std::optional<Rect>& hitRect = {});
    void touchFloor();
    void renderJumpAnimate();
    void sayIntro();
    void doWin();
    void doLose();
    /// He is seen as the ground and the last blow have him. Due when all have moved; nothing else depends on it.
    void poseFigure() const;

private:
    enum class Ghost { Step, Jump, Drop };
    template <class Params> struct Awaited {
        std::string mcName;
        Params params;
    };

    // ---- choosing and starting actions
    bool commandsEnabled() const;
    void renderFloorAction();
    void renderAirAction();
    bool wants(const std::string& slot, bool (IFighterActionCtrl::*command)()) const;
    void renderFloorBlows();
    void renderAirBlows();
    bool renderDrevaiCtrl();
    void renderUnHolding();
    template <class Params> void await(std::vector<Awaited<Params>>& list, std::string_view mcName, const Params& params);
    void renderAwaited();
    void awaitLanding();
    void nowDoing(std::string_view label, bool airAct = false);
    void doAction(std::string_view label, bool airAct = false, GoFrameDelay delay = {});
    void doAttack(const std::string& label);
    void followUp(const std::string& label);
    void stepAfter();
    void doSkill(const std::string& label);
    void doCatch(const std::string& label);
    bool allowCatch() const;
    void doBisha(const std::string& label, int qi, bool isSuper = false);
    bool allowAirHit() const;
    void doAirAttack(const std::string& label);
    void doAirSkill(const std::string& label);
    void doAirBisha(const std::string& label, int qi);
    void doDrevaiAction(std::string_view label);
    bool arm(std::string& slot, std::string_view action);
    void unHold(std::string_view frame, bool (IFighterActionCtrl::*checker)());

    // ---- movement
    void doMove(const std::string& label);
    void renderMoving();
    void doAirMove();
    void startDash(const std::string& label, double energy, int actionState);
    void doDash(const std::string& label);
    void doDashBack(const std::string& label);
    void doDashAir(const std::string& label);
    void doJump();
    void doAirJump();
    void orderJump(int delayFrame);
    void takeOff();
    void fall();
    void doJumpDown(std::string label);

    // ---- flight, grab, contact, ghost step
    void doFly();
    void renderMoveTarget();
    void renderCheckTargetHit();
    bool startGhostStep(Ghost type);
    void renderGhostStep();
    void endGhostStep();

    // ---- blows (FighterMcCtrlerHurt.cpp) and guard (FighterMcCtrlerGuard.cpp)
    void pushBackHitter(const HitVO& hitvo);
    bool checkDefDirect(const IGameSprite& hitter) const;
    void doHurt(HitVO* hitvo, const std::optional<Rect>& hitRect);
    void doDefenseHit(HitVO* hitvo, const std::optional<Rect>& hitRect);
    void doBreakDefense(HitVO* hitvo, const std::optional<Rect>& hitRect);
    bool comesBackTooOften(const HitVO& hitvo);
    void hurtInPlace(int holdFrame, bool isPlay = true);
    void startHurtFly();
    void cutIdleStun();
    bool isStruckOnBy(const FighterMain* target) const;
    void renderHurtAnimate();
    std::string_view reaction() const;
    void hurtResume();
    void renderBeHitGap();
    void renderDefensHiting();
    void renderHurtFlying();
    void doHurtDownJump();
    void doDefense();
    void setDefenseAction();
    void renderDefense();
    void renderDefenseAnimate();

    FighterMain* fighter_;
    Ref<IFighterActionCtrl> actionCtrler_;
    Ref<FighterMC> mc_;
    FighterAction action_;

    std::string doingAction_, doingAirAction_;      ///< labels; the second one only for an action started in the air
    int doActionFrame_ = 0;                         ///< ticks since the action started
    double stepLeft_ = 0;                           ///< pixels that he may still step after whom he follows up
    int autoDirectFrame_ = 0;                       ///< ticks standing since the last turn to the target
    std::vector<Awaited<BulletParams>> awaitedBullets_;
    std::vector<Awaited<AttackerParams>> awaitedAttackers_;

    bool isFalling_ = false;
    bool isTouchFloor_ = true;                      ///< has landed; else the next moment on the floor is a landing
    int jumpDelayFrame_ = 0;                        ///< ticks before take-off

    std::optional<FlyParams> flyParam_;
    std::optional<MoveTargetParamVO> moveTargetParam_;
    bool ghostStepIng_ = false;
    int ghostStepFrame_ = 0;
    Ghost ghostType_ = Ghost::Step;

    int hurtHoldFrame_ = 0, defenseHoldFrame_ = 0;  ///< ticks left of hurt and of guard stun
    int beHitGap_ = 0;                              ///< cannot be hit until it runs out
    bool hurtFromBehind_ = false;                   ///< by the last blow, wherever the other has gone since
    int hurtReturns_ = 0;                           ///< blows of a string that had been in it before
    int hurtDownFrame_ = 0;                         ///< the window of the quick recovery
    bool isDefense_ = false;                        ///< the guard is up
    int defenseFrameDelay_ = 0;
    int justDefenseFrame_ = 0;                      ///< logic frames in which a new guard is up at once
    bool justHurtResume_ = false;                   ///< his hurt has just ended: from the next tick on he can be hit again
};
