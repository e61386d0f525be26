/*
 * Connects the events of the fighters with the match. Bullets, attackers and assisters are set up
 * here, handed to `GameCtrl` under the sender's team, and leave through `onRemove`, which leads
 * back to `removeGameSprite`. Hits raise the attacker's combo in `GameLogic` and show it, and the
 * end of the hurt hides and clears it. A knock-out is passed on as the end of the game. Events
 * without a sender's team are ignored where a side has to be known.
 */
#include "ctrl/game_ctrls/FighterEventCtrl.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/GameLogic.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameMode.h"
#include "fighter/Assister.h"
#include "fighter/Bullet.h"
#include "fighter/FighterAttacker.h"
#include "fighter/FighterMain.h"
#include "fighter/events/FighterEventDispatcher.h"
#include "interfaces/IGameUI.h"

namespace {
void removeSprite(IGameSprite* sprite) { GameCtrl::I().removeGameSprite(sprite); }
}

FighterEventCtrl::FighterEventCtrl()
{
    // Clears the listeners of everybody, not just its own, so others may register only after this
    // object exists.
    FighterEventDispatcher::removeAllListeners();
    const auto on = [this](std::string_view type, void (FighterEventCtrl::*handler)(const FighterEvent&)) {
        FighterEventDispatcher::addEventListener(type, [this, handler](const FighterEvent& event) { (this->*handler)(event); });
    };
    on(FighterEvent::FIRE_BULLET, &FighterEventCtrl::fireBullet);
    on(FighterEvent::ADD_ATTACKER, &FighterEventCtrl::addAttacker);
    on(FighterEvent::ADD_ASSISTER, &FighterEventCtrl::addAssister);
    on(FighterEvent::HIT_TARGET, &FighterEventCtrl::onHitTarget);
    on(FighterEvent::HURT_RESUME, &FighterEventCtrl::onHurtEnd);
    on(FighterEvent::HURT_DOWN, &FighterEventCtrl::onHurtEnd);
    on(FighterEvent::DIE, &FighterEventCtrl::onDie);
}

// This too removes every listener. An older instance must therefore be gone before a new one is
// built, or it would take the new one's listeners with it; `GameCtrl::destory` releases it at the
// end of a match.
FighterEventCtrl::~FighterEventCtrl() { FighterEventDispatcher::removeAllListeners(); }

FighterAttacker* FighterEventCtrl::getAttacker(std::string_view name, int team) const
{
    for (const auto& attacker : attackers_)
        if (attacker->name() == name && attacker->team && attacker->team->id == team) return attacker;
    return nullptr;
}

// ---- what fighters send out

void FighterEventCtrl::fireBullet(const FighterEvent& event)
{
    const auto* const fire = std::get_if<FireBullet>(&event.params);
    // An event with the wrong parameters, without a clip or hit data, or from a sender without a
    // team fires nothing.
    if (!fire || !fire->mc || !fire->hitVO || !event.fighter->team) return;
    const auto bullet = makeRef<Bullet>(fire->mc, fire->params);
    bullet->onRemove = removeSprite;
    bullet->setHitVO(fire->hitVO);
    GameCtrl::I().addGameSprite(event.fighter->team->id, bullet);
}

void FighterEventCtrl::addAttacker(const FighterEvent& event)
{
    const auto* const add = std::get_if<AddAttacker>(&event.params);
    if (!add || !add->mc || !event.fighter->team) return;
    const auto attacker = makeRef<FighterAttacker>(add->mc, add->params);
    attacker->onRemove = [this](FighterAttacker* attacker) {
        // The list may hold one of the last references. This one keeps the attacker alive until
        // `removeSprite` has finished with him.
        const Ref<FighterAttacker> kept(attacker);
        std::erase(attackers_, attacker);
        removeSprite(attacker);
    };
    attacker->setOwner(event.fighter);
    attacker->init();
    attackers_.push_back(attacker);
    GameCtrl::I().addGameSprite(event.fighter->team->id, attacker);
    Clip* const shown = event.fighter->getDisplay();
    if (Container* const layer = shown ? shown->parent() : nullptr) layer->add(shown);      // what he raises doesn't hide him
}

void FighterEventCtrl::addAssister(const FighterEvent& event)
{
    BaseGameSprite* const fighter = event.fighter;
    if (!fighter->team) return;
    GameRunDataVO& data = GameCtrl::I().gameRunData;
    // The group's one assister is placed and set up again on each call; none is created. Team 1
    // uses the first group, any other team the second.
    const Ref<Assister> assister = (fighter->team->id == 1 ? data.p1FighterGroup : data.p2FighterGroup).fuzhu;
    if (!assister) return;
    assister->setOwner(fighter);
    assister->setDirect(fighter->direct());
    // He appears 30 pixels behind: at x 400 and direction 1 that is 370, at direction -1 it is
    // 430.
    assister->x = fighter->x - 30 * fighter->direct();
    assister->y = fighter->y;
    assister->onRemove = removeSprite;
    GameCtrl::I().addGameSprite(fighter->team->id, assister);
    EffectCtrl::I().assisterEffect(assister);
    assister->goFight();
}

// ---- what happens to them

void FighterEventCtrl::onHitTarget(const FighterEvent& event)
{
    const auto* const hit = std::get_if<HitTarget>(&event.params);
    const BaseGameSprite* const target = hit ? hit->target->asBase() : nullptr;
    if (!target || !event.fighter->team) return;
    const int side = event.fighter->team->id == 1 ? 1 : 2;
    // Counted before anything is shown, as both the display and the score need the new count. The
    // first blow shows no counter, and only side 1 scores, in arcade.
    const int hits = GameLogic::addHits(event.fighter->id, target->id, side);
    if (hits > 1) GameCtrl::I().ui()->showHits(hits, side);
    if (side == 1 && GameMode::isAcrade()) GameLogic::addScoreByHitTarget(hit->hitvo, hits);
}

void FighterEventCtrl::onHurtEnd(const FighterEvent& event)
{
    // The counter's number is stored in the combo, so it has to be read before the combos on this
    // target are erased.
    if (const auto* combo = GameLogic::getHitsObjByTargetId(event.fighter->id)) GameCtrl::I().ui()->hideHits(combo->uiID);
    GameLogic::clearHitsByTargetId(event.fighter->id);
}

void FighterEventCtrl::onDie(const FighterEvent& event)
{
    const TeamVO* const enemies = GameCtrl::I().getEnemyTeam(event.fighter);
    if (!enemies) return;
    // A team's children include bullets and other sprites, which are skipped. The first fighter
    // found is the winner, and the return makes sure the end is reported once.
    for (const auto& enemy : enemies->children)
        if (FighterMain* winner = enemy->asFighter()) return GameCtrl::I().gameEnd(winner, event.fighter->asFighter());
}
