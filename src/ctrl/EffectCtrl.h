#pragma once
#include "interfaces/IGameSprite.h"
#include "platform/core/Pool.h"
#include "utils/EffectManager.h"
#include "utils/TickCounter.h"
#include "views/effects/BlackBackView.h"
#include "views/effects/ShadowEffectView.h"
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

class GameState;

/// Everything that a fight shows besides sprites, map and interface: effects, flashes, shakes, trails, freezes, slow motion
/// and the presentations of super moves. Outside a fight it does nothing.
class EffectCtrl {
public:
    static EffectCtrl& I();

    // Switches of the picture quality
    inline static bool EFFECT_SMOOTHING = true;     ///< effects that a fight shows for the first time are drawn softly
    inline static bool SHADOW_ENABLED = true;
    inline static bool SHAKE_ENABLED = true;        ///< shakes that die down
    static constexpr int MOST_SHAKE = 12;           ///< pixels: so far the stage is drawn beyond the screen

    size_t shineMaxCount = 3;                       ///< when more flashes run than these, a new one ends the oldest
    bool freezeEnabled = true;                      ///< off: blows don't stop the match, and a running stop waits

    /// Binds to a fight; nothing of an earlier one is left.
    void initlize(GameState* gameStage, Container* effectLayer);
    void destory();
    /// Every frame that the player has not paused.
    void render();
    /// Flashes fade even while he pauses: they would lie over the menu. `render` does it, too.
    void renderShine();
    /// Effects on somebody go with him. Due when all have moved.
    void follow();

    // ---- effects of the table
    void doEffectById(std::string_view id, double x, double y, int direct = 1, IGameSprite* target = nullptr);
    void doEffectVO(const EffectVO& effect, double ex, double ey, int direct = 1, IGameSprite* target = nullptr);
    void doHitEffect(const HitVO* hitvo, const Rect& hitRect, IGameSprite* target = nullptr);
    void doDefenseEffect(const HitVO* hitvo, const Rect& hitRect, int defenseType, IGameSprite* target = nullptr);
    /// What a blow leaves on a hurt fighter: fire, ice and the like.
    void doSpecialEffect(std::string_view id, FighterMain* target);
    void assisterEffect(Assister* fz);
    void jumpEffect(double x, double y);
    void jumpAirEffect(double x, double y);
    void touchFloorEffect(double x, double y);
    void hitFloorEffect(int type, double x, double y);          ///< type: 0 bounce, 1 light, 2 heavy

    // ---- the whole picture; times in milliseconds
    void freeze(double time);                                   ///< stops the match for a moment
    void shine(uint32_t color = 0xffffff, double alpha = 0.2);
    void shake(double powX = 0, double powY = 3, double time = 500);
    void startShake(double sx, double sy);                      ///< until `endShake`
    void endShake();
    void slowDown(double rate, double time = 1000);             ///< a time of 0: until `slowDownResume`
    void slowDownResume();

    // ---- trails behind a sprite's clip
    void startShadow(Node* target, int r = 0, int g = 0, int b = 0);
    void endShadow(Node* target);

    // ---- presentations: the match stands still round one fighter (EffectCtrlScenes.cpp)
    void bisha(IGameSprite* target, bool isSuper = false, Node* face = nullptr);
    void endBisha();
    void drevai(IGameSprite* target, Node* face = nullptr);
    void endDrevai();
    /// Shows another face of a fighter in the close-up that runs.
    void changeFace(FighterMain* fighter, Node* face);
    void ghostStep(IGameSprite* target);
    void endGhostStep();
    void replaceSkill(IGameSprite* target);
    void energyExplode(IGameSprite* target);
    /// An effect in place of the map; hold: seconds, or -1 for once.
    void BGEffect(std::string_view id, double hold = -1);

private:
    struct Shake {                                  ///< along one axis
        int hold = 0, pow = 0, direct = 1, frame = 0, lose = 0;
        void add(int power);
        void setTime(double milliseconds);
        /// One tick: moves the stage, unless there is no shake.
        void step(double& position);
    };
    struct Scene {                                  ///< a presentation that ends by itself
        int frame = 0;                              ///< frames left
        Point position = {};
    };

    EffectCtrl() = default;
    EffectView* play(const EffectVO& effect, double x, double y, int direct);
    void playBlow(const EffectVO* effect, const HitVO& hitvo, const Rect& hitRect, IGameSprite* target);
    /// More than three flashes within a second could harm people with photosensitive epilepsy.
    bool mayFlash();
    /// Flashes at once are no brighter than the brightest: added up they would burn the picture out.
    void shareLight();
    void renderAnimate();
    void renderScenes();
    void setAnimateRate(double ticksASecond);
    void showMap(bool v);
    /// The match stands still but for the clip of this one, and of those whose presentations have begun with his.
    void startScene(IGameSprite* animateTarget = nullptr);
    void endScene();
    void showFace(IGameSprite* target, Node* face);

    GameState* gameStage_ = nullptr;
    Container* effectLayer_ = nullptr;
    std::unique_ptr<EffectManager> manager_;
    Ref<BlackBackView> blackBack_;
    std::vector<Ref<EffectView>> effects_;
    std::vector<Ref<ShineEffectView>> shineEffects_;            ///< oldest first
    std::vector<double> flashes_;                               ///< when those of the last second began
    std::vector<Ref<ShadowEffectView>> shadowEffects_;
    PoolVector<Ref<IGameSprite>> animateTargets_;               ///< their clips go on while the match stands still
    PoolVector<Ref<IGameSprite>> renderTargets_;                ///< and these move, too
    Scene replaceSkill_, energyExplode_;
    Shake shakeX_, shakeY_;
    int freezeFrame_ = 0, slowDownFrame_ = 0;
    TickCounter animateTicks_;
};
