/*
 * Builds the screen that asks whether to fight on and then shows the end of the game. drawGameOver
 * first has drawPictures register the still pictures and the three button clips, then places them
 * by name on one timeline of 238 frames. The timeline is cut into four labelled stretches, each
 * ending in a stop, so the next stretch is chosen by its label. Some layers run through both the
 * yes and the no stretch, so their keys have to serve either. Labels, stops and layer keys use the
 * same frame numbers and must be moved together.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Movies.h"
using namespace ui;
using file::Curve;

namespace {
void drawPictures(MovieBuilder& movie)
{
    movie.picture("over.ground", {0, 0, 800, 600}, .5, [](cairo_t* c) {
        fade(c, {0, 0, 800, 460}, {{hue(0x0e0a20)}, {hue(0x241a44)}});
        fade(c, {0, 460, 800, 140}, {{hue(0x3a2c5c)}, {hue(0x16102c)}});
        // Covers 458 to 461 and so hides the seam at 460 where the two fades meet.
        box(c, {0, 458, 800, 3}, hue(0x5a4a8a));
    });
    movie.picture("over.beam", {-190, 0, 380, 500}, .75, [](cairo_t* c) {
        cairo_pattern_t* cone = cairo_pattern_create_linear(0, 0, 0, 480);
        cairo_pattern_add_color_stop_rgba(cone, 0, 1, .92, .7, .5);
        cairo_pattern_add_color_stop_rgba(cone, 1, 1, .85, .6, .16);
        outline(c, {{-34, 0}, {34, 0}, {150, 480}, {-150, 480}});
        cairo_set_source(c, cone);
        cairo_fill(c);
        // cairo_set_source took its own reference to the cone, so this gives up only the one held
        // here.
        cairo_pattern_destroy(cone);
        cairo_save(c);
        cairo_translate(c, 0, 480);
        // Squashes a circle of radius 150 to 16.5 above and below y 480, a pool of light as wide
        // as the foot of the cone. It ends at 496.5, just inside the picture's 500.
        cairo_scale(c, 1, .11);
        disc(c, 0, 0, 150, hue(0xffe0a0), .5);
        cairo_restore(c);
    });
    movie.picture("over.bell", {-180, -46, 360, 360}, .75, [](cairo_t* c) { bell(c, 0, 0, 3, hue(0x6a5a9a)); });
    // Can be this small because whole() in drawGameOver stretches it over the screen.
    movie.picture("over.black", {0, 0, 8, 8}, 1, [](cairo_t* c) { box(c, {0, 0, 8, 8}, hue(0x0a0718)); });
    movie.picture("over.white", {0, 0, 8, 8}, 1, [](cairo_t* c) { box(c, {0, 0, 8, 8}, hue(0xfff4d8)); });

    const std::vector<Colour> golden{white, hue(0xffe27a), hue(0xff8f2a)}, cold{white, hue(0xb8a8e8), hue(0x6a4fa8)};
    movie.picture("continue.word", {-260, -80, 520, 150}, 1.5, [&](cairo_t* c) {
        text(c, 0, 22, "CONTINUE?",
            {.size = 108, .font = capitals, .align = .5, .gradient = golden, .rim = 8, .spacing = 4, .slant = .12});
        text(c, 0, 56, "胜负未定，再战一场？", {.size = 25, .align = .5, .rim = 3, .spacing = 3});
    });
    movie.picture("over.word", {-330, -110, 660, 200}, 1.5, [&](cairo_t* c) {
        text(c, 0, 42, "GAME OVER",
            {.size = 148, .font = capitals, .align = .5, .gradient = cold, .rim = 10, .spacing = 5, .slant = .12});
        text(c, 0, 80, "钟声暂歇，来日再战", {.size = 28, .align = .5, .rim = 3, .spacing = 4});
    });
    // buttons begin at x 0, where the arrow points, and stand round y 0
    for (auto [name, english, chinese] :
        {std::tuple{"btn_yes", "YES", "再战"}, {"btn_no", "NO", "放弃"}, {"btn_back", "BACK", "返回"}}) {
        // The suffix keeps the picture's name apart from the clip's, which is the plain name.
        const std::string picture = std::string(name) + ".picture";
        movie.picture(picture, {-10, -34, 190, 68}, 1.5, [&](cairo_t* c) {
            panel(c, {4, -24, 140, 48}, hue(0x4a3f8a), .3, 3);
            // text gives back the width it drew. At a width of 60 the English ends at 90 and the
            // Chinese starts at 98.
            const double width = text(c, 30, 13, english, {.size = 36, .font = capitals, .rim = 3, .spacing = 1});
            text(c, 38 + width, 12, chinese, {.size = 22, .colour = gold, .rim = 2.4});
        });
        movie.clip(name).picture(picture);
    }
    movie.picture("over.cost", {-130, -34, 260, 50}, [](cairo_t* c) {
        const Colour pale = hue(0xc8b8e8);
        text(c, 0, -12, "COSTS 10000 POINTS",
            {.size = 17, .font = capitals, .align = .5, .colour = pale, .rim = 2.4, .spacing = 1});
        text(c, 0, 6, "再战扣除 10000 分", {.size = 17, .align = .5, .colour = pale, .rim = 2.4});
    });
}
}

void drawGameOver(MovieBuilder& movie)
{
    drawPictures(movie);
    auto& screen = movie.clip("stg_gameover_mc", 238)
                       .stop(1)
                       .label("continue", 2)
                       .label("continue_yes", 51)
                       .label("continue_no", 86)
                       .label("gameover", 125);
    // Each stretch ends one frame before the next label: 50 before 51, 85 before 86, 124 before
    // 125.
    for (int last : {50, 85, 124, 238}) screen.stop(last).complete(last);
    // Stretches an 8 by 8 picture to 816 by 616 from -8, -8, so it overlaps the 800 by 600 screen
    // by 8 on every side.
    const auto whole = [](double alpha) { return Place{.x = -8, .y = -8, .scaleX = 102, .scaleY = 77, .alpha = alpha}; };

    screen.picture("over.ground");
    // Flickers on: dark until 10, full at 14, down to .3 at 16, full again at 18. It stays lit
    // through the yes stretch and narrows to nothing only in the no stretch.
    screen.picture("over.beam", 2, 124)
        .at({.x = 400, .alpha = 0})
        .blend("add")
        .key(10, {.x = 400, .alpha = 0})
        .key(14, {.x = 400}, Curve::Hold)
        .key(16, {.x = 400, .alpha = .3}, Curve::Hold)
        .key(18, {.x = 400})
        .stay(86)
        .key(112, {.x = 400, .scaleX = .05, .alpha = 0}, Curve::In);
    screen.container("ct_char", 2, 124).at(400, 485);

    const Place word{.x = 400, .y = 104};
    // Leaves twice, once for each answer. By 64 it is gone for yes. The no stretch starts at 86
    // with the word back in place, so it must be kept outside up to 85 and not drift back in.
    screen.picture("continue.word", 2, 124)
        .at({.x = 400, .y = -120})
        .stay(16)
        .key(26, word, Curve::Back)
        .stay(51)
        .key(64, {.x = 400, .y = -140}, Curve::In)
        .stay(85)
        .key(86, word)
        .key(100, {.x = 400, .y = -140}, Curve::In);
    // Follows the same plan as the word: in, out from 51 for yes, back in place at 86, out again
    // for no.
    const auto button = [&](const std::string& name, double x, double outside, int enters) {
        screen.clip(name, name, 2, 124)
            .at(outside, 556)
            .key(enters, {.x = outside, .y = 556})
            .key(enters + 10, {.x = x, .y = 556}, Curve::Back)
            .stay(51)
            .key(61, {.x = outside, .y = 556}, Curve::In)
            .stay(85)
            .key(86, {.x = x, .y = 556})
            .key(96, {.x = outside, .y = 556}, Curve::In);
    };
    button("btn_yes", 190, -220, 28);
    button("btn_no", 470, 860, 31);
    screen.picture("over.cost", 40, 50).at({.x = 265, .y = 518, .alpha = 0}).key(50, {.x = 265, .y = 518});

    // back into the light, or into the dark
    screen.picture("over.white", 60, 85).at(whole(0)).key(78, whole(1), Curve::In);
    // Is fully black from 120 to 124, and the layer that starts at 125 begins fully black too, so
    // the cut between the stretches can't be seen.
    screen.picture("over.black", 96, 124).at(whole(0)).key(120, whole(1));

    screen.picture("over.bell", 125).at({.x = 400, .y = -6, .rotation = 12, .alpha = .45}).swing(27, {-9, 6, -3, 0});
    screen.picture("over.black", 125, 150).at(whole(1)).key(150, whole(0));
    auto& over = screen.picture("over.word", 130);
    // Drops to 232 and bounces twice, by 18 and then by 6, before it rests there.
    over.at({.x = 400, .y = -160})
        .key(148, {.x = 400, .y = 232}, Curve::In)
        .key(154, {.x = 400, .y = 214}, Curve::Out)
        .key(160, {.x = 400, .y = 232}, Curve::In)
        .key(164, {.x = 400, .y = 226}, Curve::Out)
        .key(168, {.x = 400, .y = 232}, Curve::In);
    screen.container("ct_score", 125).at({.x = 400, .y = 370, .alpha = 0}).stay(176).key(194, {.x = 400, .y = 370});
    screen.clip("btn_back", "btn_back", 125)
        .at(330, 680)
        .key(214, {.x = 330, .y = 680})
        .key(226, {.x = 330, .y = 500}, Curve::Back);
}
