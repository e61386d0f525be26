#pragma once
#include "studio/Source.h"
#include "studio/fighter/Drawing.h"
#include <map>
#include <set>
#include <stdexcept>
#include <string>
#include <vector>

/// A blow that stands on a timeline: "k1", "k1@371-373", "bs=pillar", "bs@900-940=pillar:30+60".
struct Blow {
    std::string id;                     ///< empty: the drawing is only seen
    int first = 0, last = 0;            ///< 0: when the movement strikes
    Drawing drawing;                    ///< what hits instead of the figure's limb or weapon
};

/// What would fail a rehearsal, were it not meant; the line of the label says so in a word.
enum class Meant { Harmless, Unreached, Unlinked, Uneven, High, Endless };
inline constexpr std::pair<Meant, std::string_view> meantWords[]{{Meant::Harmless, "(harmless)"},
    {Meant::Unreached, "(unreached)"}, {Meant::Unlinked, "(unlinked)"}, {Meant::Uneven, "(uneven)"},
    {Meant::High, "(high)"}, {Meant::Endless, "(endless)"}};

/// What is seen on a range of frames: "砍1 367-380 jab k1@371-373". One without a label goes on with the sequence above.
struct Entry {
    Source source;
    std::string label;
    int first, last;
    std::string move;                   ///< empty: the movement above goes on
    std::vector<Blow> blows;
    std::set<Meant> meant;
};

/// A label whose frames are still to be drafted.
struct Heading {
    Source source;
    std::string label;
    int frame = 0;                      ///< of the first cues below it
};

/// The line above cues that no range covers, since nothing leads to them. It holds up to the next range.
inline const std::string neverShown = "# never shown";

/// One line of cues.
struct CueRow {
    Source source;
    std::string text;
    bool neverShown = false;
};

/// A form's action clip, or a clip that its cues send into the fight.
struct Timeline {
    Source source;
    std::string name;                   ///< of the child; "mc" for a form
    std::string script;                 ///< the class that runs its cues
    int addedAt = 0;                    ///< frame of the form that sends this one; 0: all that have no clip of their own
    int readyFrom = 0, readyTo = 0;     ///< frames of the form on which it waits for behaviour to send it; 0: only where cues do
    int frames = 0;                     ///< as far as anything is seen
    std::vector<Entry> entries;         ///< in order of frames
    std::vector<Heading> headings;
    std::map<int, std::vector<CueRow>> cues;

    /// "fensheng", "fensheng@495"
    std::string title() const { return addedAt ? name + "@" + std::to_string(addedAt) : name; }
    /// Whether a range covers that frame.
    bool shows(int frame) const;
};

/// A fighter's file, with all that it takes over from others. movies/README.md explains it to authors.
struct Storyboard {
    /// Reads movies/M009.fighter. Throws std::runtime_error with file, line and reason.
    Storyboard(const std::string& root, const std::string& fighter);
    Storyboard(const std::string& root, const std::string& fighter, const std::string& text);

    struct Face {
        std::string id, picture;
    };
    struct Shot {
        Source source;
        std::string child;
        Drawing drawing;
    };
    /// A drawing that goes with the fighter under a name, by which his behaviour shows and hides it.
    struct Child {
        std::string name;
        int first = 1, last = 0;        ///< last 0: to the end of the form
        Drawing drawing;
    };
    struct Form {
        std::string model;              ///< "M005/2" for one that takes another over
        std::vector<CueRow> hits, stats, sounds;        ///< each row as the cue that defines it
        std::vector<Face> faces;
        Timeline clip;
        std::vector<Shot> shots;        ///< bullets that don't look as usual
        std::vector<Child> children;
        std::vector<Timeline> clips;
        std::vector<std::vector<std::string>> modes;    ///< each by the labels of the commands that lead into it
        bool unreached = false;         ///< no move leads into it, and that is meant
    };
    std::string fighter;
    std::string look;                   ///< whose look he has
    std::string voice;                  ///< a set of cries for all his forms; empty: that of each one's look
    Source voiceSource;
    std::vector<Form> forms;

    /// It comes to a fighter's help for one attack: its only form is the root of its movie.
    bool isAssist() const { return forms.front().clip.script == "assist"; }

    /// The clip that a frame of a form sends off under that name: its own, or that of a form before it. Null for none.
    const Timeline* sent(size_t form, const std::string& child, int frame) const;

    /// What the clip of a timeline is called in the movie: "form1.mc", "form2.fensheng@495".
    static std::string symbolOf(size_t form, const Timeline& timeline);

    static std::string fileOf(const std::string& fighter) { return "movies/" + fighter + ".fighter"; }
    /// Its own file and those of the forms that it takes over.
    static std::vector<std::string> filesOf(const std::string& root, const std::string& fighter);
};
