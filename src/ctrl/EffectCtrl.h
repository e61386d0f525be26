#pragma once
#include "interfaces/IGameSprite.h"
#include "platform/display/Node.h"
#include "utils/EffectManager.h"
#include "views/effects/BlackBackView.h"
#include "views/effects/ShadowEffectView.h"
#include <array>
#include <string_view>
#include <vector>

class FighterMain;
class GameState;

/// Everything that a fight shows besides sprites, map and interface: effects, flashes, shakes, trails, freezes, slow motion
/// and the presentations of super moves.
class EffectCtrl {
public:
    static EffectCtrl& I();

    // Switches of the picture quality
    inline static bool EFFECT_SMOOTHING = true;
    inline static bool SHADOW_ENABLED = true;
    inline static bool SHAKE_ENABLED = true;

    int shineMaxCount = 3;
    bool freezeEnabled = true;              ///< off: blows don't stop the match, and a running stop waits

    /// Binds to a fight; nothing of an earlier one is left.
    void initlize(GameState* gameStage, Container* effectLayer);
    void destory();
    /// Every frame that the player has not paused.
    void render();

    // Effects of the table
    void doEffectById(std::string_view id, double x, double y, int direct = 1, IGameSprite* target = nullptr);
    void doEffectVO(const EffectVO& effect, double ex, double ey, int direct = 1, IGameSprite* target = nullptr);
    void doHitEffect(const HitVO* hitvo, const std::optional<Rect>& hitRect, IGameSprite* target = nullptr);
    void doDefenseEffect(const HitVO* hitvo, const std::optional<Rect>& hitRect, int defenseType);
    /// What a blow leaves on a hurt fighter: fire, ice and the like.
    void doSpecialEffect(std::string_view id, FighterMain* target);
    void assisterEffect(Assister* fz);
    void jumpEffect(double x, double y);
    void jumpAirEffect(double x, double y);
    void touchFloorEffect(double x, double y);
    /// type: 0 plain, 1 light, 2 heavy.
    void hitFloorEffect(int type, double x, double y);

    // The whole picture. Times in milliseconds
    /// Stops the match for a moment.
    void freeze(double time);
    void shine(uint32_t color = 0xffffff, double alpha = 0.2);
    /// A shake that dies down; a time of 0 is 500.
    void shake(double powX = 0, double powY = 3, double time = 500);
    /// A shake that holds until `endShake`.
    void startShake(double sx, double sy);
    void endShake();
    /// A time of 0 lasts until `slowDownResume`.
    void slowDown(double rate, double time = 1000);
    void slowDownResume();

    // Trails of a sprite's clip
    void startShadow(Node* target, int r = 0, int g = 0, int b = 0);
    void endShadow(Node* target);

    // Presentations: the match stands still round one fighter
    void bisha(IGameSprite* target, bool isSuper = false, Node* face = nullptr);
    void endBisha();
    void drevai(IGameSprite* target, Node* face = nullptr);
    void endDrevai();
    void ghostStep(IGameSprite* target);
    void endGhostStep();
    void replaceSkill(IGameSprite* target);
    void energyExplode(IGameSprite* target);
    /// An effect in place of the map; hold: seconds, or -1 for once.
    void BGEffect(std::string_view id, double hold = -1);

private:
    struct Shake {                          ///< of one axis
        int hold = 0, pow = 0, direct = 1, frame = 0, lose = 0;
        void add(double power);
        /// Where the stage goes now, if it moves.
        std::optional<double> step();
    };
    struct Scene {                          ///< a presentation that ends by itself
        int frame = 0;                      ///< frames left
        Point position;
    };

    EffectCtrl() = default;
    EffectView* play(const EffectVO& effect, double x, double y, int direct);
    bool animateTick();
    void setAnimateRate(double ticksASecond);
    void renderReplaceSkill();
    void renderEnergyExplode();
    void startScene(IGameSprite* target, Node* face);
    void endScene();

    GameState* gameStage_ = nullptr;
    Container* effectLayer_ = nullptr;
    std::unique_ptr<EffectManager> manager_;
    Ref<BlackBackView> blackBack_;
    std::vector<Ref<EffectView>> effects_;
    std::vector<Ref<ShineEffectView>> shineEffects_;
    std::vector<Ref<ShadowEffectView>> shadowEffects_;
    Ref<IGameSprite> animateTarget_, renderTarget_;     ///< go on while the match stands still
    int freezeFrame_ = 0, slowDownFrame_ = 0;
    Shake shakeX_, shakeY_;
    Scene replaceSkill_, energyExplode_;
    int renderAnimateGap_ = 0, renderAnimateFrame_ = 0;
};
