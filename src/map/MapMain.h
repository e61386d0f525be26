#pragma once
#include "data/MapVO.h"
#include "map/FloorVO.h"
#include "platform/display/Clip.h"
#include <optional>
#include <vector>

class GameState;

/// The map of one fight: bounds, start points and platforms read from the map movie, and its layers.
class MapMain : public RefCounted {
public:
    /// Takes the root of a loaded map movie.
    explicit MapMain(Container* mapMc);

    Ref<MapVO> data;
    GameState* gameState = nullptr;             ///< whose sprites make the foreground see-through

    // From the back to the front; any but mapLayer may be missing
    Ref<Node> bgLayer;                          ///< fixed to the screen
    Ref<Container> moveBgLayer;                 ///< moves and grows with the camera, more slowly than the map
    Ref<Clip> mapLayer;
    Ref<Container> frontFixLayer;
    Ref<Container> frontLayer;                  ///< moves faster than the map

    std::optional<Point> p1pos, p2pos;          ///< where the fighters start
    double left = 0, right = 0, bottom = 0;
    double playerBottom = 0;                    ///< the ground

    /// Reads the movie. Once.
    void initlize();
    void destory();
    void setVisible(bool v);
    Point getStageSize() const;
    double getMapBottomDistance() const { return bottom - playerBottom; }
    /// The first platform that holds the point, or null.
    const FloorVO* getFloorHitTest(double x, double y, double speed) const;
    /// The platform or the ground on which one stands there, or would land.
    double groundBelow(double x, double y) const;
    /// Moves the layers with the camera: its left and top edge, negated, and its scale.
    void render(double gameX, double gameY, double zoom);

private:
    ~MapMain() override;
    void initFloor(double offsetY);
    struct Front {                              ///< a clip in front of the fighters
        Ref<Clip> clip;
        Rect box;
    };
    void findFronts(Container* layer, std::vector<Front>& fronts);
    void renderOptical(const Container& layer, std::vector<Front>& fronts);

    Ref<Container> mapMc_;
    Point defaultFrontPos_;
    std::vector<FloorVO> floors_;
    std::vector<Front> fronts_, fixedFronts_;
};
