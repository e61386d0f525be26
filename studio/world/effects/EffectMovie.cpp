#include "studio/world/effects/EffectMovie.h"
#include "ctrl/EffectCtrl.h"
#include "studio/draw/Paint.h"
#include "studio/draw/Ui.h"
#include "studio/movie/MovieBuilder.h"
#include "studio/sound/Sounds.h"
#include "studio/world/effects/EffectFilms.h"

namespace {
constexpr double beyond = EffectCtrl::MOST_SHAKE;           // what fills the screen reaches on, for a stage that shakes

/// A clip that the game plays: its last frame is never shown, and the one before ends it.
void addFilm(MovieBuilder& movie, const EffectFilm& effect)
{
    const auto picture = [&](int frame) { return effect.clip + "." + std::to_string(frame); };
    std::vector<std::string> film;
    for (int frame = 1; frame <= effect.frames; ++frame) {
        // A long effect fades slowly, and its large last pictures would take most of the memory: each stands for two frames
        const bool held = effect.frames > 12 && frame > std::max(effect.loop, effect.frames / 4) && frame % 2 == 0;
        if (!held)
            movie.fleetingPicture(picture(frame), {-effect.reach, -effect.reach, 2 * effect.reach, 2 * effect.reach},
                effect.scale, [&](cairo_t* c) { effect.draw(c, (frame - .5) / effect.frames); });
        film.push_back(picture(held ? frame - 1 : frame));
    }
    if (effect.loop) { // from "loop" it goes back to frame 2; the picture after "finish" is the first of the end
        film.insert(film.begin() + effect.loop, {picture(1), picture(effect.loop + 1)});
        movie.clip(effect.clip, int(film.size()) + 2)
            .label("loop", effect.loop + 1)
            .label("finish", effect.loop + 2)
            .film(film, 1, int(film.size()));
    } else {
        movie.clip(effect.clip, int(film.size()) + 2).film(film, 1, int(film.size()));
    }
}

/// What stands behind the fighters when a super move knocks out: beams that rush at the viewer.
void addKnockOut(MovieBuilder& movie)
{
    std::vector<std::string> film;
    for (int i = 0; i < 4; ++i) {
        const std::string name = "knockout." + std::to_string(i);
        const Rect ground{-beyond, -beyond, 800 + 2 * beyond, 600 + 2 * beyond};
        movie.fleetingPicture(name, ground, .5, [&](cairo_t* c) {
            fade(c, ground, {{rgb("#5a1030")}, {rgb("#b82838")}, {rgb("#e8602c")}});
            const double x = 400, y = 380;
            for (int ray = 0; ray < 46; ++ray) {
                const double angle = (ray + scatter(ray, i)) * 2 * M_PI / 46, half = .012 + .03 * scatter(ray, i + 4),
                             near = 150 + 190 * scatter(ray, i + 8);
                polygon(c, {{x + std::cos(angle) * near * 1.3, y + std::sin(angle) * near},
                            {x + std::cos(angle - half) * 900, y + std::sin(angle - half) * 900},
                            {x + std::cos(angle + half) * 900, y + std::sin(angle + half) * 900}},
                        ray % 3 ? rgb("#2c0a28") : rgb("#ffb040"), ray % 3 ? .85 : .8);
            }
            light(c, x, y, 330, rgb("#ffd080"), .85);
        });
        film.insert(film.end(), 2, name);
    }
    movie.clip("kobg_effect_mc", 10).film(film, 1, 8);
}

/// The close-up of a super move: a band shoots across the dark screen, and the fighter's face with it. They stay as long as
/// the screen is dark.
void addCloseUp(MovieBuilder& movie)
{
    using file::Curve;
    movie.picture("closeup.band", {0, -100, 80, 200}, .5, [](cairo_t* c) {
        fade(c, {0, -100, 80, 200}, {{ui::night}, {ui::violet}, {ui::violet}, {ui::night}});
        box(c, {0, -100, 80, 4}, ui::gold);
        box(c, {0, 96, 80, 4}, ui::gold);
    });
    movie.picture("closeup.streaks", {0, -92, 800, 184}, 1, [](cairo_t* c) {
        for (int i = 0; i < 34; ++i) {
            const double y = -88 + 176 * scatter(i, 1), width = 1.5 + 5 * scatter(i, 2) * scatter(i, 5),
                         length = 140 + 260 * scatter(i, 3);
            const double x = (800 - length) * scatter(i, 4);
            fill(c, lock(x + length, y, x, y, width), i % 5 ? ui::blue : ui::gold, .25 + .5 * scatter(i, 6));
        }
    });
    movie.clip("closeup.rush", 12).picture("closeup.streaks").key(12, {.x = 733});

    auto& clip = movie.clip("bisha_face_mc", 37).stop(1).stop(37);
    constexpr double wide = (800 + 2 * beyond) / 80;
    clip.picture("closeup.band")
        .at({.x = -beyond, .y = 90, .scaleX = wide, .scaleY = 0})
        .key(5, {.x = -beyond, .y = 90, .scaleX = wide, .scaleY = 1.06}, Curve::Out)
        .key(8, {.x = -beyond, .y = 90, .scaleX = wide});
    for (const double x : {-800, 0})
        clip.clip("closeup.rush", "", 4).at(x, 90);
    constexpr double bottom = 6;                            // a face of 180 then stands on the lower line
    const auto face = [&](const std::string& name, double away, double near, double drift, double side) {
        clip.container(name)
            .at({.x = away, .y = bottom, .scaleX = side})
            .key(3, {.x = away, .y = bottom, .scaleX = side})
            .key(9, {.x = near, .y = bottom, .scaleX = side}, Curve::Out)
            .key(37, {.x = near + drift, .y = bottom, .scaleX = side});
    };
    face("facemc1", -300, 46, 34, 1);
    face("facemc2", 1100, 754, -34, -1);                // looks to the left
}
}

void makeEffectMovie(const std::string& root, const std::string& path)
{
    MovieBuilder movie;
    for (const auto& films : {hitFilms(), guardFilms(), groundFilms(), powerFilms()})
        for (const EffectFilm& effect : films) addFilm(movie, effect);
    addKnockOut(movie);
    addCloseUp(movie);
    for (const char* sound : {"snd_bs", "snd_cbs", "snd_dash", "snd_dash_air", "snd_jump", "snd_luodi", "snd_hitfloor",
             "snd_hitfloor_low", "snd_hitfloor_heavy", "snd_mfdjx", "snd_fz", "snd_baoqi1", "snd_baoqi", "snd_ghost_step",
             "snd_kan1", "snd_kan2", "snd_hit2", "snd_hit_heavy", "snd_hit_fire", "snd_hit_ice", "snd_hit_dian", "snd_hit_stone",
             "snd_hit_cache", "snd_fykan", "snd_fykanx", "snd_def", "snd_defx"})
        movie.sound(sound, renderedSound(root, sound));
    movie.write(path);
}
