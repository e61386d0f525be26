/*
 * Registers the LAN lobby and the host dialog with the MovieBuilder. Small helpers first turn
 * lettering and panels into a picture and a clip under one name, and the screens then place those
 * clips by that name, so a symbol is made before it is placed. The lobby is one timeline cut into
 * sections, one for the choice of side and four for the states of a connection, each ending in a
 * stop of its own. The dialog is a still plate with two buttons, and beside it stand the separate
 * clips for a line of text and a two-state choice.
 */
#include "studio/draw/Effects.h"
#include "studio/draw/Ui.h"
#include "studio/interface/Backdrop.h"
#include "studio/interface/Movies.h"
using namespace ui;
using file::Curve;

namespace {
/// Every button shrinks about its middle when it is touched, so all of them stand round (0, 0).
void button(MovieBuilder& movie, const std::string& name, const char* chinese, const char* english, double width, double height,
    Colour colour)
{
    // The picture is stored as name.picture and wrapped in a clip under the bare name, which is
    // the one the screens place.
    const std::string picture = name + ".picture";
    movie.picture(picture, {-width / 2 - 30, -height / 2 - 8, width + 60, height + 16}, 1.5, [&](cairo_t* c) {
        // The shift to the left is half of the slant: at .3 of the height, a button 120 high leans
        // by 36 and is moved by 18, so it stays centred on 0.
        panel(c, {-width / 2 - height * .15, -height / 2, width, height}, colour, .3, 3.6);
        text(c, 0, height * .06, chinese, {.size = height * .4, .align = .5, .rim = 3, .spacing = 2});
        text(c, 0, height * .36, english, {.size = height * .25, .font = capitals, .align = .5, .rim = 2.4, .spacing = 2});
    });
    movie.clip(name).picture(picture);
}

// Two centred lines with their baselines at 0 and 20. The area is fixed at 380 by 52 and isn't
// measured from the text, so a longer caption needs a wider one.
void caption(MovieBuilder& movie, const std::string& name, const char* chinese, const char* english)
{
    const std::string picture = name + ".picture";
    movie.picture(picture, {-190, -22, 380, 52}, 1.5, [&](cairo_t* c) {
        text(c, 0, 0, chinese, {.size = 20, .align = .5, .rim = 2.6});
        text(c, 0, 20, english, {.size = 15, .font = capitals, .align = .5, .colour = gold, .rim = 2.2, .spacing = 1});
    });
    movie.clip(name).picture(picture);
}

void lobby(MovieBuilder& movie)
{
    drawBackdrop(movie, "lan_ground", hue(0x2f6a6e), hue(0x142238));
    button(movie, "lan_host", "开擂", "HOST A GAME", 290, 120, coral);
    button(movie, "lan_join", "挑战", "JOIN A GAME", 290, 120, blue);
    button(movie, "lan_back", "返回", "BACK", 150, 56, hue(0x4a3f8a));
    button(movie, "lan_start", "开战", "START", 240, 92, coral);
    caption(movie, "lan_host_label", "开一座擂台，等人来挑战", "WAIT FOR A CHALLENGER");
    caption(movie, "lan_join_label", "寻找同一网络里的擂台", "LOOK FOR A HOST NEARBY");
    caption(movie, "lan_back_label", "返回标题", "BACK TO THE TITLE");
    movie.picture("lan.title", {0, 0, 420, 80}, 1.25, [](cairo_t* c) {
        // The returned width puts the English words 18 past the end of the Chinese ones, which
        // begin at 26.
        const double width = text(c, 26, 52, "联机对战", {.size = 40, .rim = 4, .spacing = 4});
        text(c, 44 + width, 51, "LAN GAME", {.size = 27, .font = capitals, .colour = gold, .spacing = 2});
    });
    movie.picture("lan.bell", {-80, -24, 160, 158}, 1.5, [](cairo_t* c) { bell(c, 0, 0, 1.3); });
    auto& waiting = movie.clip("lan_waiting", 50);
    // The swing starts and ends at 16, so the clip can repeat without a jump in the angle.
    waiting.picture("lan.bell").at({.rotation = 16}).swing(24, {-16, 16});

    auto& screen = movie.clip("spr_lan", 71)
                       .label("conn_host", 12)
                       .label("conn_host_ready", 31)
                       .label("conn_client", 43)
                       .label("conn_client_ready", 61);
    // Each number is the last frame before the next label, or the end of the clip, so a section
    // that is started by its label can't run into its neighbour. Move a label and its stop
    // together.
    for (int last : {11, 30, 42, 60, 71}) screen.stop(last).complete(last);
    screen.clip("lan_ground");
    screen.picture("lan.title");
    // Lets a clip fade in while it moves from height `from` to y, in nine frames or by the
    // section's last frame if that comes sooner: first 1 arrives at 10, first 31 at 40.
    const auto enter = [&](const char* symbol, const char* name, int first, int last, double x, double y, double from) {
        screen.clip(symbol, name, first, last)
            .at({.x = x, .y = from, .alpha = 0})
            .key(std::min(first + 9, last), {.x = x, .y = y}, Curve::Back);
    };
    enter("lan_host", "btn1", 1, 11, 220, 250, 100);
    enter("lan_join", "btn2", 1, 11, 580, 250, 100);
    enter("lan_host_label", "label_host", 1, 11, 220, 346, 400);
    enter("lan_join_label", "label_client", 1, 11, 580, 346, 400);
    enter("lan_back_label", "label_back", 1, 11, 400, 556, 640);
    // Unlike its label, the back button gets no frame range and no entrance, as it belongs to all
    // the sections.
    screen.clip("lan_back", "btn_back").at(400, 500);

    struct State {
        const char *chinese, *english;
        int first, last;
    };
    // Only the first entry names State; that fixes the list's element type, and the others can be
    // plain braces. The frame ranges must agree with the labels and stops above.
    for (const State& state :
        {State{"等待挑战者", "WAITING FOR A CHALLENGER", 12, 30}, {"挑战者已到！", "A CHALLENGER HAS COME", 31, 42},
            {"正在寻找擂台", "LOOKING FOR A HOST", 43, 60}, {"已加入，等待开战", "JOINED, THE HOST WILL START", 61, 71}}) {
        // The first frame makes the picture's name unique, as in lan.state12 and lan.state31.
        const std::string words = "lan.state" + std::to_string(state.first);
        movie.picture(words, {-260, -40, 520, 80}, 1.5, [&](cairo_t* c) {
            text(c, 0, 0, state.chinese, {.size = 38, .align = .5, .rim = 4, .spacing = 3});
            text(c, 0, 27, state.english, {.size = 20, .font = capitals, .align = .5, .colour = gold, .rim = 3, .spacing = 2});
        });
        // The bell drops in within eight frames and the words narrow to their normal width within
        // seven, so in the last section, 61 to 71, both are at rest by 69.
        screen.clip("lan_waiting", "", state.first, state.last)
            .at({.x = 400, .y = -150})
            .key(state.first + 8, {.x = 400, .y = 130}, Curve::Back);
        screen.picture(words, state.first, state.last)
            .at({.x = 400, .y = 310, .scaleX = 1.6, .alpha = 0})
            .key(state.first + 7, {.x = 400, .y = 310}, Curve::Out);
    }
    // Placed in frames 31 to 42 alone: only a host whose challenger has come gets a start button.
    enter("lan_start", "btn", 31, 42, 400, 404, 470);
}

void hostDialog(MovieBuilder& movie)
{
    movie.picture("host.ground", {-6, -6, 752, 452}, 1, [](cairo_t* c) {
        plate(c, {{0, 0}, {740, 0}, {740, 440}, {0, 440}}, hue(0x2c2148), 4, gold);
        for (double y : {134., 234., 334.}) box(c, {40, y, 660, 1.5}, hue(0x5a4a8a));
    });
    // This reference is still used after button() has added more clips to the movie, so clip() has
    // to hand out references that outlive later additions.
    auto& dialog = movie.clip("dialog_host");
    dialog.picture("host.ground");
    button(movie, "host_ok", "开擂", "HOST", 170, 58, coral);
    button(movie, "host_back", "返回", "BACK", 170, 58, hue(0x4a3f8a));
    // The buttons stand 120 to either side of 370, the middle of the plate.
    dialog.clip("host_ok", "btn_ok").at(250, 388);
    dialog.clip("host_back", "btn_back").at(490, 388);

    auto& row = movie.clip("check_line_mc");
    row.text("txt", {.font = heading, .size = 26, .colour = paperCode});
    row.text("txt_en", {.font = capitals, .size = 17, .colour = goldCode, .spacing = 1}).at(0, 36);
    for (bool chosen : {false, true})
        movie.picture(chosen ? "check.on" : "check.off", {-4, -4, 130, 56}, 1.5, [&](cairo_t* c) {
            panel(c, {2, 2, 106, 42}, chosen ? coral : hue(0x4a3f6a), .25, 3);
        });
    movie.clip("ckmc_text")
        .text("txt",
            {.font = heading, .size = 22, .colour = paperCode, .align = file::Align::Centre, .rim = 2, .rimColour = nightCode});
    // Frame 1 is the choice not taken and frame 2 the one taken, in the order of the film below.
    // The name hides the drawing function box for the rest of this function.
    auto& box = movie.clip("ckmc", 2).stop(1).stop(2);
    box.film({"check.off", "check.on"});
    box.clip("ckmc_text", "txtmc").at(60, 9);
}
}

void drawWinUi(MovieBuilder& movie)
{
    // Neither call uses a symbol made by the other; they share only the movie and the button
    // helper.
    lobby(movie);
    hostDialog(movie);
}
