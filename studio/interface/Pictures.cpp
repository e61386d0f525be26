/*
 * Turns a set of cairo drawings into a list of products, each with an output path, the folders it
 * is made from and a function that saves it. Building the list draws nothing: a drawing runs only
 * when its product is called with a path. Each drawing works in its own units inside the area
 * given beside it in pictureProducts, so a shape that grows may need a larger area there too.
 */
#include "studio/interface/Pictures.h"
#include "studio/draw/Effects.h"
#include "studio/draw/SavePicture.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Buttons.h"
#include "studio/interface/MoveList.h"
using namespace ui;

namespace {
/// Little more than a rim and four signs: without free sides of the screen it lies over menus and fighters.
void drawCross(cairo_t* c)
{
    disc(c, 0, 0, 98, night, .3);
    const auto rim = [c](Colour colour, double alpha, double width) {
        cairo_arc(c, 0, 0, 95, 0, 2 * M_PI);
        cairo_set_source_rgba(c, colour.red, colour.green, colour.blue, alpha);
        cairo_set_line_width(c, width);
        cairo_stroke(c);
    };
    // The dark ring covers radii 91 to 99 and the light one 93.8 to 96.2, so the light line keeps
    // a dark edge on both sides and shows on bright ground as well as on dark.
    rim(night, .7, 8);
    rim(paper, .6, 2.4);
    for (int i = 0; i < 4; ++i) {
        cairo_save(c);
        cairo_rotate(c, i * M_PI / 2);
        plate(c, {{0, -84}, {30, -50}, {17, -34}, {-17, -34}, {-30, -50}}, paper, 4);
        polygon(c, {{0, -84}, {30, -50}, {-30, -50}}, gold, .45);
        cairo_restore(c);
    }
}

void drawPause(cairo_t* c)
{
    disc(c, 0, 0, 24, night, .8);
    disc(c, 0, 0, 21, hue(0x4a3f8a), .9);
    for (double x : {-8., 3.}) box(c, {x, -9, 5, 18}, paper);
}

/// Bells on strings, in columns so far apart that the usual screens cut none in two.
void drawSideGround(cairo_t* c)
{
    fade(c, {0, 0, 1200, 600}, {{hue(0x2c2350)}, {hue(0x15102a)}});
    stripes(c, {0, 0, 1200, 600}, white, .03);
    for (int column = 0; column < 9; ++column)
        for (int row = 0; row < 6; ++row) {
            const double x = 40 + column * 140, y = row * 118 + (column % 2 ? 14 : -52);
            box(c, {x - 1, y - 40, 2, 44}, night);
            // The bell is drawn at full strength into a group and faded once as a whole; fading
            // its parts singly would let them show through one another.
            cairo_push_group(c);
            bell(c, x, y, .5, hue(0x8a6ad0));
            cairo_pop_group_to_source(c);
            cairo_paint_with_alpha(c, .28);
        }
}

void drawSideShadow(cairo_t* c)
{
    // One strip a unit, darker to the right. The power keeps the left half faint: about .005 at x
    // = 0, .25 at x = 11 and .75 at x = 23.
    for (int x = 0; x < 24; ++x) box(c, {double(x), 0, 1, 600}, night, .75 * std::pow((x + 1) / 24., 1.6));
}

void drawContinue(cairo_t* c)
{
    panel(c, {-164, -40, 300, 80}, coral);
    text(c, 0, 2, "继续游戏", {.size = 34, .align = .5, .rim = 3});
    text(c, 0, 28, "TOUCH TO GO ON", {.size = 18, .font = capitals, .align = .5, .rim = 2});
}

// Reaches 400 units past the 800 by 600 screen on either side, so x = 400 is still the middle.
constexpr Rect wideScreen{-400, 0, 1600, 600};

/// The first thing that anybody sees: still, as the loading screen after it begins. Wider screens show more of its sides.
void drawStart(cairo_t* c)
{
    fade(c, wideScreen, {{hue(0x3d3378)}, {hue(0x1a1233)}});
    stripes(c, wideScreen, white, .055);
    light(c, 400, 190, 300, gold, .5);
    bell(c, 400, 62, 1.35);
    cairo_translate(c, 400, 292);
    gameName(c);
}

}

std::vector<Product> pictureProducts()
{
    std::vector<Product> products;
    const auto add = [&](const std::string& output, const Rect& area, double scale, std::function<void(cairo_t*)> draw) {
        // The saving function outlives this call, so it copies area, scale and draw.
        products.push_back({output, {"studio/draw", "studio/interface"},
            [=](const std::string& path) { savePicture(path, area, scale, draw); }});
    };
    const auto round = [&](const std::string& name, double radius, std::function<void(cairo_t*)> draw) {
        add("pad/" + name + ".png", {-radius, -radius, 2 * radius, 2 * radius}, 2, std::move(draw)); // two pixels a unit
    };
    // Each sign is copied into its drawing, since the list it comes from is gone after the loop.
    for (const CommandSign& sign : {attackSign, dashSign, skillSign, superSign, specialSign, transformSign, okSign, cancelSign})
        round(sign.name, 35, [=](cairo_t* c) { drawButton(c, sign, 35); });
    round("jump2", 35, [](cairo_t* c) { drawButton(c, jumpSign, 35); });
    round("jump", 38, [](cairo_t* c) { drawButton(c, jumpSign, 38); });
    round("arrow", 100, drawCross);
    round("pause", 25, drawPause);
    round("light", 22, [](cairo_t* c) {
        light(c, 0, 0, 22, gold, 1);
        disc(c, 0, 0, 6, white, .9);
    });

    add("ui/side_bg.png", {0, 0, 1200, 600}, 1, drawSideGround);
    add("ui/side_shadow.png", {0, 0, 24, 600}, 1, drawSideShadow);
    add("ui/contbtn.png", {-170, -45, 340, 90}, 2, drawContinue);
    add("ui/start.png", wideScreen, 2, drawStart);
    add("ui/movelist.png", {0, 0, 800, 600}, 2, drawMoveList);
    return products;
}
