#pragma once
#include "studio/fighter/Laying.h"
#include "studio/fighter/Scripts.h"
#include "studio/fighter/Shots.h"

/// What all clips of one form are made with.
struct Workshop {
    MovieBuilder& movie;
    const Moves& moves;
    const Storyboard& board;
    const size_t form;                  ///< its number, from 0
    const Fighter& fighter;
    const Look& look;
    const FormScripts& scripts;
    const std::string figure;           ///< its name in the movie
    Shots shots;
};

/// Whether he is in the air when he begins a sequence of that name.
bool startsInAir(const std::string& label);

/// Turns the lines of a timeline into the movements, hit areas and effects of one clip.
class TimelineMaker {
public:
    /// All that the lines place stands round `origin`.
    TimelineMaker(
        Workshop& workshop, const Timeline& timeline, const ClipScripts& cues, ClipBuilder& clip, const Point& origin = {});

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
    void strike(const std::string& blow, const Rect& box, int first, int last);
    Rect reaching(Rect box, int frame) const;
    double heightOn(int frame) const;
    std::vector<ClipBuilder::Area> raise(const Entry& entry, const Blow& blow, int first, int last);

    Workshop& shop_;
    const ClipScripts& cues_;
    ClipBuilder& clip_;
    const Point origin_;
    int begins_ = 0;                                    ///< frame of the last label; 0 for one that begins in the air
    std::vector<std::pair<int, Shown>> shown_;          // by first frame
    std::vector<Landed> landed_;
};
