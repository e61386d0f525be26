/*
 * Builds the tutorial movie: four chapters that play one after the other above a row of drawn
 * keys. The tables keys and chapters hold the content, and drawHowToPlay turns them into pictures
 * and timeline layers. Each chapter shows three poses of a fighter in turn, one line of words, and
 * a glow round the keys it names by their index. Frame 1 is a stop with nothing on it, since the
 * layers start at 2 or later. Layers added later lie over earlier ones, so the glows are added
 * before the key caps.
 */
#include "studio/draw/Figure.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Backdrop.h"
#include "studio/interface/Buttons.h"
#include "studio/interface/Movies.h"
using namespace ui;
using file::Curve;

namespace {
struct Key {
    // field names the text field on the key and also its caption picture, so it must differ from
    // key to key.
    const char *field, *letter;
    double x, y, width;
    // Left empty for a key without a caption, which drawHowToPlay then skips.
    const char *chinese = "", *english = "";
};
// The order matters, as Chapter::keys counts into this table: 0 is up, 4 is attack, 8 is the last.
// A new key belongs at the end, or the chapters' numbers must change too.
const Key keys[] = {{"txt_up", "W", 150, 460, 50}, {"txt_down", "S", 150, 520, 50, "防御", "GUARD"},
    {"txt_left", "A", 90, 520, 50}, {"txt_right", "D", 210, 520, 50},
    {"txt_attack", "J", 330, 490, 76, "攻击", attackSign.english}, {"txt_jump", "K", 425, 490, 76, "跳跃", jumpSign.english},
    {"txt_dash", "L", 520, 490, 76, "冲刺", dashSign.english}, {"txt_skill", "U", 615, 490, 76, "技能", skillSign.english},
    {"txt_bisha", "I", 710, 490, 76, "大招", superSign.english}};

struct Chapter {
    const char *chinese, *english;
    // Each serves as the name of a pose in the cast and, after "teach.", of a picture, so no pose
    // is listed twice.
    const char* poses[3];
    std::vector<int> keys; ///< that light up
};
const Chapter chapters[] = {
    {"左右移动，按住下键防御，冲刺键拉开或贴近距离", "LEFT AND RIGHT MOVE, HOLD DOWN TO GUARD, DASH IN OR OUT",
        {"walk1", "guard", "dash"}, {1, 2, 3, 6}},
    {"连按攻击打出连招，加上、下键使出打击", "TAP ATTACK TO CHAIN BLOWS, ADD UP OR DOWN TO STRIKE",
        {"jab", "kick", "upper"}, {0, 1, 4}},
    {"技能有三种：单按、加上键、加下键；靠近时加左右是摔技", "THREE SKILLS: ALONE, WITH UP, WITH DOWN. CLOSE BY, LEFT OR RIGHT THROWS",
        {"cast", "palm", "twinpalm"}, {0, 1, 2, 3, 7}},
    {"气槽每满一格可放大招，三格全满按下键加大招", "ONE FULL PART OF THE GAUGE BUYS A SUPER, ALL THREE BUY DOWN + SUPER",
        {"charge", "beam", "win"}, {1, 8}},
};
/// What stands out behind a key that is lit.
std::string lit(double width) { return "teach.lit" + std::to_string(int(width)); }

// Chapters run from 20 to 274, 275 to 529, 530 to 784 and 785 to 1039, which leaves a pause before
// skip at 1062. A chapter's 255 frames are three poses of 85 each, so the two numbers change
// together.
constexpr int frames = 1081, firstChapter = 20, chapterFrames = 255, skip = 1062;
}

