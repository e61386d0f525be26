/*
 * Defines a test fighter in code, together with the movie it is drawn from. The table of moves
 * drives everything: define() makes a blow of each row, movie() lays out a part of 20 frames for
 * each, and frame() works out from the frame number which row is playing. The two sides meet only
 * through labels, clip names and frame numbers, so a change to the table's order or to LENGTH
 * reaches both.
 */
#pragma once
#include "fighter/Puppet.h"
#include "fighter/models/HitType.h"
#include "platform/files/Files.h"

/// A fighter who never changes: each command strikes with another kind of blow.
struct Sparrer : Puppet {
    static constexpr int LENGTH = 20, STRIKE = 10, END = 19;        // frames of a move, and two of its moments
    static constexpr struct Move {
        const char *label, *blow;
        int hitType;
    } MOVES[]{
        {"砍1", "k1", HitType::KAN}, {"砍技1", "kj1", HitType::DA}, {"砍技2", "kj2", HitType::DA_HEAVY},
        {"招1", "zh1", HitType::MAGIC}, {"招2", "zh2", HitType::MAGIC_HEAVY}, {"招3", "zh3", HitType::KAN_HEAVY},
        {"摔1", "sh1", HitType::CATCH}, {"摔2", "sh2", HitType::STONE}, {"必杀", "bs", HitType::FIRE},
        {"上必杀", "sbs", HitType::ICE}, {"超必杀", "cbs", HitType::ELECTRIC}, {"跳砍", "tk", HitType::DA},
    };

    static constexpr const char* CRIES[]{"cry of hurt", "cry of flying", "cry of knock-out"};

    void define() override
    {
        stats({.speed = 6, .jumpPower = 15});
        for (const Move& move : MOVES)          // fire, ice and lightning knock the other down
            hit({move.blow, 200, move.hitType, 3, 0, 600, move.hitType >= HitType::FIRE && move.hitType <= HitType::ELECTRIC});
        fighter().defineBishaFace("face", "face");
        sounds({.hurt = {CRIES[0]}, .fly = {CRIES[1]}, .die = {CRIES[2]}});
    }
    void frame(int n) override
    {
        // Frames before FREE belong to the basic moves that Puppet handles.
        if (n < FREE) return Puppet::frame(n);
        // Frame FREE + 45 is row 45 / 20 = 2, the third move, at its moment 5. Twelve rows cover
        // FREE to FREE + 239.
        const std::string_view move = MOVES[(n - FREE) / LENGTH].label;
        const int at = (n - FREE) % LENGTH;
        const bool super = move.ends_with("必杀");
        if (at == 0 && super) effect().bisha(move == "超必杀", "face");
        // Ends one frame before the strike, so the blow falls after the display is over.
        if (at == STRIKE - 1 && super) effect().endBisha();
        if (at == STRIKE && move == "招1") mc().fire("zh1atm", {.x = {12}, .hits = 1});
        if (at == 0 && move == "摔1") fighter().setCross(true), mc().moveTarget({.followmc = "hand"});
        if (at == STRIKE && move == "招3") effect().slowDown(30);
        // The last frame of the move: without the way back to idle, the clip would run on into the
        // next row's part.
        if (at == END) mc().idle();
    }

    static std::vector<std::byte> movie()
    {
        MovieBuilder movie;
        // Each picture is a plain painted rectangle of the given size.
        const auto box = [&](const char* name, const Rect& place) {
            movie.picture(name, place, 1, [](cairo_t* c) { cairo_paint(c); });
        };
        box("body", {-20, -60, 40, 60});
        box("face", {0, 0, 100, 60});
        box("ball", {-5, -5, 10, 10});
        for (const char* cry : CRIES) movie.sound(cry, programFolder() / "assets/sounds/step1.wav");
        movie.clip("ball", 40).area("main", {-5, -5, 10, 10}).label("hit", 30).picture("ball");
        std::vector<Part> parts;
        for (const Move& move : MOVES) parts.push_back({move.label, LENGTH});
        ClipBuilder& form = buildForm(movie, "form", "Sparrer::Form1", parts);
        form.picture("body");
        form.area("hand", {40, -20, 0, 0});
        // The first strike is at FREE + 10 and each further one 20 frames on, the same moments
        // that frame() finds with STRIKE.
        int strike = FREE + STRIKE;
        for (const Move& move : MOVES) {
            // Compared as a string, since two char pointers would compare addresses. Each blow has
            // a hit area for its strike frame, but zh1 shows a ball clip instead, under the name
            // that frame() fires.
            if (move.blow != std::string("zh1")) form.area(std::string(move.blow) + "atm", {0, -50, 700, 40}, strike, strike + 1);
            else form.clip("ball", "zh1atm", strike, strike + 1).at(30, -40);
            strike += LENGTH;
        }
        buildRoot(movie, "Sparrer", {"form"});
        return movie.finish();
    }
};
