/*
 * Answers the questions of the fight world and corrects positions by the answers. It works on
 * static state: the map and camera given to `initGameLogic`, and one list of combos, all dropped
 * by `clear`. Without a map the queries give false or 0, and the corrections that need its bounds
 * leave the sprite where it is. Combos are found by attacker when a blow is counted and by target
 * when the target recovers. Score gains pass through `addScore`, which applies the input mode's
 * factor.
 */
#include "ctrl/GameLogic.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "data/MessionModel.h"
#include "data/MessionStageVO.h"
#include "events/GameEvent.h"
#include "fighter/FighterMain.h"
#include "fighter/events/FighterEventDispatcher.h"
#include "map/MapMain.h"
#include "state/GameCamera.h"

namespace {
MapMain* map = nullptr;
GameCamera* camera = nullptr;
std::vector<GameLogic::HitsObj> combos;
constexpr double LANDING = 12;                  ///< pixels above the ground from which whoever falls is put on it
constexpr double LANDING_SPEED = 10;            ///< at which who is hurt is seen to fall them, pixels per 1/30 s

bool hasMap()
{
    if (!map) Debugger::log("error:map is null!");
    return map;
}

/// How far left and right the sprite may go.
std::pair<double, double> sidesOf(IGameSprite* sp)
{
    double left = map->left + GameConfig::X_SIDE_OFFSET, right = map->right - GameConfig::X_SIDE_OFFSET;
    const FighterMain* const fighter = sp->asFighter();
    const bool moves = fighter && (fighter->getVecX() != 0 || fighter->isInAir);            // a jump is steered without speed
    // The screen limits a moving fighter only while the zoom is exactly at its minimum, when the
    // view can widen no further. The narrower of map and screen then counts on each side.
    if (moves && camera && camera->getZoom() == camera->autoZoomMin) {
        const Rect& screen = camera->getScreenRect();
        left = std::max(left, screen.x + GameCamera::MARGIN);
        right = std::min(right, screen.right() - GameCamera::MARGIN);
    }
    return {left, right};
}

// The field is passed as a member pointer, so one search serves attacker and target ids. The
// result points into `combos` and holds only until an entry is added or erased.
GameLogic::HitsObj* findCombo(int GameLogic::HitsObj::*field, int id)
{
    const auto found = std::find_if(combos.begin(), combos.end(), [=](const auto& combo) { return combo.*field == id; });
    return found == combos.end() ? nullptr : &*found;
}

void addScore(double gain)
{
    GameData& data = GameData::I();
    // Input mode 0 earns the full gain, other modes 80 percent: 500 becomes 400. The new total is
    // cut to a whole number.
    data.score = int(data.score + gain * (data.config.keyInputMode == 0 ? 1 : 0.8));
}
}

// Both pointers are borrowed, so `clear` has to run before the map or the camera goes away.
void GameLogic::initGameLogic(MapMain* newMap, GameCamera* newCamera)
{
    map = newMap;
    camera = newCamera;
}

void GameLogic::clear()
{
    map = nullptr;
    camera = nullptr;
    clearAllHits();
}

// ---- ground and bounds

bool GameLogic::isInAir(BaseGameSprite* target)
{
    if (!hasMap()) return false;
    target->isTouchBottom = false;
    // Who is rising is in the air even right above the ground; otherwise the snap below would pull
    // a jump back at its start.
    if (target->getVecY() < 0) return true;
    // With the ground at 500, a y of 489 is put on it and 488 is not yet. This comes before the
    // speed test, so the ground catches a fall of any speed.
    if (target->y > map->playerBottom - LANDING) {
        target->y = map->playerBottom;
        target->isTouchBottom = true;
        return false;
    }
    // Who falls this fast passes through platforms.
    if (target->getVecY() >= GameConfig::NO_TOUCH_BAN_ON_VECY * GameConfig::SPEED_PLUS) return true;

    // Uses the default speed rather than the current one, so a slow motion does not narrow the
    // reach of a platform.
    const double tolerance = 10 * GameConfig::SPEED_PLUS_DEFAULT();
    // A platform once found is remembered, and later calls test only that one. When the sprite has
    // left it, this call reports him in the air, and the next call may find another.
    if (!target->floor) target->floor = map->getFloorHitTest(target->x, target->y, tolerance);
    else if (!target->floor->hitTest(target->x, target->y, tolerance)) target->floor = nullptr;
    if (target->floor) target->y = target->floor->y;
    return !target->floor;
}

