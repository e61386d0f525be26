#pragma once
#include "harness/Fight.h"
#include "harness/Pad.h"
#include <set>

/// A fighter of the real game does whatever a player can command, from many places, with all that can follow it there.
/// Each box that shows on the way has to hit from somewhere.
class Rehearsal {
public:
    struct Stand {
        double gap;                                 ///< between the two bodies
        double height = 0, targetHeight = 0;        ///< above the ground
    };
    /// What one of his clips, the action clip or an attacker's, met on one frame of the game.
    struct Moment {
        std::string_view clip;                      ///< the name of its symbol
        int frame;
        size_t commands;                            ///< how many had been given
        Rect target;                                ///< the opponent's body, as the clip sees it
        bool open, reeling;                         ///< he could be hit; he was still hurt by a blow before
        std::string landed;                         ///< the blow that hit him now
    };
    /// Some commands in a row, from one place.
    struct Take {
        size_t form;                                ///< from 0
        Stand stand;
        std::vector<std::string> commands;          ///< the labels that they start
        std::vector<Moment> moments;
    };

    /// Plays `fight.fighter` through all his forms.
    explicit Rehearsal(Fight& fight);

    std::set<std::string> faults;                   ///< moves that don't end, or stop the match
    std::set<std::string> misses;                   ///< boxes that never hit
    std::vector<Take> takes;

private:
    struct Order;
    struct Fault;

    void begin();
    void rehearse(const Stand& stand);
    void play(const Stand& stand, const std::vector<Order>& orders, std::vector<Order>& next);
    void provoke();
    void take(const Stand& stand);
    void transform();
    void frame();
    void watchBlows(bool reeling);
    void expect(const std::function<bool()>& condition, double seconds, const std::string& fault);
    bool free(const FighterMain* fighter) const;
    bool matchGoesOn();

    Fight& fight_;
    FighterMain *a_, *b_;
    Ref<const Movie> movie_;                        ///< holds the names of the moments
    size_t form_ = 0, given_ = 0;
    Take* take_ = nullptr;                          ///< under way
    const Ref<Pad> pad_ = makeRef<Pad>();
    std::set<std::string> shown_, landed_;          ///< boxes
    Rect body_;                                     ///< the opponent's
    int combo_ = 0;                                 ///< blows in a row until now
};
