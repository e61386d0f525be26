#pragma once
#include "studio/fighter/Drawing.h"
#include <optional>
#include <string>
#include <vector>

/// A blow that stands on a timeline: "k1", "k1@371-373", "bs=pillar", "bs@900-940=pillar:30+60".
struct Blow {
    std::string id;                     ///< empty: the drawing is only seen
    int first = 0, last = 0;            ///< 0: when the movement strikes
    Drawing drawing;                    ///< what hits instead of the figure's limb or weapon
};

/// One line of a timeline: "砍1 367-380 jab k1@371-373". A line without a label goes on with the sequence above.
struct Entry {
    int line;
    std::string label;
    int first, last;                    ///< the last frame is worked out when the line doesn't give it
    std::string move;                   ///< empty: the movement above goes on
    std::vector<Blow> blows;
};

/// A form's action clip, or a clip that its scripts send into the fight.
struct Timeline {
    int line = 0;
    std::string name;                   ///< of the child; "mc" for a form
    int addedAt = 0;                    ///< frame of the form that sends this one; 0: all that have no clip of their own
    int frames = 0;                     ///< 0: as many as the entries need
    std::vector<Entry> entries;
};

/// The content file of a movie, as written. movies/README.md explains it to authors.
struct Content {
    /// Throws std::runtime_error with file, line and reason.
    Content(std::string file, const std::string& text);

    struct Shot {
        int line;
        std::string child;
        Drawing drawing;
    };
    struct Form {
        Timeline clip;
        std::vector<Shot> shots;        ///< bullets that don't look as usual
        std::vector<Timeline> clips;
    };
    std::string file, look, voice;
    std::vector<Form> forms;

    [[noreturn]] void fail(int line, const std::string& reason) const;
};
