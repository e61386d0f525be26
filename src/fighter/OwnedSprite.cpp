/*
 * Gives sprites sent out by a fighter their timeline, their hit boxes and their link back to that
 * fighter. Each playing tick steps the clip, stores the boxes of a frame on its first visit, and
 * calls ended() just before the last frame. getCurrentHits() reads that store, and hit() credits a
 * blow to the fighter found through ownerFighter().
 */
#include "fighter/OwnedSprite.h"
#include "GameConfig.h"
#include "ctrl/GameLogic.h"
#include "fighter/Assister.h"
#include "fighter/FighterMain.h"
#include "fighter/utils/childClips.h"
#include "fighter/utils/worldBox.h"

OwnedSprite::OwnedSprite(Clip* mainmc) : BaseGameSprite(mainmc) { mainmc->stop(); }
OwnedSprite::~OwnedSprite() = default;

void OwnedSprite::destory(bool)
{
    owner_ = nullptr;
    BaseGameSprite::destory(true);
}

FighterMain* OwnedSprite::ownerFighter() const
{
    if (!owner_) return nullptr;
    const Assister* const assister = owner_->asAssister();
    return assister ? assister->ownerFighter() : owner_->asFighter();
}

IGameSprite* OwnedSprite::getCurrentTarget() const
{
    FighterMain* const fighter = ownerFighter();
    return fighter ? fighter->getCurrentTarget() : nullptr;
}

const std::vector<IGameSprite*>& OwnedSprite::getTargets() const
{
    static const std::vector<IGameSprite*> none;
    FighterMain* const fighter = ownerFighter();
    return fighter ? fighter->getTargets() : none;
}

// ---- the timeline

void OwnedSprite::gotoAndPlay(std::string_view frame)
{
    isRenderMainAnimate_ = true;
    mc()->gotoAndStop(frame);
}

void OwnedSprite::gotoAndStop(std::string_view frame)
{
    isRenderMainAnimate_ = false;
    mc()->gotoAndStop(frame);
}

void OwnedSprite::renderAnimate()
{
    if (isDestoryed() || !isRenderMainAnimate_) return;
    BaseGameSprite::renderAnimate();
    if (asAssister()) stepChildClips(*mc());
    mc()->nextFrame();
    // Stepping the clip can end in this sprite's destruction, after which the clip must not be
    // read.
    if (isDestoryed()) return;
    const int frame = mc()->currentFrame();
    if (!hitAreaCache_.areaFrameDefined(frame)) hitAreaCache_.cacheAreaByFrame(frame, findHits());
    // In a clip of 10 frames this fires at frame 9.
    if (frame == mc()->totalFrames() - 1) ended();
}

// ---- blows

std::span<HitVO* const> OwnedSprite::getCurrentHits()
{
    // The returned span points into currentHits_, so it holds only until the next call, which also
    // overwrites currentArea in the blows it lists.
    currentHits_.clear();
    if (isDestoryed()) return {};
    for (const HitArea& hit : hitAreaCache_.getAreaByFrame(mc()->currentFrame())) {
        hit.hitVO->currentArea = worldBox(hit.area, *this);
        if (mc()->child("ground")) GameLogic::reachGround(*hit.hitVO->currentArea, this);
        currentHits_.push_back(hit.hitVO);
    }
    return currentHits_;
}

std::optional<Rect> OwnedSprite::getHitCheckRect(std::string_view name) const
{
    const auto area = getCheckHitRect(name);
    return area ? std::optional(worldBox(*area, *this)) : std::nullopt;
}

void OwnedSprite::hit(HitVO* hitvo, IGameSprite* target)
{
    FighterMain* const fighter = ownerFighter();
    if (!target || !fighter) return;
    // An attacker whose owner is an assist earns the assist's rate too. owner_ cannot be null
    // here, since ownerFighter() found a fighter through it.
    const bool ofAssister = asAssister() || owner_->asAssister();
    fighter->addQi(hitvo->power * (ofAssister ? GameConfig::QI_ADD_HIT_ASSISTER_RATE : GameConfig::QI_ADD_HIT_ATTACKER_RATE));
    GameLogic::hitTarget(hitvo, fighter, target);
}