bool GameLogic::isTouchBottomFloor(const IGameSprite* target) { return hasMap() && target->y > map->playerBottom; }

bool GameLogic::isOutRange(const IGameSprite* target)
{
    // There is no limit upwards: a sprite may rise as high as it likes.
    return hasMap() && (target->x > map->right + 200 || target->x < map->left - 200 || target->y > map->bottom + 200);
}

void GameLogic::keepAboveGround(BaseGameSprite* target)
{
    if (map) target->y = std::min(target->y, map->playerBottom);
}

double GameLogic::heightOf(const IGameSprite* sprite) { return map ? map->groundBelow(sprite->x, sprite->y) - sprite->y : 0; }

void GameLogic::reachGround(Rect& box, const IGameSprite* sprite)
{
    // The sprite's y plus its height is the ground below it. A box at y 300 with height 50, under
    // a sprite at 350 with the ground at 500, grows to 200. A box that already reaches lower is
    // not shortened.
    box.height = std::max(box.height, sprite->y + heightOf(sprite) - box.y);
}

void GameLogic::fixGameSpritePosition(IGameSprite* sp)
{
    if (!map) return;
    if (!sp->allowCrossMapXY()) {
        const auto [left, right] = sidesOf(sp);
        // Taken before the position is corrected. Standing exactly on the limit counts as
        // touching.
        const bool touches = sp->x <= left || sp->x >= right;
        if (sp->x <= left) sp->x = left;
        else if (sp->x >= right) sp->x = right;
        sp->setIsTouchSide(touches);
    }
    if (!sp->allowCrossMapBottom()) sp->y = std::min(sp->y, map->bottom);
}

void GameLogic::showInsideMap(FighterMain* fighter)
{
    // Must come first, as the lines below correct the display it has just placed. The fighter's
    // own x and y stay as they are.
    fighter->updatePosition();
    if (!map) return;
    double& y = fighter->getDisplay()->y;
    y = std::min(fighter->y, map->playerBottom);
    // Evens out the jump that `isInAir` makes when it puts him on the ground. At a `SPEED_PLUS` of
    // 1, a display last shown at 488 with the ground at 500 goes to 498 and then to 500. A larger
    // drop than `LANDING` is shown at once.
    if (!fighter->isInAir && FighterActionState::isHurting(fighter->actionState) && y - fighter->shownY <= LANDING)
        y = std::min(y, fighter->shownY + LANDING_SPEED * GameConfig::SPEED_PLUS);
    // Stored on each call that has a map, also in the air, so the next frame compares with what
    // was really shown last.
    fighter->shownY = y;
    if (fighter->allowCrossMapXY()) return;
    const auto [left, right] = sidesOf(fighter);
    fighter->getDisplay()->x = std::min(std::max(fighter->x, left), right);
}

// ---- fighters

bool GameLogic::checkFighterDie(const FighterMain* v) { return GameMode::currentMode != GameMode::TRAINING && v->hp <= 0; }

// Reads the target's state, so it has to be called after the blow has taken effect on him. Blows
// by or on anything but a fighter are not reported.
void GameLogic::hitTarget(HitVO* hitvo, IGameSprite* attacker, IGameSprite* target)
{
    FighterMain* const hitter = attacker ? attacker->asFighter() : nullptr;
    const FighterMain* const hurt = target ? target->asFighter() : nullptr;
    if (!hitter || !hurt) return;
    if (hurt->actionState == FighterActionState::HURT_ING || hurt->actionState == FighterActionState::HURT_FLYING)
        FighterEventDispatcher::dispatchEvent(hitter, FighterEvent::HIT_TARGET, HitTarget{target, hitvo});
}

