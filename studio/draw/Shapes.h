#pragma once
#include "studio/draw/Pen.h"
#include <array>
#include <map>
#include <string>
#include <vector>

class JsonFile;

/// A colour word: a colour of the look ("acc"), a fixed one ("ink", "steel") or #rrggbb, lighter or darker by a number
/// ("acc-0.5").
struct ColourWord {
    explicit ColourWord(const std::string& word);

    std::string name;                   ///< of the look; empty when `fixed` holds
    Colour fixed;
    double amount = 0;
};

/// One stroke of the pen; the meaning of the numbers depends on the kind.
struct Stroke {
    enum Kind { Shape, Flat, Line, Dot, Locks, Clip, End, Hoop, Glaze } kind;
    ColourWord colour;
    double width;
    std::vector<std::vector<double>> points;
    Shading shading;
};

/// Everything that content/figures/shapes.json holds.
struct Shapes {
    explicit Shapes(const JsonFile& file);

    struct Build {
        double size, shoulder, waist, hip, depth, arm, leg, head;
    };
    struct Eyes {
        double height, slant;
    };
    struct Hair {
        bool cap;                       ///< covers the skull
        std::vector<Outline> back, front;
        std::vector<std::array<double, 3>> puffs;       ///< x, y, radius
    };
    struct Weapon {
        double reach;
        std::optional<double> grip;
        std::string kind;
    };
    template <class T> using Named = std::map<std::string, T, std::less<>>;

    Named<Build> builds;
    Named<Outline> faces, noses;
    Named<Eyes> eyes;
    Named<Hair> hair;
    Named<Weapon> weapons;
    Named<std::vector<Stroke>> parts;   ///< "uarm.long", "weapon.sword" ...
};
