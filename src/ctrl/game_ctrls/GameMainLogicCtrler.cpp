#include "ctrl/game_ctrls/GameMainLogicCtrler.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "ctrl/GameLogic.h"
#include "data/TeamMap.h"
#include "fighter/FighterMain.h"

namespace {
constexpr double PARTING_SPEED = 5;             ///< of two bodies that overlap

/// Which part of a push the first of two takes: the lighter one more.
double shareOf(const BaseGameSprite& A, const BaseGameSprite& B) { return std::clamp(B.heavy / A.heavy * 0.5, 0.1, 0.9); }

/// The part of a push that each of two takes: a body at a wall leaves it all to the other.
struct Shares {
    Shares(const BaseGameSprite& A, const BaseGameSprite& B)
    {
        const bool wallA = A.getIsTouchSide(), wallB = B.getIsTouchSide();
        if (wallA || wallB) {
            a = wallB ? 1 : 0;
            b = wallA ? 1 : 0;
        } else {
            a = shareOf(A, B);
            b = 1 - a;
        }
    }
    double a, b;
};

/// The first of the blows that meets the body, and where.
struct Met {
    HitVO* hitvo = nullptr;
    Rect where;
};
Met firstHit(std::span<HitVO* const> hits, const std::optional<Rect>& body)
{
    if (body)
        for (HitVO* hitvo : hits) {
            if (!hitvo || !hitvo->currentArea) continue;
            const Rect where = hitvo->currentArea->intersection(*body);
            if (!where.empty()) return {hitvo, where};
        }
    return {};
}

std::optional<Rect> bodyToHit(IGameSprite* sprite)
{
    const BaseGameSprite* const base = sprite->asBase();
    return base && !base->isAllowBeHit ? std::nullopt : sprite->getBodyArea();
}

/// Stands, walks or guards.
bool isOnFoot(BaseGameSprite* sprite)
{
    const FighterMain* const fighter = sprite->asFighter();
    if (!fighter || !fighter->getMC() || fighter->isInAir) return false;
    const std::string& shown = fighter->getMC()->currentFrameName();
    return shown == "站立" || shown == "走" || shown == "防御";
}

/// Both were on foot before this frame's step, and still are.
bool haveWalked(BaseGameSprite* a, BaseGameSprite* b)
{
    return a->walksFrom && b->walksFrom && a->y == b->y && isOnFoot(a) && isOnFoot(b);
}

/// Who is pushed against a wall gives it back to the other.
void holdAtWall(BaseGameSprite* pushed, BaseGameSprite* other)
{
    const double x = pushed->x;
    GameLogic::fixGameSpritePosition(pushed);
    other->x += pushed->x - x;
}

/// Two on foot don't get past each other, however fast they meet. Who walks on pushes the other along.
void keepSides(BaseGameSprite* a, BaseGameSprite* b)
{
    for (BaseGameSprite* const walker : {a, b}) GameLogic::fixGameSpritePosition(walker);          // a step into a wall is none
    const Rect bodyA = *a->getBodyArea(), bodyB = *b->getBodyArea();
    const double fromA = *a->walksFrom, fromB = *b->walksFrom;
    const int side = fromA < fromB || (fromA == fromB && a->direct() > 0) ? -1 : 1;                // of A, seen from B
    const double overlap = side < 0 ? bodyA.right() - bodyB.x : bodyB.right() - bodyA.x;
    const double nearer = side * (fromA - fromB - a->x + b->x);
    const double push = std::min(overlap, nearer + PARTING_SPEED * GameConfig::SPEED_PLUS);
    if (push <= 0) return;
    const double share = shareOf(*a, *b);
    a->x += push * side * share;
    b->x -= push * side * (1 - share);
    holdAtWall(a, b);
    holdAtWall(b, a);
}

void moveSprite(IGameSprite* sprite)
{
    GameLogic::fixGameSpritePosition(sprite);
    if (BaseGameSprite* const base = sprite->asBase()) {
        base->walksFrom = isOnFoot(base) ? std::optional(base->x) : std::nullopt;
        const bool inAir = GameLogic::isInAir(base);
        if (inAir) base->applayG(GameConfig::G);
        base->setInAir(inAir);
    }
    sprite->render();
}

void controlFighter(IGameSprite* sprite)
{
    sprite->asFighter()->renderControl();
    GameLogic::keepAboveGround(sprite->asFighter());
}

void animateSprite(IGameSprite* sprite) { sprite->renderAnimate(); }

/// An error ends only that step of that sprite.
void tryTo(void (*step)(IGameSprite*), IGameSprite* sprite)
{
    try {
        step(sprite);
    } catch (const std::exception& error) {
        Debugger::log("GameMainLogicCtrler.renderGameSprite", error.what());
    }
}
}

