#pragma once
#include "fighter/script/FormScript.h"
#include "studio/movie/MovieBuilder.h"

/// A small fighter's movie: every sequence that the engine shows, each ended as movies do it, and then those of a test.
/// The frames of the shared part are the same in all of them.
struct Puppet : FormScript {
    enum {
        WALK_END = 5, LAND_END = 18, DASH = 19, DASH_STOP = 22, DASH_END = 24, GET_UP_END = 42, RISE_END = 46, INTRO_END = 50,
        FREE = 53
    };

    void define() override
    {
        hit({"k1", 100, 1, 5, 0, 300, 0, false});
        stats({.speed = 6, .jumpPower = 15});
    }
    void frame(int n) override
    {
        switch (n) {
        case WALK_END: mc().loop("走"); break;
        case DASH: mc().dash(); break;
        case DASH_STOP: mc().dashStop(); break;
        case LAND_END: case DASH_END: case GET_UP_END: case RISE_END: case INTRO_END: mc().idle(); break;
        case 51: case 52: mc().stop(); break;
        }
    }

    struct Part {
        const char* label;
        int frames;
    };
    /// Adds a form with its action clip; `own` sequences stand from frame FREE on.
    static ClipBuilder& buildForm(
        MovieBuilder& movie, const std::string& name, const std::string& script, const std::vector<Part>& own)
    {
        std::vector<Part> parts{{"站立", 1}, {"走", 4}, {"防御", 4}, {"防御恢复", 1}, {"起跳", 1}, {"跳", 1}, {"跳中", 1}, {"落", 1}, {"落地", 4},
            {"瞬步", 6}, {"被打", 8}, {"击飞", 1}, {"击飞_落", 3}, {"击飞_弹", 1}, {"击飞_倒", 1}, {"击飞_起", 4}, {"起身", 4}, {"开场", 4}, {"胜利", 1},
            {"失败", 1}};
        parts.insert(parts.end(), own.begin(), own.end());
        int frames = 0;
        for (const Part& part : parts) frames += part.frames;
        ClipBuilder& clip = movie.clip(name, frames + 1).script(script).area("bdmn", {-20, -60, 40, 60});
        int next = 1;
        for (const Part& part : parts) {
            clip.label(part.label, next);
            next += part.frames;
        }
        return clip;
    }
    static void buildRoot(MovieBuilder& movie, const std::string& script, const std::vector<std::string>& forms)
    {
        ClipBuilder& root = movie.clip("root", int(forms.size()) + 1).script(script).stop(1);
        for (size_t i = 0; i < forms.size(); ++i) root.clip(forms[i], "mc", int(i) + 2, int(i) + 2);
    }
};
