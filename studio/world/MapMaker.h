#pragma once
#include "studio/movie/MovieBuilder.h"
#include <array>
#include <functional>
#include <map>
#include <string>
#include <vector>

/// One stage of a fight: things that stand or move on its layers. Nothing is drawn until it is written.
///
/// Sky lies in screen units (800 x 600) and never moves; all others lie in those of the ground, from x 0 to `width`. Close fights
/// show only y 360 to 600 of the ground, two and a half times as large: what matters stands there, built for people 55 high.
class MapMaker {
public:
    enum Layer {
        Sky,
        Far,                ///< moves half as much as the ground, and is shown 1.2 to 1.5 times as large
        Ground,
        Near,               ///< before the fighters; what covers one of them turns half transparent
        Air,                ///< before the fighters, and never transparent: flakes, petals, sparks
        Front,              ///< as Near, but runs ahead of the ground; only at high quality
        Layers
    };
    static constexpr double floorEdge = 536, feet = 556, bottom = 600;

    explicit MapMaker(double width) : width(width) {}
    const double width;

    using Drawing = std::function<void(cairo_t*)>;
    using Film = std::function<void(cairo_t*, double phase)>;              ///< phase runs from 0 to 1 and round again

    /// Paints this part of a layer once and for all.
    void paint(Layer layer, const Rect& around, const Drawing& draw, double scale = 1.8);
    /// A thing to put somewhere, drawn round (0, 0).
    void thing(const std::string& name, const Rect& around, const Drawing& draw, double scale = 1.8);
    struct Thing {
        Rect around;
        double scale;
        Film draw;
        int pictures, hold;
        std::string script = {};                                            ///< class of a film's frame scripts
        std::vector<std::pair<std::string, int>> labels = {};               ///< of its frames
    };
    /// A thing that lives: so many pictures, each shown for some frames.
    Thing& film(const std::string& name, const Rect& around, int pictures, int hold, const Film& draw, double scale = 2);

    struct Item {
        std::string thing;
        int frames;                         ///< of its whole way
        std::vector<Place> way;             ///< evenly spread over the frames; one place: stands still
        double start = 0;                   ///< where on its way it begins, from 0 to 1
        std::string blend = {};
        Place place(double share) const;
    };
    Item& put(Layer layer, const std::string& thing, const Place& place);
    /// Goes its way again and again; `at` says where it is, from 0 to 1. `start` keeps neighbours out of step.
    Item& move(Layer layer, const std::string& thing, int frames, const std::function<Place(double)>& at, int steps = 12,
        double start = 0);
    /// Swings about its (0, 0).
    Item& sway(Layer layer, const std::string& thing, const Place& place, double degrees, int frames, double start = 0);
    /// Grows bright and dim, as added light.
    Item& glow(Layer layer, const std::string& thing, const Place& place, int frames, double start = 0);
    /// Something to stand on, from x to the right.
    void platform(double x, double y, double length) { platforms_.push_back({x, y, length, 1}); }

    void write(const std::string& path) const;
    /// The picture in the map choice.
    void writePicture(const std::string& path) const;

private:
    const Thing& found(const std::string& name) const;
    void draw(MovieBuilder& movie) const;
    std::string symbol(MovieBuilder& movie, const Item& item, int number) const;
    void checkWidth(const Item& item) const;

    std::map<std::string, Thing> things_;
    std::array<std::vector<Item>, Layers> layers_;
    std::vector<Rect> platforms_;
};
