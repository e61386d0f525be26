/*
 * Holds the fight's display tree and the camera that moves its game layer. `initFight` stacks the
 * layers, places the fighters and then builds the camera; `resetFight` reuses all of that for
 * another round. In each frame `render` moves the camera before the map is drawn from the camera's
 * view, while `keepInView` and `placeScenery` correct the picture after the sprites have moved.
 * `cameraFocus_` links the fighters to the camera: `placeFighters` fills it, and both the close-up
 * and the return from it read it.
 */
#include "state/GameState.h"
#include "GameConfig.h"
#include "ctrl/EffectCtrl.h"
#include "ctrl/GameLogic.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "data/GameMode.h"
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterMcCtrler.h"
#include "ui/GameUI.h"
#include "views/effects/GroundShadows.h"
#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {
/// How far somebody has to move so that an edge of the view does not cut him. He stands `beyond` it, and reaches so far `in` and
/// `out` from there.
double clearOfEdge(double beyond, double in, double out)
{
    // Takes the shorter idea of two ways out, by the side he stands on: negative means inwards,
    // otherwise outwards. With `in` 18 and `out` 42, a `beyond` of -5 gives -13 and one of 10
    // gives 32; at -18 or 42 he is already clear and the result is 0.
    if (beyond <= -in || beyond >= out) return 0;
    return (beyond < 0 ? -in : out) - beyond;
}

int cameraSpeed() { return int(GameConfig::CAMERA_TWEEN_SPD / GameConfig::SPEED_PLUS_DEFAULT()); }

/// What is called "ground" or "scenery", however deep it lies, stands behind the fighters with all behind it; with "front" behind
/// its name it stands before them. "ground" shows so much lower.
void placeInDepth(const Container& shown, double height, bool behind)
{
    // Goes from the topmost child down, because `behind`, once set, must hold for whatever lies
    // below. For children "a", "ground", "b" from the bottom up, "b" gets depth 0, and "ground"
    // and "a" get -1. A nested container starts afresh with `behind` false.
    for (int i = shown.count() - 1; i >= 0; --i) {
        Node* const child = shown.at(i);
        const bool grounded = child->name.starts_with("ground");
        behind |= grounded || child->name.starts_with("scenery");
        if (grounded) child->sunk = height;
        else if (const auto* const inner = dynamic_cast<const Container*>(child)) placeInDepth(*inner, height, false);
        // `behind` counts as 0 or 1 here, so the depth is 0 or -1. A name ending in " front" wins
        // over it, even for a child that is itself called ground.
        child->depth = child->name.ends_with(" front") ? 1 : -behind;
    }
}
}

GameState::GameState()
    : display_(makeRef<Container>()), gameLayer_(makeRef<Container>()), playerLayer_(makeRef<DepthSorted>()),
      drawing_(makeRef<Shape>())
{
    display_->drivenByGame = true;
}

GameState::~GameState() = default;

void GameState::build()
{
    GameCtrl::I().initlize(this);
    EffectCtrl::I().initlize(this, playerLayer_);
    gameUI_ = makeRef<GameUI>();
}

void GameState::addGameSprite(IGameSprite* sp)
{
    // A sprite stands in the list once, so adding it again changes nothing and one removal is
    // enough.
    if (std::find(gameSprites_.begin(), gameSprites_.end(), sp) != gameSprites_.end()) return;
    gameSprites_.push_back(sp);
    playerLayer_->add(sp->getDisplay());
}

void GameState::removeGameSprite(IGameSprite* sp)
{
    // Erasing may drop the last reference, yet the sprite is still asked for its display
    // afterwards.
    const Ref<IGameSprite> kept(sp);
    if (std::erase(gameSprites_, sp) && sp->getDisplay()) playerLayer_->remove(sp->getDisplay());
}

Point GameState::getGameSpriteGlobalPosition(const IGameSprite* sp, double offsetX, double offsetY) const
{
    const Rect& screen = camera_->getScreenRect(true);
    const double zoom = camera_->getZoom(true);
    // From world to screen: with the view's left edge at 100 and a zoom of 2, a sprite at x = 150
    // appears at 100.
    return {(sp->x + offsetX - screen.x) * zoom, (sp->y + offsetY - screen.y) * zoom};
}

