/*
 * Turns a loaded map movie into fight bounds, start points, platforms and layers, then moves and
 * fades those layers with the camera. initlize has to come first: it reads the markers and shifts
 * everything by one vertical offset, so that floor queries and render share the shifted
 * coordinates. Fading also needs gameState, whose sprites are compared with the foreground clips.
 * After destory the layers are gone.
 */
#include "map/MapMain.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "GameQuailty.h"
#include "data/GameData.h"
#include "interfaces/IGameSprite.h"
#include "state/GameState.h"
#include <algorithm>

namespace {
/// Reads a marker's place and takes it out of sight.
std::optional<Point> marker(Container& map, std::string_view name)
{
    Node* const found = map.child(name);
    if (!found) return {};
    found->visible = false;
    return Point{found->x, found->y};
}

void hideLogo(Node* layer)
{
    // The background may be a plain node without children; the cast then gives null and there is
    // no logo to hide.
    const auto* const container = dynamic_cast<Container*>(layer);
    Node* const logo = container ? container->child("logoondra") : nullptr;
    if (logo && GameConfig::MAP_LOGO_STATE != 1) logo->visible = false;
}
}

MapMain::MapMain(Container* mapMc) : mapMc_(mapMc) {}
MapMain::~MapMain() = default;

void MapMain::initlize()
{
    Container& map = *mapMc_;
    // A missing line counts as 0, while a missing p1 or p2 stays empty and is left out of the
    // shift below.
    left = marker(map, "line_left").value_or(Point{}).x;
    right = marker(map, "line_right").value_or(Point{}).x;
    bottom = marker(map, "line_bottom").value_or(Point{}).y;
    playerBottom = marker(map, "line_player_bottom").value_or(Point{}).y;
    p1pos = marker(map, "p1");
    p2pos = marker(map, "p2");

    mapLayer = map.child<Clip>("map");
    moveBgLayer = map.child<Container>("map_bg");
    frontFixLayer = map.child<Container>("front_fix");
    frontLayer = map.child<Container>("front");
    const std::string& quality = GameData::I().config.quality;
    const bool smooth = quality != GameQuailty::LOW;
    if (frontLayer && (quality == GameQuailty::LOW || quality == GameQuailty::MEDIUM)) {
        // Hidden and then forgotten: with the pointer null, the shift, the search for clips and
        // render all skip this layer, and setVisible cannot bring it back.
        frontLayer->visible = false;
        frontLayer = nullptr;
    }
    bgLayer = map.child("bg");
    if (bgLayer) {                                      // fills the screen; what is larger hides the gap when the stage shakes
        const Rect bounds = bgLayer->matrix() * bgLayer->bounds();
        // Puts the left edge at 0, or centres what is wider: a picture 40 wider than the screen
        // starts at -20.
        bgLayer->x -= bounds.x + std::max(0.0, bounds.width - GameConfig::GAME_SIZE.x) / 2;
        bgLayer->y -= bounds.y + std::max(0.0, bounds.height - GameConfig::GAME_SIZE.y) / 2;
        bgLayer->smooth = smooth;
        hideLogo(bgLayer);
    }

    // The bottom line comes to the bottom of the screen
    const double down = GameConfig::GAME_SIZE.y - bottom;
    for (Container* layer : {static_cast<Container*>(mapLayer.get()), frontLayer.get(), moveBgLayer.get(), frontFixLayer.get()}) {
        if (!layer) continue;
        hideLogo(layer);
        layer->smooth = smooth;
        layer->y += down;
    }
    // Taken after the shift, because render adds the camera's part to this resting place every
    // time.
    if (frontLayer) defaultFrontPos_ = {frontLayer->x, frontLayer->y};
    playerBottom += down;
    bottom += down;
    if (p1pos) p1pos->y += down;
    if (p2pos) p2pos->y += down;
    // The floor container itself stays where it is, so the offset is added to each platform
    // instead.
    initFloor(down);
    findFronts(frontLayer, fronts_);
    findFronts(frontFixLayer, fixedFronts_);
}

