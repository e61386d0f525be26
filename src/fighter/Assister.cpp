/*
 * Runs a support character through one attack: goFight starts its movie at frame 2, render drives
 * its controller, and finish takes it out and rewinds it for the next call.
 */
#include "fighter/Assister.h"
#include "ctrl/EffectCtrl.h"
#include "fighter/ctrler/AssisiterCtrler.h"
#include "fighter/script/HandleSetters.h"
#include <stdexcept>

Assister::Assister(Clip* mainmc) : OwnedSprite(mainmc), ctrler_(std::make_unique<AssisiterCtrler>(this))
{
    isAlive = false;
    auto* const script = mainmc->script<SetsAssistCtrler>();
    if (!script) throw std::runtime_error("初始化失败，SWF未定义setAssistCtrler()");
    script->setAssistCtrler(ctrler_.get());
}

// Defined here, where AssisiterCtrler is a complete type that unique_ptr can delete.
Assister::~Assister() = default;

void Assister::destory(bool dispose)
{
    if (!dispose) return;
    ctrler_ = nullptr;
    data = nullptr;
    OwnedSprite::destory();
}

std::vector<HitArea> Assister::findHits() const { return findHitAreas(*mc(), ctrler_->hitModel, &FighterHitModel::getHitVO); }

void Assister::goFight()
{
    gotoAndPlay("2");
    isAttacking = true;
}

void Assister::render()
{
    if (isDestoryed()) return;
    BaseGameSprite::render();
    ctrler_->render();
}

void Assister::finish(bool showEffect)
{
    // The removal may drop the last other reference, and the movie is still rewound afterwards.
    const Ref<Assister> kept(this);
    if (showEffect) EffectCtrl::I().assisterEffect(this);
    removeSelf();
    gotoAndStop("1");
}

void Assister::removeSelf()
{
    const Ref<Assister> kept(this);
    isAttacking = isAlive = false;
    // A copy is called, so the listener may clear or replace onRemove while it runs.
    if (const auto remove = onRemove) remove(this);
}
