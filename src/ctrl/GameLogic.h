#pragma once
class BaseGameSprite;
class FighterMain;
class GameCamera;
class HitVO;
class IGameSprite;
class MapMain;
struct Rect;

/// The rules of the fight world: ground, bounds, knock-out, combos, hit points and the arcade score.
class GameLogic {
public:
    static void initGameLogic(MapMain* map, GameCamera* camera);
    static void clear();

    // Ground and bounds
    /// Also puts a sprite that has reached the ground or a platform onto it.
    static bool isInAir(BaseGameSprite* target);
    static bool isTouchBottomFloor(const IGameSprite* target);
    static bool isOutRange(const IGameSprite* target);
    /// Whom his speed has carried into the ground stands on it.
    static void keepAboveGround(BaseGameSprite* target);
    /// How far the sprite is above what it would fall upon.
    static double heightOf(const IGameSprite* sprite);
    /// Lengthens the box of a blow down to the ground, where what the sprite has raised from the air is seen.
    static void reachGround(Rect& box, const IGameSprite* sprite);
    /// Keeps a sprite inside the map, and a moving fighter on the screen at the widest view.
    static void fixGameSpritePosition(IGameSprite* sp);
    /// Shows him where the frame has left him; if that is past those sides or in the ground, where the next one will put him.
    /// Who is hurt is seen to fall to the ground.
    static void showInsideMap(FighterMain* fighter);

    // Fighters
    static bool checkFighterDie(const FighterMain* v);
    /// Reports a blow that left its target hurt or flying.
    static void hitTarget(HitVO* hitvo, IGameSprite* attacker, IGameSprite* target);
    /// Full hit points for a new round.
    static void resetFighterHP(FighterMain* v);
    static void setMessionEnemyAttack(FighterMain* v);

    // Combos: one count for each attacking sprite
    struct HitsObj {
        int id;                     ///< of the attacker
        int targetID;
        int hits = 0;
        int uiID = 0;               ///< the hit counter that shows it: 1 or 2
    };
    /// One blow more; the new count.
    static int addHits(int id, int targetID, int uiID);
    /// The count starts anew, and nobody's counter shows it.
    static void clearHits(int id);
    static const HitsObj* getHitsObj(int id);
    static const HitsObj* getHitsObjByTargetId(int id);
    static void clearHitsByTargetId(int id);
    static void clearAllHits();

    // Arcade score
    static void addScoreByHitTarget(const HitVO* hitvo, int hits);
    static void addScoreByKO();
    static void addScoreByPassMission();
    static void loseScoreByContinue();
};