void GameLogic::resetFighterHP(FighterMain* v)
{
    const MessionStageVO* const stage = GameMode::isAcrade() ? MessionModel::I().getCurrentMessionStage() : nullptr;
    const double whole = v->customHpMax > 0 ? v->customHpMax : GameConfig::FIGHTER_HP_MAX;
    // The stage's rate counts only in arcade. A maximum of 1000 with a setting of 1 and a stage
    // rate of 1.5 gives 1500, and current and maximum points start equal, which `addScoreByKO`
    // relies on to see an unhurt winner.
    v->hp = v->hpMax = whole * GameData::I().config.fighterHP * (stage ? stage->hpRate : 1);
    v->isAlive = true;
}

void GameLogic::setMessionEnemyAttack(FighterMain* v)
{
    if (const MessionStageVO* stage = MessionModel::I().getCurrentMessionStage()) v->setAttackRate(stage->attackRate);
}

// ---- combos

int GameLogic::addHits(int id, int targetID, int uiID)
{
    HitsObj* combo = findCombo(&HitsObj::id, id);
    if (!combo) combo = &combos.emplace_back(HitsObj{id, targetID, 0, uiID});
    // The count belongs to the attacker: when he turns to another target it goes on, and only the
    // target id changes.
    combo->targetID = targetID;
    return ++combo->hits;
}

void GameLogic::clearHits(int id)
{
    if (HitsObj* combo = findCombo(&HitsObj::id, id)) *combo = {id, 0};
}

const GameLogic::HitsObj* GameLogic::getHitsObj(int id) { return findCombo(&HitsObj::id, id); }
const GameLogic::HitsObj* GameLogic::getHitsObjByTargetId(int id) { return findCombo(&HitsObj::targetID, id); }

void GameLogic::clearHitsByTargetId(int id)
{
    // Drops the counts of all attackers who were hitting this target.
    std::erase_if(combos, [id](const HitsObj& known) { return known.targetID == id; });
}

void GameLogic::clearAllHits() { combos.clear(); }

// ---- arcade score

void GameLogic::addScoreByHitTarget(const HitVO* hitvo, int hits)
{
    // The power is cut to a whole number and doubled before the bonuses, so these are not doubled.
    // A bisha of power 80.5 as third hit, with no other bonus, gives 160 + 150 = 310.
    double gain = int(hitvo->power);
    if (hitvo->isBisha()) gain *= 2;
    if (hitvo->id == "sh1" || hitvo->id == "sh2") gain += 500;
    if (hitvo->isBreakDef) gain += 200;
    if (hitvo->hurtType == 1) gain += 200;
    // The higher rate applies to the whole count: 3 hits add 150, 4 add 400.
    gain += hits * (hits < 4 ? 50 : 100);
    addScore(gain);
    GameEvent::dispatchEvent(GameEvent::SCORE_UPDATE);
}

void GameLogic::addScoreByKO()
{
    const GameRunDataVO& data = GameCtrl::I().gameRunData;
    // Takes the first group as the winner without asking, so it is to be called only when player
    // one has won. Both groups need a current fighter.
    const FighterMain *const winner = data.p1FighterGroup.currentFighter, *const loser = data.p2FighterGroup.currentFighter;
    if (loser->hurtHit && loser->hurtHit->isBisha()) addScore(2000);
    addScore(winner->hp == winner->hpMax ? 20000 : 3000);
    GameEvent::dispatchEvent(GameEvent::SCORE_UPDATE);
}

void GameLogic::addScoreByPassMission()
{
    const GameRunFighterGroup& group = GameCtrl::I().gameRunData.p1FighterGroup;
    // The larger bonus is for a team whose first fighter is still the one fighting.
    const bool firstStill = group.currentFighter && group.currentFighter == group.fighter1;
    addScore(GameMode::currentMode == GameMode::TEAM_ACRADE && firstStill ? 15000 : 5000);
}

// Goes past `addScore`, so the input mode does not soften the loss. A score of 25000 falls to
// 15000, one of 4000 to 0.
void GameLogic::loseScoreByContinue() { GameData::I().score = std::max(0, GameData::I().score - 10000); }
