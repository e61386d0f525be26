#pragma once
#include "map/MapMain.h"
#include "pel/stage/Istage.h"
#include "platform/display/Shape.h"
#include "state/GameCamera.h"
#include <cstdint>
#include <memory>
#include <vector>

class GameRunFighterGroup;
class GameUI;
class IGameSprite;

/// The fight stage: map, sprites, effects and fight interface in their order, and the camera on them.
class GameState : public Istage {
public:
    GameState();

    Container* display() override { return display_; }
    Container* gameLayer() const { return gameLayer_; }         ///< what the camera moves
    void build() override;
    void destory(std::function<void()> back = {}) override;

    MapMain* getMap() const { return map_; }
    GameCamera* camera() const { return camera_.get(); }
    GameUI* gameUI() const { return gameUI_; }
    const std::vector<Ref<IGameSprite>>& getGameSprites() const { return gameSprites_; }
    void addGameSprite(IGameSprite* sp);
    void removeGameSprite(IGameSprite* sp);
    /// Where on the screen a sprite stands now.
    Point getGameSpriteGlobalPosition(const IGameSprite* sp, double offsetX = 0, double offsetY = 0) const;

    /// Throws std::runtime_error for a map on which nobody can fight.
    void initFight(GameRunFighterGroup* p1group, GameRunFighterGroup* p2group, MapMain* map);
    /// Fighters at their start points with full hit points, for the next round.
    void resetFight(GameRunFighterGroup* p1group, GameRunFighterGroup* p2group);
    void render();
    /// The camera follows whoever has outrun it. Due when all have moved.
    void keepInView();
    /// Behind all fighters, and on the ground what belongs there, however high the sprite is that has raised it. Fighters are
    /// then seen as the ground and the last blow have them. Due when all have moved.
    void placeScenery();

    /// A close-up, and back to both fighters.
    void cameraFocusOne(Node* display);
    void cameraResume();

    /// A developer's aid: fills a rectangle of the world, above everything there.
    void drawGameRect(const Rect& rect, uint32_t color = 0xff0000, double alpha = 0.5, bool clear = false);
    void clearDrawGameRect();

private:
    ~GameState() override;
    void placeLayers();
    void renderMap();
    void placeFighters(GameRunFighterGroup* p1group, GameRunFighterGroup* p2group);
    void initCamera();

    Ref<Container> display_, gameLayer_, playerLayer_;
    Ref<Shape> drawing_;
    Ref<MapMain> map_;
    std::unique_ptr<GameCamera> camera_;
    PoolVector<Node*> cameraFocus_;             ///< both fighters' clips
    Ref<GameUI> gameUI_;
    std::vector<Ref<IGameSprite>> gameSprites_;
};
