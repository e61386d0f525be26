#pragma once
#include "fighter/cues/Names.h"
#include "interfaces/BaseGameSprite.h"
#include "platform/display/Picture.h"
#include <map>
#include <string>

/// The effects of one sprite, for its movie's scripts and the engine.
class FighterEffectCtrl {
public:
    explicit FighterEffectCtrl(BaseGameSprite* target) : target_(target) {}
    void destory();

    void setBishaFace(const std::string& id, const Cutout& face);

    void shine(unsigned color = 0xffffff);
    void shake(double powX = 0, double powY = 3, double time = 0);      ///< time in seconds; 0: half a second
    void startShake(double powX = 0, double powY = 3);                  ///< until `endShake`
    void endShake();
    void shadow(double r = 0, double g = 0, double b = 0);              ///< a trail of afterimages until `endShadow`
    void endShadow();
    void dash();
    /// The freeze of a super move, with the close-up picture of that id; until `endBisha`.
    void bisha(bool isSuper = false, FaceId face = "");
    void endBisha();
    /// For a super that was cut short in its freeze: nothing else would ever end that.
    void endOwnBisha();
    /// The freeze of a transform.
    void startDrevai(FaceId face = "");
    void endDrevai();
    /// The close-up follows a transform.
    void showNewForm();
    void walk();                                                        ///< a footstep
    void jump();
    void jumpAir();
    void touchFloor();
    void hitFloor(int type);                                            ///< 0 bounce, 1 light, 2 heavy
    void slowDown(double time);                                         ///< seconds; 0: without end

    void energyExplode();
    void replaceSkill();
    void ghostStep();
    void endGhostStep();

private:
    Ref<Picture> face(std::string_view id) const;
    double landingY() const;                ///< on the ground: who lands fast is below it until the frame ends

    BaseGameSprite* target_;
    bool inGhostStep_ = false, isShakeIng_ = false, isShadowIng_ = false, inBisha_ = false;
    std::map<std::string, Cutout, std::less<>> faces_;
    std::string newestFace_;                ///< of the form that he has taken on last
};
