/*
 * Draws a flat dark ellipse on the ground for the visible fighters among the sprites. draw() works
 * out place, size and strength from the height above the ground, and drawEllipse() turns them into
 * one strip of vertex pairs.
 */
#include "views/effects/GroundShadows.h"
#include "fighter/FighterMain.h"
#include "map/MapMain.h"
#include "platform/display/Clip.h"
#include "platform/figure/FigureNode.h"
#include <array>
#include <cmath>
#include <numbers>

static void drawEllipse(Canvas& canvas, const Canvas::State& state, double x, double y, double radius, double alpha)
{
    constexpr int SLICES = 12;
    constexpr double FLATNESS = 0.16;
    constexpr uint32_t COLOUR = 0x140a24;
    std::array<Canvas::Vertex, 2 * SLICES + 2> strip;
    // The pairs run from the right end to the left, upper edge first: 12 slices need 13 pairs, 26
    // vertices.
    for (int i = 0; i <= SLICES; ++i) {
        const double angle = i * std::numbers::pi / SLICES;
        const double width = std::cos(angle) * radius, height = std::sin(angle) * radius * FLATNESS;
        strip[2 * i] = {float(x + width), float(y - height), COLOUR, float(alpha)};
        strip[2 * i + 1] = {float(x + width), float(y + height), COLOUR, float(alpha)};
    }
    canvas.strip(state, strip);
}

void GroundShadows::draw(Canvas& canvas, const Canvas::State& state) const
{
    for (const Ref<IGameSprite>& sprite : sprites_) {
        const auto* fighter = dynamic_cast<const FighterMain*>(sprite.get());
        if (!fighter || !fighter->getDisplay()->visible) continue;
        const Clip& clip = *fighter->getDisplay();
        const std::optional<double> ahead = figureAhead(clip);
        if (!ahead) continue;
        const double ground = map_.groundBelow(fighter->x, fighter->y);
        // At 150 above the ground this is 1/2, which gives radius 10 and alpha .175. Someone below
        // the ground counts as standing on it.
        const double near = 1 / (1 + std::max(0.0, ground - fighter->y) / 150);
        drawEllipse(canvas, state, clip.x + clip.scaleX * *ahead, ground, 20 * near, .35 * near);
    }
}
