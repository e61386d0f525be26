/*
 * Draws the whole move list as one still page of 800 by 600. drawMoveList paints the ground and
 * titles and passes tables of moves to drawGroup, which draws a framed box and calls drawMove for
 * each row. A row is built from both ends: names run from the left, while buttons, arrows and
 * gauge marks are set from the right edge inwards. Boxes grow with their rows but are placed by
 * fixed heights, so a new row means moving the boxes below it.
 */
#include "studio/interface/MoveList.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Buttons.h"
using namespace ui;

namespace {
constexpr Colour lilac = hue(0xb8a8e0);

enum Direction { Neutral, Up, Down, Sideways };

struct Move {
    const char *chinese, *english;
    Direction direction;
    // Empty for a move made with a direction alone, such as the guard.
    std::vector<CommandSign> signs; ///< pressed together
    int level = 0; ///< of the super gauge that it costs
};

/// A row: names at the left, what to press at the right edge.
void drawMove(cairo_t* c, const Move& move, double x, double y, double width)
{
    // From here on, right is the centre of the next sign to draw, and it moves left after each
    // one.
    constexpr double radius = 13, gap = 5;
    const double name = text(c, x, y + 6, move.chinese, {.size = 18, .rim = 0});
    text(c, x + name + 9, y + 5.5, move.english, {.size = 15, .font = capitals, .colour = lilac, .rim = 0, .spacing = .6});
    const Lettering word{.size = 16, .font = capitals, .rim = 0, .spacing = .6};
    const double column = textWidth(attackSign.english, word); // shorter words leave their buttons in line
    // Without a button, the arrow moves over to where the button would stand, in line with those
    // of other rows.
    double right = x + width - radius - (move.signs.empty() ? column + gap : 0);
    // Counts down because the last sign stands furthest right. The test comes before the decrement
    // takes effect in the body, so i reaches 0 and an empty list is skipped.
    for (size_t i = move.signs.size(); i-- > 0; right -= 2 * radius + 6) {
        const std::string label = move.signs[i].english + std::string(i + 1 < move.signs.size() ? "  +" : "");
        // With a row ending at 390 and a column of 50, right goes from 377 to 322 for the button.
        // Its label then starts at 340 and has exactly 50 units up to the edge.
        right -= std::max(column, textWidth(label, word)) + gap;
        text(c, right + radius + gap, y + 5.5, label, word);
        cairo_save(c);
        // drawButton is given no position, so the origin is moved to where the button belongs.
        cairo_translate(c, right, y);
        drawButton(c, move.signs[i], radius);
        cairo_restore(c);
    }
    if (move.direction != Neutral) {
        for (double turn : move.direction == Up ? std::vector{0.}
                : move.direction == Down        ? std::vector{180.}
                                                : std::vector{90., 270.}) {
            cairo_save(c);
            cairo_translate(c, right, y);
            drawDirection(c, turn, 10);
            cairo_restore(c);
            right -= 25;
            // Only the first arrow of a sideways move has 90, so the slash is drawn once and never
            // for up or down.
            if (turn != 90) continue;
            // Stands midway between the arrows. With the first at 300, right is now 275, the slash
            // is at 282.5 and the second arrow comes at 265.
            text(c, right + 7.5, y + 5.5, "/", {.size = 18, .font = capitals, .align = .5, .rim = 0}); // either of the two
            right -= 10;
        }
    }
    // One mark for each part of the gauge, going on leftwards from the last sign, 11 units apart.
    for (int i = 0; i < move.level; ++i) polygon(c, leaning({right - 4 - i * 11., y - 4, 8, 8}, .3), gold);
}

void drawGroup(
    cairo_t* c, const char* chinese, const char* english, const std::vector<Move>& moves, double x, double y, double width)
{
    // Each row takes 30 and the heading and margins 40, so six rows make a box 220 high.
    const double height = 40 + moves.size() * 30.;
    plate(c, {{x, y}, {x + width, y}, {x + width, y + height}, {x, y + height}}, hue(0x2c2148), 2.4, hue(0x5a4a8a));
    polygon(c, {{x, y}, {x + width * .62, y}, {x + width * .62 - 9, y + 27}, {x, y + 27}}, coral);
    const double name = text(c, x + 12, y + 20.5, chinese, {.size = 19, .rim = 0, .spacing = 1});
    text(c, x + 22 + name, y + 20, english, {.size = 16, .font = capitals, .rim = 0, .spacing = 1});
    // The first row is centred at 47, below the heading that ends at 27, and rows keep 12 units
    // from either side.
    for (size_t i = 0; i < moves.size(); ++i) drawMove(c, moves[i], x + 12, y + 47 + i * 30., width - 24);
}
}

