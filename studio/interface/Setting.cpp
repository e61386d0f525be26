/*
 * Builds the movie of the settings: the main screen with the smith beside a slanted panel, the
 * page of keys, and the question for a new key. The backdrop is made once as setting_ground and
 * placed in both the screen and the page. Pictures and clips meet by name in the MovieBuilder, and
 * children added later lie above earlier ones.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Figure.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Backdrop.h"
#include "studio/interface/Movies.h"
using namespace ui;
using file::Curve;

namespace {
/// The bell smith, who makes room when the keys are set.
void smith(MovieBuilder& movie, const Cast& cast)
{
    movie.picture("smith", {-170, -480, 340, 490}, 1.5, [&](cairo_t* c) {
        // A copy, so that the smile stays with this picture.
        Pose pose = cast.pose("cross");
        pose.mood = Pose::Mood::Smile;
        cairo_scale(c, 1.8, 1.8);
        figure(c, pose, cast.fighter("M128").forms[0], white, .7);
    });
    movie.picture("smith.light", {-200, -200, 400, 400}, .25, [](cairo_t* c) { light(c, 0, 0, 200, hue(0x4ac0b8)); });
    auto& breath = movie.clip("smith_breath", 70);
    // The origin is near the feet, so stretching the height by 1.2 percent lifts the head and
    // leaves the feet standing.
    breath.picture("smith").key(35, {.scaleY = 1.012}, Curve::InOut).key(70, {}, Curve::InOut);
    // Three resting frames: 1 in place, 16 moved away, 32 in place again. He goes 330 to the left
    // after key_fadin and returns after key_fadout; stay(17) holds him outside until the way back
    // begins. On the screen he stands at x = 76, so 76 - 330 + 170 = -84 is his right edge then,
    // out of sight.
    auto& smith = movie.clip("brelvic", 32).stop(1).label("key_fadin", 2).stop(16).label("key_fadout", 17).stop(32);
    smith.clip("smith_breath").key(2, {}).key(16, {.x = -330}, Curve::In).stay(17).key(32, {}, Curve::Back);
}

struct KeyPlace {
    double x, y;
    bool wide;
    const char *english, *chinese;
};
// The position in this table is the number in the clip's name: UP becomes k0 and SPECIAL k9.
// Moving a line gives its key another name.
const KeyPlace places[] = {
    {560, 92, false, "UP", "上"},
    {560, 152, false, "DOWN", "下"},
    {500, 152, false, "LEFT", "左"},
    {620, 152, false, "RIGHT", "右"},
    {470, 296, true, "ATTACK", "攻击"},
    {565, 296, true, "JUMP", "跳跃"},
    {660, 296, true, "DASH", "冲刺"},
    {470, 418, true, "SKILL", "技能"},
    {565, 418, true, "SUPER", "大招"},
    {660, 418, true, "SPECIAL", "特殊"},
};

void keyPage(MovieBuilder& movie)
{
    movie.picture("key.narrow", {-46, -34, 92, 76}, [](cairo_t* c) { keyCap(c, 50); });
    movie.picture("key.wide", {-46, -34, 92, 76}, [](cairo_t* c) { keyCap(c, 76); });
    movie.picture("key.ground", {380, 20, 400, 520}, 1.25, [](cairo_t* c) {
        plate(c, {{410, 30}, {770, 30}, {740, 510}, {390, 510}}, hue(0x2c2148), 3.4, gold);
        for (const KeyPlace& key : places) {
            // The four narrow keys share one label, written below.
            if (!key.wide) continue;
            text(c, key.x, key.y + 50, key.english,
                {.size = 19, .font = capitals, .align = .5, .colour = gold, .rim = 0, .spacing = 1});
            text(c, key.x, key.y + 70, key.chinese, {.size = 17, .align = .5, .rim = 0});
        }
        // An align of .5 centres a text on x; 1.15 ends this one a little before 560 and -.15
        // starts the next a little after it, so the pair meets there with a gap whatever the
        // widths.
        text(c, 560, 214, "移动", {.size = 17, .align = 1.15, .rim = 0});
        text(c, 560, 214, "MOVE", {.size = 19, .font = capitals, .align = -.15, .colour = gold, .rim = 0, .spacing = 1});
    });
    auto& keys = movie.clip("keysmc");
    keys.picture("key.ground");
    for (size_t i = 0; i < std::size(places); ++i) {
        const KeyPlace& key = places[i];
        const std::string name = "k" + std::to_string(i);
        movie.clip(name)
            .picture(key.wide ? "key.wide" : "key.narrow")
            .at(0, key.wide ? -5 : 0); // where the program sets the letter
        keys.clip(name, name).at(key.x, key.y);
    }
    auto& page = movie.clip("keyset_mc");
    page.clip("setting_ground");
    page.clip("keysmc", "keysmc");

    // the question for the next key stands in front of the whole page
    movie.picture("ask.ground", {0, 0, 16, 200}, 1, [](cairo_t* c) {
        box(c, {0, 0, 16, 200}, night, .94);
        for (double y : {0., 197.}) box(c, {0, y, 16, 3}, gold);
    });
    movie.picture("ask.shade", {0, 0, 16, 16}, 1, [](cairo_t* c) { box(c, {0, 0, 16, 16}, night, .6); });
    auto& ask = movie.clip("key_set_dialog_mc");
    // 16 * 60 by 16 * 44 is 960 by 704 units, which covers the 800 by 600 screen with something to
    // spare on each side.
    ask.picture("ask.shade").at({.x = -80, .y = -40, .scaleX = 60, .scaleY = 44});
    ask.picture("ask.ground").at({.x = -80, .y = 200, .scaleX = 60});
    ask.container("ct_msg").at(400, 260);
    ask.container("ct_keyname").at(400, 312);
    ask.text("txt", {.font = running, .size = 20, .colour = goldCode, .align = file::Align::Centre, .width = 800}).at(0, 346);
    movie.picture("ask.leave", {-100, -24, 200, 34}, [](cairo_t* c) { escapeHint(c, "取消", "CANCEL"); });
    ask.picture("ask.leave").at(710, 380);
}
}

void drawSetting(MovieBuilder& movie, const Cast& cast)
{
    drawBackdrop(movie, "setting_ground", hue(0x2f4a78), hue(0x1a1a3c));
    smith(movie, cast);
    keyPage(movie);

    movie.picture("setting.panel", {120, 0, 680, 600}, .75, [](cairo_t* c) {
        // The dark panel and its gold edge, 4 units wide, share the slanted line from (196, 0) to
        // (126, 600); move both together.
        polygon(c, {{196, 0}, {800, 0}, {800, 600}, {126, 600}}, night, .55);
        polygon(c, {{192, 0}, {196, 0}, {126, 600}, {122, 600}}, gold);
    });
    auto& screen = movie.clip("stg_set_ui");
    screen.clip("setting_ground");
    screen.picture("smith.light").at({.x = 80, .y = 350, .scaleX = 1.3, .scaleY = 1.6, .alpha = .6}).blend("add");
    screen.picture("setting.panel");
    // Added after the panel, so he stands in front of it, with his feet on the lower edge of the
    // screen.
    screen.clip("brelvic", "brelvic").at(76, 600);

    movie.picture("option.arrow", {-20, -16, 24, 28}, [](cairo_t* c) { plate(c, {{-15, -2}, {-4, -11}, {-4, 7}}, gold, 2.2); });
    movie.clip("txt_arrow_mc").picture("option.arrow");
}