// ---- a fight

void GameState::initFight(GameRunFighterGroup* p1group, GameRunFighterGroup* p2group, MapMain* map)
{
    // Checked before anything is stored or added, so a map that is refused leaves this state as it
    // was.
    if (!map->mapLayer) throw std::runtime_error("map is error! :: mapLayer is null!");
    if (!map->p1pos || !map->p2pos) throw std::runtime_error("map is error! :: no start points!");
    map_ = map;
    map_->gameState = this;
    placeLayers();
    // Must come before `initCamera`, whose `cameraResume` focuses on the clips collected here.
    placeFighters(p1group, p2group);
    if (GameMode::isAcrade() && p2group->currentFighter) GameLogic::setMessionEnemyAttack(p2group->currentFighter);
    initCamera();
    gameUI_->initFight(p1group, p2group);
    display_->add(gameUI_->getUIDisplay());
}

void GameState::resetFight(GameRunFighterGroup* p1group, GameRunFighterGroup* p2group)
{
    placeFighters(p1group, p2group);
    for (GameRunFighterGroup* group : {p1group, p2group})
        if (group->currentFighter) group->currentFighter->idle();
    gameUI_->initFight(p1group, p2group);
    // The fighters may be others than in the last round, so the camera has to take up the rebuilt
    // focus list.
    cameraResume();
}

void GameState::placeLayers()
{
    // The order of adding is the order of drawing, back to front. The two background layers stay
    // outside `gameLayer_` and so are not moved by the camera itself; `renderMap` passes its
    // position on to the map.
    for (Node* layer : {map_->bgLayer.get(), static_cast<Node*>(map_->moveBgLayer), static_cast<Node*>(gameLayer_)})
        if (layer) display_->add(layer);
    for (Node* layer : {static_cast<Node*>(map_->mapLayer), static_cast<Node*>(playerLayer_),
             static_cast<Node*>(map_->frontFixLayer), static_cast<Node*>(map_->frontLayer)})
        if (layer) gameLayer_->add(layer);
    // Added after the map's own content and inside its layer, so shadows lie over the ground and
    // under `playerLayer_`.
    map_->mapLayer->add(makeRef<GroundShadows>(gameSprites_, *map_));
}

void GameState::initCamera()
{
    // One camera for each fight: `destory` has to drop it before `initFight` can run again.
    if (camera_) throw std::runtime_error("camera inited!");
    const Point size = map_->getStageSize();
    camera_ = std::make_unique<GameCamera>(gameLayer_, GameConfig::GAME_SIZE, size, true);
    camera_->setStageBounds(Rect{0, -1000, size.x, size.y});
    camera_->focusY = true;
    camera_->spare = EffectCtrl::MOST_SHAKE;
    camera_->autoZoom = true;
    camera_->autoZoomMin = 1;
    camera_->autoZoomMax = 2.5;
    camera_->tweenSpd = cameraSpeed();
    camera_->setZoom(2);
    camera_->setX(350 - size.x);
    camera_->setY(200 - map_->bottom);
    cameraResume();
}

void GameState::placeFighters(GameRunFighterGroup* p1group, GameRunFighterGroup* p2group)
{
    cameraFocus_.clear();
    const auto place = [this](FighterMain* fighter, Point start, int direct) {
        // A group without a current fighter is passed over, and the camera then follows the other
        // one alone.
        if (!fighter) return;
        GameLogic::resetFighterHP(fighter);
        fighter->x = start.x;
        fighter->y = start.y;
        fighter->setVelocity();
        fighter->setVec2();
        fighter->setDirect(direct);
        fighter->updatePosition();
        cameraFocus_.push_back(fighter->getDisplay());
    };
    place(p1group->currentFighter, *map_->p1pos, 1);
    place(p2group->currentFighter, *map_->p2pos, -1);
}

