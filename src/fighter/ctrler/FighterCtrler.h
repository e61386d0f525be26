#pragma once
#include "fighter/FighterMC.h"
#include "fighter/ctrler/FighterEffectCtrl.h"
#include "fighter/ctrler/FighterVoiceCtrler.h"
#include "fighter/models/FighterHitModel.h"
#include "fighter/script/ScriptRef.h"
#include <memory>

class FighterMain;
class FighterMcCtrler;
class IFighterActionCtrl;

/// The controller of one fighter, and the handle with which its movie defines it, asks about the opponent and places itself.
class FighterCtrler {
public:
    /// Least and greatest distance.
    struct Range {
        double min, max;
    };

    FighterCtrler();
    ~FighterCtrler();

    std::unique_ptr<FighterHitModel> hitModel;

    void destory();
    FighterEffectCtrl* getEffectCtrl() const { return effectCtrl_.get(); }
    FighterVoiceCtrler* getVoiceCtrl() const { return voiceCtrl_.get(); }
    FighterMcCtrler* getMcCtrl() const { return fighterMcCtrl_.get(); }

    // ---- what the fighter is like
    void defineAction(const std::string& id, const HitRecord& record);
    /// Picture and sounds are names of the movie.
    void defineBishaFace(const std::string& id, std::string_view picture);
    void defineHurtSound(const std::vector<std::string>& sounds);
    void defineHurtFlySound(const std::vector<std::string>& sounds);
    void defineDieSound(const std::vector<std::string>& sounds);

    double hp() const;
    void setHp(double v);                           ///< hit points and their maximum
    double energy() const;                          ///< the maximum
    void setEnergy(double v);
    double speed() const;
    void setSpeed(double v);
    double jumpPower() const;
    void setJumpPower(double v);
    double heavy() const;
    void setHeavy(double v);
    int defenseType() const;
    void setDefenseType(int v);
    void addHp(double v);
    void addHpPercent(double v);                    ///< of the maximum: 0.1 is a tenth
    void loseHp(double v);
    void loseHpPercent(double v);

    // ---- the opponent
    ScriptRef<Clip> self() const;                   ///< the fighter's own root clip; gone once another of his team has come in
    ScriptRef<Clip> target() const;                 ///< the current target's clip: for a fighter, its root
    ScriptRef<FighterMain> getTargetSP() const;
    int getTargetState() const;                     ///< its `actionState`; 0 when it is no fighter
    void setTargetVelocity(double x, double y);
    void setTargetDamping(double x, double y);
    /// The target stands this far ahead, and this far below.
    bool targetInRange(const std::optional<Range>& rx = {}, const std::optional<Range>& ry = {}) const;
    /// The target is hurt by that blow or, if asked, guarded it.
    bool justHit(HitId hitId, bool includeDefense = false) const;

    // ---- where the fighter stands
    void setDirectToTarget();
    void moveOnce(double x = 0, double y = 0);      ///< at once; x along the facing
    /// To the target, plus x along the facing and y. An axis without a value stays.
    void moveToTarget(std::optional<double> x = {}, std::optional<double> y = {}, bool setDirect = true);
    void setCross(bool v);                          ///< passes through bodies
    void doDrevai();                                ///< shows the next form

    // ---- for the engine
    void initFighter(FighterMain* fighter);
    /// Brings the action clip of a form to life.
    void initMc(Clip* mc);
    void setActionCtrl(IFighterActionCtrl* ctrler);
    void render();
    void renderAnimate();
    /// Boxes in the world.
    std::span<HitVO* const> getCurrentHits();
    std::optional<Rect> getBodyArea() const;
    std::optional<Rect> getHitCheckRect(std::string_view name) const;
    std::optional<Rect> getHitRange(std::string_view id);
    Rect getCurrentRect(const Rect& rect) const;

private:
    std::optional<Rect> inWorld(const std::optional<Rect>& rect) const;
    void setVoice(int id, const std::vector<std::string>& sounds);

    std::unique_ptr<FighterEffectCtrl> effectCtrl_;
    std::unique_ptr<FighterMcCtrler> fighterMcCtrl_;
    std::unique_ptr<FighterVoiceCtrler> voiceCtrl_;
    FighterMain* fighter_ = nullptr;
    bool doingDrevai_ = false;
    std::vector<HitVO*> currentHits_;
};
