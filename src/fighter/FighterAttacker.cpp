/*
 * Places an attacker in the world, lets it follow a target and ties its life to its clip.
 * Construction turns the clip's place in its parent into default offsets, setOwner() then supplies
 * facing and effects, and init() needs both to compute the first position. After that render()
 * advances it each tick and corrects the followed axes. Blows are looked up in the owner's hit
 * model, so findHits() depends on the owner too.
 */
#include "fighter/FighterAttacker.h"
#include "fighter/Assister.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/AssisiterCtrler.h"
#include "fighter/script/HandleSetters.h"

namespace {
/// Where an attacker stands along one axis of a target, but no nearer to its owner and no farther than its range.
double beside(double target, const AttackerPlace& place, double owner, int direct)
{
    // Distances count forward from the owner. With owner 100, target 300, offset -50 and facing 1,
    // the distance is 150; a maximum of 120 puts it at 220. Facing -1 with owner 300 and target
    // 100 mirrors that to 180. The minimum is applied last, so it wins over the maximum.
    const double distance = (target - owner) * direct + *place.offset;
    return owner + std::max(std::min(distance, place.range.max), place.range.min) * direct;
}
}

FighterAttacker::FighterAttacker(Clip* mainmc, const AttackerParams& params)
    : OwnedSprite(mainmc), params_(params), org_{mainmc->x, mainmc->y}
{
    isApplyG = params.applyG;
    if (!params_.x.offset) params_.x.offset = org_.x + params.x.add;
    if (!params_.y.offset) params_.y.offset = org_.y + params.y.add;
    if (auto* script = mainmc->script<SetsAttackerCtrler>()) script->setAttackerCtrler(&ctrler_);
}

FighterAttacker::~FighterAttacker() { destory(); }

void FighterAttacker::destory(bool)
{
    if (!mc()) return;
    // The script holds a plain pointer to ctrler_, a member of this object, so it is taken back
    // while the clip can still be reached.
    if (auto* script = mc()->script<SetsAttackerCtrler>()) script->setAttackerCtrler(nullptr);
    onRemove = nullptr;
    OwnedSprite::destory();
}

std::vector<HitArea> FighterAttacker::findHits() const
{
    const FighterMain* const fighter = owner_ ? owner_->asFighter() : nullptr;
    const Assister* const assister = owner_ ? owner_->asAssister() : nullptr;
    if (!fighter && !assister) throw std::runtime_error("不支持的owner类型!");
    const FighterHitModel& hitModel = fighter ? *fighter->getCtrler()->hitModel : assister->getCtrler()->hitModel;
    return findHitAreas(*mc(), hitModel, &FighterHitModel::getHitVOByDisplayName);
}

void FighterAttacker::setOwner(IGameSprite* v)
{
    owner_ = v;
    setDirect(v->direct());
    if (const FighterMain* fighter = v->asFighter()) ctrler_.effect = fighter->getCtrler()->getEffectCtrl();
    else if (const Assister* assister = v->asAssister()) ctrler_.effect = &assister->getCtrler()->effect;
}

void FighterAttacker::init()
{
    if (!owner_) return;
    // The offset is mirrored by the facing: 40 beside an owner at 300 gives 340 facing right and
    // 260 facing left.
    x = owner_->x + *params_.x.offset * direct();
    y = owner_->y + org_.y;
    if (const FighterMain* fighter = owner_->asFighter()) {
        x += fighter->getMC()->x();
        y += fighter->getMC()->y();
    }
    if (!params_.x.moveToTarget && !params_.y.moveToTarget) return;
    isAttacking = true;
    const IGameSprite* const target = getCurrentTarget();
    // Without a target the place computed from the owner stands, and isAttacking stays set.
    if (!target) return;
    if (params_.x.moveToTarget) x = beside(target->x, params_.x, owner_->x, direct());
    // Vertical offsets are not mirrored, hence the fixed direction 1.
    if (params_.y.moveToTarget) y = beside(target->y, params_.y, owner_->y, 1);
}

void FighterAttacker::moveToTarget(std::optional<double> offsetX, std::optional<double> offsetY)
{
    if (!offsetX && !offsetY) return;
    const IGameSprite* const target = getCurrentTarget();
    if (!target) return;
    if (offsetX) x = target->x + *offsetX * direct();
    if (offsetY) y = target->y + *offsetY;
}

void FighterAttacker::stopFollowTarget() { params_.x.followTarget = params_.y.followTarget = false; }

void FighterAttacker::render()
{
    if (isDestoryed()) return;
    BaseGameSprite::render();
    ctrler_.render();
    // An axis that does not follow yields no value, which moveToTarget() takes as leave alone. The
    // range that limits the first placement is not applied here.
    const auto following = [](const AttackerPlace& place) { return place.followTarget ? place.offset : std::nullopt; };
    moveToTarget(following(params_.x), following(params_.y));
    updatePosition();
}

void FighterAttacker::removeSelf()
{
    // The callback may give up the last reference, so one is held until it returns.
    const Ref<FighterAttacker> kept(this);
    // A copy is called because destory() clears onRemove, which would otherwise destroy the
    // function while it runs.
    if (const auto remove = onRemove) remove(this);
}