void drawMoveList(cairo_t* c)
{
    fade(c, {0, 0, 800, 600}, {{hue(0x3d3378)}, {hue(0x1a1233)}});
    stripes(c, {0, 0, 800, 600}, white, .04);
    text(c, 592, 56, "出招表",
        {.size = 46, .align = .5, .gradient = {white, hue(0xffe27a), hue(0xff8f2a)}, .rim = 5, .spacing = 6});
    text(c, 592, 83, "MOVE LIST", {.size = 22, .font = capitals, .align = .5, .rim = 3, .spacing = 6});
    text(c, 592, 101, "少数角色缺部分招式 A FEW FIGHTERS LACK SOME", {.size = 13, .align = .5, .colour = lilac, .rim = 0});

    const CommandSign attack = attackSign, jump = jumpSign, dash = dashSign, skill = skillSign, super = superSign;
    // Has no ready sign among those above, so it is made here in the colour of transformSign.
    const CommandSign trigger{"", "扳", "RIGHT TRIGGER", transformSign.colour};
    // The columns run from 24 to 390 and from 410 to 776, which leaves 24 at both sides of the
    // page.
    constexpr double left = 24, right = 410, width = 366;
    drawGroup(c, "地面", "ON THE GROUND",
        {{"连招", "CHAIN", Neutral, {attack}}, {"打击一", "STRIKE 1", Down, {attack}},
            {"打击二", "STRIKE 2", Up, {attack}}, {"技能一", "SKILL 1", Neutral, {skill}},
            {"技能二", "SKILL 2", Down, {skill}}, {"技能三", "SKILL 3", Up, {skill}}},
        left, 130, width);
    drawGroup(c, "近身", "CLOSE BY", {{"摔技一", "THROW 1", Sideways, {attack}}, {"摔技二", "THROW 2", Sideways, {skill}}},
        left, 366, width);
    drawGroup(c, "变身", "NEW FORM, IF ANY",
        {{"键盘", "KEYBOARD", Neutral, {attack, jump}, 3}, {"手柄", "CONTROLLER", Neutral, {trigger}, 3}}, left, 482, width);
    // Comes after its box, whose plate would cover it, and ends 12 units inside the box at the
    // height of the heading.
    text(c, left + width - 12, 501, "不支持触屏 NOT BY TOUCH", {.size = 13, .align = 1, .colour = lilac, .rim = 0});
    drawGroup(c, "大招", "SUPERS",
        {{"大招", "SUPER", Neutral, {super}, 1}, {"腾空大招", "RISING SUPER", Up, {super}, 1},
            {"终极大招", "ULTIMATE", Down, {super}, 3}},
        right, 108, width);
    drawGroup(c, "空中", "IN THE AIR",
        {{"打击", "STRIKE", Neutral, {attack}}, {"技能", "SKILL", Neutral, {skill}},
            {"大招（部分角色）", "SUPER, IF ANY", Neutral, {super}, 1}},
        right, 250, width);
    // Five rows make it 190 high, so it ends at 582, level with the last box on the left.
    drawGroup(c, "身法", "MOVEMENT",
        {{"防御", "GUARD", Down, {}}, {"跳跃", "JUMP", Neutral, {jump}}, {"冲刺", "DASH", Neutral, {dash}},
            {"后撤", "BACK DASH", Down, {dash}}, {"倒地起身", "QUICK RISE", Neutral, {dash}}},
        right, 392, width);
}