void drawHowToPlay(MovieBuilder& movie, const Cast& cast)
{
    drawBackdrop(movie, "teach_ground", hue(0x3d5a78), hue(0x1a1a3c));
    movie.picture("teach.title", {0, 0, 420, 80}, 1.25, [](cairo_t* c) {
        const double width = text(c, 26, 52, "玩法说明", {.size = 40, .rim = 4, .spacing = 4});
        text(c, 44 + width, 51, "HOW TO PLAY", {.size = 27, .font = capitals, .colour = gold, .spacing = 2});
    });
    movie.picture("teach.skip", {-130, -24, 230, 34}, [](cairo_t* c) { hint(c, -124, "任意键跳过", "ANY KEY SKIPS"); });
    // These must be all the widths found in keys, because lit() forms the picture's name from the
    // width and the chapters ask for it by that name.
    for (double width : {50., 76.})
        movie.picture(lit(width), {-60, -44, 120, 96}, [&](cairo_t* c) {
            outline(c, {{-width / 2, -25}, {width / 2, -25}, {width / 2, 31}, {-width / 2, 31}});
            cairo_set_source_rgb(c, gold.red, gold.green, gold.blue);
            cairo_set_line_join(c, CAIRO_LINE_JOIN_ROUND);
            // Half of the 14 falls outside the outline, and that rim is what shows round the cap
            // lying on top.
            cairo_set_line_width(c, 14);
            cairo_stroke(c);
        });
    movie.picture("teach.table", {0, 410, 16, 200}, 1, [](cairo_t* c) {
        box(c, {0, 420, 16, 190}, night, .8);
        box(c, {0, 417, 16, 3}, gold);
    });

    auto& screen =
        movie.clip("movie_howtoplay", frames).label("destory", 1).stop(1).label("skip", skip).stop(frames).complete(frames);
    screen.clip("teach_ground", "", 2);
    screen.picture("teach.title", 2);
    screen.picture("teach.skip", 30).at(720, 44);
    // The picture is only 16 wide. Stretched 60 times from -60 it runs to 900, past both sides of
    // the screen.
    screen.picture("teach.table", 2).at({.x = -60, .scaleX = 60});
    for (size_t i = 0; i < std::size(chapters); ++i) {
        const Chapter& chapter = chapters[i];
        // For the second chapter, i is 1, so first is 20 + 255 = 275 and last is 529.
        const int first = firstChapter + int(i) * chapterFrames, last = first + chapterFrames - 1;
        const std::string words = "teach.words" + std::to_string(i);
        movie.picture(words, {-380, -30, 760, 70}, 1.25, [&](cairo_t* c) {
            text(c, 0, 0, chapter.chinese, {.size = 25, .align = .5, .rim = 3.4, .spacing = 1});
            text(
                c, 0, 25, chapter.english, {.size = 18, .font = capitals, .align = .5, .colour = gold, .rim = 2.6, .spacing = 2});
        });
        for (int step = 0; step < 3; ++step) {
            const std::string name = std::string("teach.") + chapter.poses[step];
            movie.picture(name, {-150, -300, 340, 310}, 1, [&](cairo_t* c) {
                cairo_scale(c, 1.1, 1.1);
                figure(c, cast.pose(chapter.poses[step]), cast.fighter("M001").forms[0], white, .8);
            });
            // In the second chapter the poses start at 275, 360 and 445. The last one ends at 445
            // + 84 = 529, together with the chapter.
            const int from = first + step * 85;
            // Slides in from the left, drifts 8 units while it is shown, and slides out to the
            // right. It is clear at both ends, so one pose gives way to the next without a jump.
            screen.picture(name, from, from + 84)
                .at({.x = 330, .y = 345, .alpha = 0})
                .key(from + 8, {.x = 400, .y = 345}, Curve::Out)
                .key(from + 76, {.x = 408, .y = 345})
                .key(from + 84, {.x = 470, .y = 345, .alpha = 0}, Curve::In);
        }
        screen.picture(words, first, last)
            .at({.x = 400, .y = 376, .alpha = 0})
            .key(first + 10, {.x = 400, .y = 376})
            .stay(last - 8)
            .key(last, {.x = 400, .y = 376, .alpha = 0});
        for (int key : chapter.keys)
            screen.picture(lit(keys[key].width), first, last).at(keys[key].x, keys[key].y);
    }
    for (const Key& key : keys) {
        const std::string cap = "teach.key" + std::to_string(int(key.width));
        // The drawing depends on the width alone, so keys that share a name also share the same
        // cap.
        movie.picture(cap, {-46, -34, 92, 76}, [&](cairo_t* c) { keyCap(c, key.width); });
        screen.picture(cap, 2).at(key.x, key.y);
        screen
            .text(key.field,
                {.text = key.letter, .font = capitals, .size = 24, .colour = nightCode, .align = file::Align::Centre}, 2)
            .at(key.x, key.y - 10);
        if (!*key.chinese) continue;
        const std::string words = std::string("teach.") + key.field;
        movie.picture(words, {-46, -22, 92, 30}, [&](cairo_t* c) {
            const Lettering chinese{.size = 17, .rim = 0}, english{.size = 17, .font = capitals, .colour = gold, .rim = 0};
            // Centres both words and the gap of 5 as one. With widths of 34 and 51 the total is
            // 90, so left is -45 and the English starts at -45 + 34 + 5 = -6.
            const double left = -(textWidth(key.chinese, chinese) + 5 + textWidth(key.english, english)) / 2;
            // The inner call draws the Chinese and gives back its width, which places the English
            // after it.
            text(c, left + text(c, left, 0, key.chinese, chinese) + 5, 0, key.english, english);
        });
        screen.picture(words, 2).at(key.x, key.y + 56);
    }
}
