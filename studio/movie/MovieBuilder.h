#pragma once
#include "platform/core/Geometry.h"
#include "platform/figure/Pose.h"
#include "studio/movie/PagePacker.h"
#include <cairo.h>
#include <cstdint>
#include <deque>
#include <functional>
#include <map>
#include <string>
#include <vector>

/// Puts a movie file together. Everything is named; what a movie draws goes into as few pages as it fits.
///
///     MovieBuilder movie;
///     movie.picture("logo", {-50, -20, 100, 40}, [](cairo_t* c) { ... });
///     auto& title = movie.clip("stg_title", 75).label("menu", 51).stop(1).stop(75).complete(75);
///     title.picture("logo").at(400, 100).key(20, {.x = 400, .y = 160}, file::Curve::Out);
///     title.container("btnct", 51, 75);
///     movie.write("assets/ui/title.mov");
class MovieBuilder;

struct Place {
    double x = 0, y = 0, scaleX = 1, scaleY = 1, rotation = 0, alpha = 1;
};

struct TextLook {
    std::string text, font;
    double size = 20;
    unsigned colour = 0xffffff;
    file::Align align = file::Align::Left;
    double width = 0, rim = 0, spacing = 0, leading = 0;
    unsigned rimColour = 0;
};

/// A child of a clip: where it stands, and how it moves.
class ChildBuilder {
public:
    std::string name, target, blendName;
    file::Kind kind = file::Kind::Clip;
    int first = 1, last = 0;                                ///< last 0: to the end of the clip
    std::vector<std::string> film;
    TextLook text;
    struct Key {
        int frame;
        file::Curve curve;
        Place place;
    };
    std::vector<Key> keys;                                  ///< in order; the first one stands on `first`
    std::deque<ChildBuilder> children;                      ///< of a container

    ChildBuilder& called(std::string name);
    ChildBuilder& at(double x, double y);
    ChildBuilder& at(const Place& place);                   ///< from its first frame on
    /// From the key before to this one the child glides along the curve.
    ChildBuilder& key(int frame, const Place& place, file::Curve curve = file::Curve::Linear);
    /// Stays where the key before put it until this frame.
    ChildBuilder& stay(int frame) { return key(frame, keys.back().place); }
    /// Swings there: one angle every `step` frames.
    ChildBuilder& swing(int step, std::initializer_list<double> angles);
    ChildBuilder& blend(std::string name);
    ChildBuilder& picture(std::string picture);             ///< adds to a container
    ChildBuilder& clip(std::string symbol, std::string name = "");
    ChildBuilder& container(std::string name = "");
};

/// A timeline.
class ClipBuilder {
public:
    std::string name, scriptName;
    int frames;
    struct Action {
        int frame;
        bool stop = false, complete = false;
        std::string go;
    };
    struct Area {
        std::string name;
        int first, last;
        Rect rect;
    };
    struct Act {                        // what the clip's figure does
        int first, last;
        std::vector<file::Moment> track;                    ///< poses by their number, see MovieBuilder::pose
        double strikeFrom = 0, strikeTo = 0;
        std::vector<file::Joint> strikeWith;                ///< none: no streak
        bool level = false, air = false;
        unsigned colour = 0;
    };
    std::vector<std::pair<std::string, int>> labels;
    std::vector<Action> actions;
    std::vector<std::pair<int, std::string>> cues;          ///< lines for its script class, each with its frame
    std::vector<Area> areas;
    std::vector<Act> acts;                                  ///< in order of frames
    std::deque<ChildBuilder> children;                      ///< from back to front; references stay good

    ClipBuilder& label(std::string label, int frame);
    ClipBuilder& stop(int frame);
    ClipBuilder& complete(int frame);
    ClipBuilder& go(int frame, std::string label);
    ClipBuilder& script(std::string scriptClass);
    ClipBuilder& area(std::string name, const Rect& rect, int first = 1, int last = 0);

    ChildBuilder& picture(std::string picture, int first = 1, int last = 0);
    ChildBuilder& film(std::vector<std::string> pictures, int first = 1, int last = 0);
    ChildBuilder& clip(std::string symbol, std::string name = "", int first = 1, int last = 0);
    ChildBuilder& container(std::string name, int first = 1, int last = 0);
    ChildBuilder& figure(std::string figure, int first = 1, int last = 0);      ///< moves as `acts` say
    ChildBuilder& text(std::string name, TextLook look, int first = 1, int last = 0);
};

class MovieBuilder {
public:
    using Drawing = std::function<void(cairo_t*)>;

    /// Nothing is drawn and nothing sounds: made in no time, for a movie that is only played to see what happens.
    bool sketch = false;

    /// Draws now, in units round the registration point; `around` is the part that can be drawn on, and empty edges are cut off.
    /// A name that exists keeps its first picture. `scale`: pixels a unit.
    void picture(const std::string& name, const Rect& around, double scale, const Drawing& draw);
    void picture(const std::string& name, const Rect& around, const Drawing& draw) { picture(name, around, 2, draw); }
    /// The same for one that is seen for moments only. It shares a small page with those drawn next to it, which the game
    /// unpacks when it is shown.
    void fleetingPicture(const std::string& name, const Rect& around, double scale, const Drawing& draw);
    bool hasPicture(const std::string& name) const { return pictureNumber_.count(name) > 0; }
    void sound(const std::string& name, const std::string& path);
    bool hasSound(const std::string& name) const;
    /// A cut-out fighter; its parts are pictures.
    struct Part {
        file::BodyPart part;
        bool ink;
        std::string picture;
    };
    void figure(const std::string& name, const file::Body& body, std::vector<Part> parts);
    /// The number of a pose; equal ones share it.
    uint16_t pose(const Pose& pose);
    ClipBuilder& clip(const std::string& name, int frames = 1);     ///< references stay good
    bool hasClip(const std::string& name) const { return clipNumber_.count(name) > 0; }
    const std::deque<ClipBuilder>& clips() const { return clips_; }

    /// Throws std::runtime_error with a text that names what is missing: a picture, clip or label that something refers to.
    std::vector<std::byte> finish();
    void write(const std::string& path);

private:
    struct Drawn {
        std::string name;
        Pixels pixels;
        double left, top, scale;
        bool fleeting = false;
    };
    struct Writer;

    std::vector<Drawn> pictures_;
    struct Figure {
        std::string name;
        file::Body body;
        std::vector<Part> parts;
    };

    std::vector<Figure> figures_;
    std::vector<file::Pose> poses_;
    std::map<std::string, int> pictureNumber_, clipNumber_, figureNumber_;
    std::deque<ClipBuilder> clips_;
    std::vector<std::pair<std::string, std::string>> sounds_;       // name, path
};