void MapMain::initFloor(double offsetY)
{
    const Container* const floor = mapMc_->child<Container>("floor");
    for (int i = 0; floor && i < floor->count(); ++i) {
        const Node& child = *floor->at(i);
        const double from = floor->x + child.x;
        // A floor container at x 10 with a child at x 50, 200 wide, gives a platform from 60 to
        // 260.
        floors_.push_back({floor->y + child.y + offsetY, from, from + child.width()});
    }
}

void MapMain::destory()
{
    stopAllClips(mapMc_);
    mapMc_->removeAll();
    bgLayer = nullptr;
    moveBgLayer = frontFixLayer = frontLayer = nullptr;
    mapLayer = nullptr;
    fronts_.clear();
    fixedFronts_.clear();
    gameState = nullptr;
}

void MapMain::setVisible(bool v)
{
    for (Node* layer : {bgLayer.get(), static_cast<Node*>(moveBgLayer), static_cast<Node*>(mapLayer),
             static_cast<Node*>(frontFixLayer), static_cast<Node*>(frontLayer)})
        if (layer) layer->visible = v;
}

// Uses mapLayer without a test, so it may be called only between initlize and destory.
Point MapMain::getStageSize() const { return {mapLayer->width(), GameConfig::GAME_SIZE.y}; }

// The result points into floors_ and holds only as long as that list is unchanged.
const FloorVO* MapMain::getFloorHitTest(double x, double y, double speed) const
{
    for (const FloorVO& floor : floors_)
        if (floor.hitTest(x, y, speed)) return &floor;
    return nullptr;
}

double MapMain::groundBelow(double x, double y) const
{
    constexpr double within = 30;                       // so far some moves lower who stands on a platform
    double ground = playerBottom;
    // y grows downwards, so the smallest y is the highest platform. From y 320 a platform at 300
    // still counts (300 >= 290), one at 280 does not.
    for (const FloorVO& floor : floors_)
        if (floor.y >= y - within && floor.xFrom < x && x < floor.xTo) ground = std::min(ground, floor.y);
    return ground;
}

void MapMain::render(double gameX, double gameY, double zoom)
{
    if (frontLayer) {
        frontLayer->x = 0.1 * gameX + defaultFrontPos_.x;
        // Never rises above the resting place: with bottom 600, gameY -500 lowers the layer by 10,
        // while gameY -700 leaves it at 0.
        frontLayer->y = std::max(0.0, 0.1 * (gameY + bottom)) + defaultFrontPos_.y;
        renderOptical(*frontLayer, fronts_);
    }
    if (frontFixLayer) renderOptical(*frontFixLayer, fixedFronts_);
    if (moveBgLayer) {
        moveBgLayer->x = right / 2 + 0.5 * gameX;
        moveBgLayer->y = bottom - 0.1 * gameY;
        moveBgLayer->scaleX = moveBgLayer->scaleY = 1 + 0.2 * zoom;
    }
}

void MapMain::findFronts(Container* layer, std::vector<Front>& fronts)
{
    // Takes only clips that are direct children. Their boxes are in the layer's coordinates, so
    // renderOptical has to add the layer's current place.
    for (int i = 0; layer && i < layer->count(); ++i)
        if (const auto clip = dynamic_cast<Clip*>(layer->at(i))) fronts.push_back({clip, clip->matrix() * clip->bounds()});
}

void MapMain::renderOptical(const Container& layer, std::vector<Front>& fronts)
{
    if (!gameState || gameState->getGameSprites().empty()) return;
    for (Front& front : fronts) {
        // A clip with several frames can change its size and is measured anew; the others keep the
        // box from findFronts.
        if (front.clip->totalFrames() > 1) front.box = front.clip->matrix() * front.clip->bounds();
        const Rect box{front.box.x + layer.x, front.box.y + layer.y, front.box.width, front.box.height};
        const auto& sprites = gameState->getGameSprites();
        const bool covers = std::any_of(sprites.begin(), sprites.end(), [&](const Ref<IGameSprite>& sprite) {
            const auto area = sprite->getArea();
            // A sprite without an area covers nothing.
            return area && area->intersects(box);
        });
        front.clip->alpha = covers ? 0.5 : 1;
    }
}
