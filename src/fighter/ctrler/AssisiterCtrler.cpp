/*
 * Turns the commands of an assist's movie into changes on its Assister and into events. Placement
 * and facing are reckoned from the owner's current target and stay as they are without one. fire()
 * and addAttacker() look up a child clip, pair it with its blow from hitModel, and dispatch both
 * together with the parameters.
 */
#include "fighter/ctrler/AssisiterCtrler.h"
#include "fighter/Assister.h"
#include "fighter/events/FighterEventDispatcher.h"

AssisiterCtrler::AssisiterCtrler(Assister* assister)
    : OwnedSpriteCtrler(assister), hitModel(assister), effect(assister), assister_(assister)
{
}

IGameSprite* AssisiterCtrler::getTarget() const { return assister_->getCurrentTarget(); }
IGameSprite* AssisiterCtrler::getOwner() const { return assister_->getOwner(); }
void AssisiterCtrler::setApplyG(bool v) { assister_->isApplyG = v; }
void AssisiterCtrler::finish(bool showEffect) { assister_->finish(showEffect); }

void AssisiterCtrler::moveToTarget(std::optional<double> x, std::optional<double> y, bool setDirect)
{
    const IGameSprite* const target = getTarget();
    if (!target) return;
    // The offset uses the facing held before the turn below: with the target at 300, x 50 and
    // facing -1, the assist lands at 250 and then turns to 1.
    if (x) assister_->x = target->x + *x * assister_->direct();
    if (y) assister_->y = target->y + *y;
    if (setDirect) setDirectToTarget();
}

void AssisiterCtrler::setDirectToTarget()
{
    if (const IGameSprite* target = getTarget()) assister_->setDirect(assister_->x < target->x ? 1 : -1);
}

bool AssisiterCtrler::justHit(std::string_view hitId, std::string_view playFrame, bool includeDefense)
{
    const bool hit = targetHit(hitId, includeDefense);
    if (hit && !playFrame.empty()) gotoAndPlay(playFrame);
    return hit;
}

void AssisiterCtrler::fire(BulletChild mcName, const BulletParams& params)
{
    Clip* const child = assister_->mc()->child<Clip>(mcName);
    // Calls itself again after a delay of 1 until the child exists. The name is copied into a
    // string because the view may not outlive the wait.
    if (!child) return assister_->setAnimateFrameOut([=, this, name = std::string(mcName)] { fire(name, params); }, 1);
    const FireBullet bullet{child, hitModel.getHitVO(mcName), params};
    FighterEventDispatcher::dispatchEvent(assister_, FighterEvent::FIRE_BULLET, bullet);
}

void AssisiterCtrler::addAttacker(AttackerChild mcName, const AttackerParams& params)
{
    Clip* const child = assister_->mc()->child<Clip>(mcName);
    if (!child) return assister_->setAnimateFrameOut([=, this, name = std::string(mcName)] { addAttacker(name, params); }, 1);
    const AddAttacker attacker{child, hitModel.getHitVOByDisplayName(mcName), params};
    FighterEventDispatcher::dispatchEvent(assister_, FighterEvent::ADD_ATTACKER, attacker);
}
