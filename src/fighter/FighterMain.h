#pragma once
#include "GameConfig.h"
#include "fighter/FighterActionState.h"
#include "fighter/ctrler/FighterCtrler.h"
#include "interfaces/BaseGameSprite.h"
#include "platform/core/Signal.h"
#include <array>
#include <memory>

class FighterVO;
class IFighterActionCtrl;

/// A fighter: its gauges, stats, state and target. Its movie's root is the main clip; what it does is up to its controller.
///
/// Who belongs to whom:
/// - FighterMain: where he stands in the match, and what he is doing as others see it
///   - FighterCtrler: the handle of his movie, which defines him by it
///     - FighterMcCtrler: chooses his action, by commands, by the blows that meet him and by the cues of each frame
///       - IFighterActionCtrl: who gives the commands, a player's keys or the computer
///       - FighterAction: which label each command would start now
///       - FighterMC: plays the label, knows its boxes, and leads him through a knock-down; a new one for each form
///     - FighterEffectCtrl, FighterVoiceCtrler, FighterHitModel: what he shows, how he cries, and his blows
class FighterMain : public BaseGameSprite {
public:
    /// The root clip of the fighter's movie.
    explicit FighterMain(Clip* mainMc);

    double qi = 0;                              ///< super-move gauge; one bar per 100
    static constexpr double qiMax = GameConfig::QI_MAX;
    double energy = 100, energyMax = 100;       ///< spent by dashes, guarded blows and recoveries
    bool energyOverLoad = false;                ///< emptied: refills slowly
    int customHpMax = 0;                        ///< the movie's own maximum; 0: the usual one
    double fzqi = 100;                          ///< assist gauge
    static constexpr double fzqiMax = 100;
    double speed = 6;                           ///< walk speed, pixels per 1/30 s
    double jumpPower = 15;
    FighterVO* data = nullptr;
    int airHitTimes = 1, jumpTimes = 2;         ///< allowed before landing
    int actionState = FighterActionState::NORNAL;
    double shownY = 0;                          ///< where the last picture had him: above his y while he is seen to land
    int defenseType = 0;                        ///< a FighterDefenseType
    Ref<HitVO> hurtHit, defenseHit;             ///< the last blow that hurt, or was guarded; none once idle
    std::vector<TeamVO*> targetTeams;
    Signal<std::string_view> event;             ///< for who watches this fighter alone: FighterEvent::DO_ACTION

    /// Makes the controller, hands the movie its handles and shows the starting form.
    /// Throws std::runtime_error when the movie lacks a setter or the form.
    void initlize();
    void setActionCtrl(IFighterActionCtrl* ctrler);
    FighterCtrler* getCtrler() const { return fighterCtrl_.get(); }
    FighterMC* getMC() const;

    /// Stays whole unless disposed of.
    void destory(bool dispose = true) override;
    /// Every frame, once all fighters have moved: commands, and what his action does by itself.
    void renderControl();
    void renderAnimate() override;
    /// At the end of a tick: his command source makes up its mind for the next one.
    void renderDecision();

    /// Also scales the power of all blows defined so far.
    void setAttackRate(double rate) override;
    bool hasEnergy(double v, bool allowOverflow = false) const;
    void useEnergy(double v);
    /// False, and nothing spent, when the gauge holds less.
    bool useQi(double v);
    void addQi(double v);

    /// The damage of the blows taken since the fighter last stood free.
    int currentHurtDamage() const;
    /// How many of them are that blow.
    int timesHurtBy(const HitVO& hitvo) const;
    /// The last of them, or null.
    HitVO* getLastHurtHitVO() const { return currentHurts_.empty() ? nullptr : currentHurts_.back().get(); }
    /// Whether one of them breaks guards.
    bool hurtBreakHit() const;
    void clearHurtHits() { currentHurts_.clear(); }

    /// A fighter stays it while he lives, and gives way only to another; anything else only while there is nothing better.
    IGameSprite* getCurrentTarget();
    /// The live members of the other teams. Good until the next call.
    const std::vector<IGameSprite*>& getTargets();

    void jump();
    void sayIntro();
    void win();
    void lose();
    void idle();
    void die();
    void relive();
    /// Whether the form can transform.
    bool hasDrevai();
    void energyExplode();                       ///< throws off everybody near, unhurt
    void replaceSkill();                        ///< escapes forward, unhurt for a second

    std::span<HitVO* const> getCurrentHits() override;
    std::optional<Rect> getBodyArea() override;
    /// The body box; in a pose without one, the last.
    std::optional<Rect> getArea() override;
    /// How far a move reaches, in the world: one of FighterHitRange.
    std::optional<Rect> getHitRange(std::string_view id);
    void hit(HitVO* hitvo, IGameSprite* target) override;
    void beHit(HitVO* hitvo, const std::optional<Rect>& hitRect = {}) override;

    FighterMain* asFighter() override { return this; }

private:
    ~FighterMain() override;
    void renderEnergy();
    void renderExplode();

    std::unique_ptr<FighterCtrler> fighterCtrl_;
    std::optional<Rect> area_;
    Ref<IGameSprite> currentTarget_;
    std::vector<IGameSprite*> targets_;
    std::vector<Ref<HitVO>> currentHurts_;
    int energyAddGap_ = 0;                      ///< ticks before energy refills again
    Ref<HitVO> explodeHitVO_;
    std::array<HitVO*, 1> explodeHits_{};
    int explodeHitFrame_ = 0, replaceSkillFrame_ = 0;
};