void GameMainLogicCtrler::initlize(TeamMap* teamMap) { teamMap_ = teamMap; }

/// Each stage is done for all teams before the next begins: else the first team would strike a tick sooner, and the second
/// would see a tick more.
void GameMainLogicCtrler::render(bool blows)
{
    const bool isTick = std::exchange(renderAnimate_, false);
    eachSprite([](IGameSprite* sprite, size_t) {
        if (sprite->asFighter()) tryTo(moveSprite, sprite);
    });
    eachSprite([&](IGameSprite* sprite, size_t) {
        tryTo(sprite->asFighter() ? controlFighter : moveSprite, sprite);       // what he sends out moves in this frame
        if (isTick && !sprite->isDestoryed()) tryTo(animateSprite, sprite);
    });
    if (renderHit) eachPair(checkBodyHit);
    if (renderHit && isTick && blows) eachPair(checkHit);
    eachSprite([&](IGameSprite* sprite, size_t) {
        FighterMain* const fighter = sprite->asFighter();
        if (!fighter) return;
        GameLogic::showInsideMap(fighter);
        if (isTick) fighter->renderDecision();
    });
}

template <class Visit> void GameMainLogicCtrler::eachSprite(Visit visit, size_t firstTeam)
{
    const auto& teams = teamMap_->teams;
    for (size_t team = firstTeam; team < teams.size(); ++team) {
        const auto& members = teams[team]->children;
        for (size_t i = 0; i < members.size();) {               // members come and go while they are visited
            const Ref<IGameSprite> sprite = members[i];
            if (!sprite->isDestoryed()) visit(sprite, team);
            if (i < members.size() && members[i] == sprite) ++i;
        }
    }
}

void GameMainLogicCtrler::eachPair(void (*meet)(IGameSprite*, IGameSprite*))
{
    eachSprite([&](IGameSprite* A, size_t team) { eachSprite([&](IGameSprite* B, size_t) { meet(A, B); }, team + 1); });
}

void GameMainLogicCtrler::checkBodyHit(IGameSprite* A, IGameSprite* B)
{
    BaseGameSprite *const a = A->asBase(), *const b = B->asBase();
    if (!a || !b || a->isCross || b->isCross) return;
    const auto bodyA = a->getBodyArea(), bodyB = b->getBodyArea();
    if (!bodyA || !bodyB) return;
    if (haveWalked(a, b)) return keepSides(a, b);
    const Rect overlap = bodyA->intersection(*bodyB);
    if (overlap.empty()) return;

    const Shares share(*a, *b);
    const double velocityA = a->getVecX(), velocityB = b->getVecX();
    // Of A, seen from B. Of two whom a wall holds on one spot, each goes back to the side from which he has come
    const bool onOneSpot = a->x == b->x && a->getIsTouchSide();
    const int side = onOneSpot ? -a->direct() : a->x < b->x ? -1 : 1;
    const double awayA = velocityA * side, awayB = velocityB * side;
    if ((awayA > 0 && awayA > awayB) || (awayB < 0 && awayB < awayA)) return;
    if (overlap.width > 2) {
        const double push = PARTING_SPEED * GameConfig::SPEED_PLUS * side;
        a->move(push * share.a);
        b->move(-push * share.b);
    }
    // Two that touch travel together. Who rushes in ends beside the other, and doesn't drive him on from afar
    const double closing = velocityA - velocityB, most = std::max(overlap.width / GameConfig::SPEED_PLUS, GameConfig::PUSH_SPEED);
    const double together = std::clamp(closing, -most, most);
    a->move(-together * share.a);
    b->move(together * share.b);
}

void GameMainLogicCtrler::checkHit(IGameSprite* A, IGameSprite* B)
{
    const auto hitsA = A->getCurrentHits(), hitsB = B->getCurrentHits();
    if (hitsA.empty() && hitsB.empty()) return;
    const Met hitB = firstHit(hitsA, bodyToHit(B)), hitA = firstHit(hitsB, bodyToHit(A));
    const auto report = [](IGameSprite* hitter, const Met& hit, IGameSprite* target) {
        if (!hit.hitvo) return;
        const Ref<HitVO> hitvo(hit.hitvo);
        target->beHit(hitvo, hit.where);
        hitter->hit(hitvo, target);
    };
    report(A, hitB, B);
    report(B, hitA, A);
}

void GameMainLogicCtrler::setSpeedPlus(double v)
{
    GameConfig::SPEED_PLUS = v;
    for (const auto& team : teamMap_->teams)
        for (const auto& member : team->children)
            if (!member->isDestoryed()) member->setSpeedRate(v);
}