void GameState::render()
{
    // The camera goes first, since `renderMap` reads the view and zoom that it has just set.
    if (camera_) camera_->render();
    if (gameUI_) gameUI_->render();
    renderMap();
}

void GameState::keepInView()
{
    if (camera_ && camera_->keepInView()) renderMap();
}

void GameState::renderMap()
{
    if (!map_ || !camera_) return;
    const Rect& screen = camera_->getScreenRect(true);
    map_->render(-screen.x, -screen.y, camera_->getZoom(true));
}

void GameState::placeScenery()
{
    for (const Ref<IGameSprite>& sprite : gameSprites_) {
        Clip* const shown = sprite->getDisplay();
        if (!shown) continue;
        FighterMain* const fighter = sprite->asFighter();
        // For a fighter only what is named ground or scenery, and what lies below it, goes back.
        // For other sprites everything starts behind, except parts named " front".
        placeInDepth(*shown, GameLogic::heightOf(sprite), !fighter); // what they send out would hide whom it meets
        if (fighter) fighter->getCtrler()->getMcCtrl()->poseFigure();
    }
}

/// The other fighter is seen whole, or not at all. Cut above the knee he is left out: or the call K.O. would hide this one.
void GameState::cameraFocusOne(Node* display)
{
    if (!camera_) return;
    // Sets the offsets back first. The loop below adds to them, so without this a second close-up
    // would start from the shift of the one before.
    cameraResume();
    constexpr double CLOSE = 3.5;
    // Half of what the view shows at this zoom, in world units: a screen 700 wide would show 200,
    // which is 100 to either side.
    constexpr Point EDGE{GameConfig::GAME_SIZE.x / CLOSE / 2, GameConfig::GAME_SIZE.y / CLOSE / 2};
    camera_->focus({display});
    camera_->setZoom(CLOSE);
    camera_->tweenSpd = 2 * cameraSpeed();              // glides there
    constexpr double SIDE = 36, KNEE = 18, HEAD = 42;   // a body's parts from its middle, its feet and its knee
    for (const Node* other : cameraFocus_) {
        const double x = other->x - display->x, knee = other->y - KNEE - display->y + camera_->offsetY;
        // The offset shifts the picture, not the viewpoint. With the edge at 100 and the other
        // fighter at x = 90, the right edge gives -26 and the left one 0; he then appears at 64
        // and reaches just to 100.
        camera_->offsetX += clearOfEdge(x - EDGE.x, SIDE, SIDE) + clearOfEdge(x + EDGE.x, SIDE, SIDE);
        // At the lower edge the knee decides. If it is 5 inside, the picture rises by 13 and the
        // feet show; if it is 10 outside, the picture sinks by 32 and the head is gone as well.
        camera_->offsetY += clearOfEdge(knee - EDGE.y, KNEE, HEAD);
    }
}

void GameState::cameraResume()
{
    if (!camera_) return;
    camera_->focus(cameraFocus_);
    camera_->offsetX = 0;
    camera_->offsetY = map_->getMapBottomDistance();
    camera_->tweenSpd = cameraSpeed();
}

void GameState::drawGameRect(const Rect& rect, uint32_t color, double alpha, bool clear)
{
    if (clear) clearDrawGameRect();
    drawing_->rect(rect, color, alpha);
    gameLayer_->add(drawing_);
}

void GameState::clearDrawGameRect() { drawing_->clear(); }

void GameState::destory(std::function<void()>)
{
    // Emptying the lists and controllers below may release other references to this state, so it
    // holds itself until the end.
    const Ref<GameState> kept(this);
    display_->removeAll();
    while (!gameSprites_.empty()) removeGameSprite(gameSprites_.back());
    playerLayer_->removeAll();
    gameLayer_->removeAll();
    // These are plain pointers to the sprites' clips and must not be used once the sprites have
    // been released. The camera that was given them goes next.
    cameraFocus_.clear();
    camera_ = nullptr;
    if (gameUI_) gameUI_->destory();
    gameUI_ = nullptr;
    EffectCtrl::I().destory();
    GameCtrl::I().destory();
    if (map_) map_->destory();
    map_ = nullptr;
}
