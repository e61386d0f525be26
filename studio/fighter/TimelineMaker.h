#pragma once
#include "studio/fighter/Content.h"
#include "studio/fighter/Laying.h"
#include "studio/fighter/Scripts.h"
#include "studio/fighter/Shots.h"

/// What all clips of one form are made with.
struct Workshop {
    MovieBuilder& movie;
    const Moves& moves;
    const Content& content;
    const Fighter& fighter;
    const Look& look;
    const ClipScripts& scripts;         ///< of the form: its hit definitions
    const std::string script;           ///< the form's class, such as "M009::Form1"
    const std::string figure;           ///< its name in the movie
    Shots shots;
};

/// Turns the lines of a content file into the movements, hit areas and effects of one clip.
class TimelineMaker {
public:
    /// All that the lines place stands round `origin`.
    TimelineMaker(Workshop& workshop, ClipBuilder& clip, const Point& origin = {})
        : shop_(workshop)
        , clip_(clip)
        , origin_(origin)
    {
    }

    /// `move` stands in for one that the line leaves out; without either the movement before goes on.
    void add(const Entry& entry, const std::string& move = "");

    struct Landed {
        std::string id;
        int first, last;
        Rect box;
    };
    const std::vector<Landed>& landed() const { return landed_; }
    /// Where the hand, foot or blade is that strikes on that frame.
    Point strikingPoint(int frame) const;

private:
    struct Shown {
        const Move* move;
        Laying laying;
    };

    std::optional<Laying::Span> strikeOf(const Entry& entry) const;
    void show(const Entry& entry, const Move& move);
    void linger(const Move& loop, int frame);
    void pace(const Move& move, int frame);
    void addBlow(const Entry& entry, const Blow& blow);
    std::vector<ClipBuilder::Area> raise(const Blow& blow, int first, int last);

    Workshop& shop_;
    ClipBuilder& clip_;
    const Point origin_;
    std::vector<std::pair<int, Shown>> shown_;          // by first frame
    std::vector<Landed> landed_;
};
