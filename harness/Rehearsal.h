#pragma once
#include "harness/Fight.h"
#include "harness/Pad.h"
#include <map>
#include <set>

/// A fighter of the real game does whatever a player can command, from many places, with all that can follow it there.
/// All of it happens by keys: he gets into his forms and modes by his own moves, and counters the opponent's real attack.
class Rehearsal {
public:
    /// Commands in a row, each by the label that it starts.
    using Commands = std::vector<std::string>;
    /// What can't be found out about a form by trying each command once.
    struct Brief {
        std::vector<Commands> modes;                ///< after which his moves are others for a while
        bool byHand = false;                        ///< no move leads into this form
    };
    struct Stand {
        double gap;                                 ///< between the two bodies
        double height = 0, targetHeight = 0;        ///< above the ground
        bool cornered = false;                      ///< the opponent has the wall behind him

        bool onGround() const { return height == 0 && targetHeight == 0; }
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
        enum class Kind {
            Any,
            Chain,                                  ///< the plain attack, again and again
            Answer,                                 ///< the last command is the opponent's attack into a counter
            Distance,                               ///< one of a command from near to far, in even steps, or in the corner
            Jump,                                   ///< at an opponent who stands where he comes down
        };
        size_t form;                                ///< from 0
        Commands mode;
        Stand stand;
        Commands commands;
        Kind kind = Kind::Any;
        bool again = false;                         ///< the last command has been played from here before, behind others
        std::optional<int> provokedOn;              ///< the frame on which the opponent attacks
        int pause = 0;                              ///< frames from the first command to the last
        bool complete = false;                      ///< all commands were taken
        bool endless = false;                       ///< it went on until the player ended it
        double damage = 0;                          ///< what the opponent lost from the last one on
        std::vector<Moment> moments;

        std::string name() const;
    };

    /// Plays `fight.fighter` through all his forms, for each of which there is a brief. `nearest`: the least distance from which
    /// commands are compared.
    Rehearsal(Fight& fight, std::vector<Brief> briefs, double nearest = 1);
    /// Only compares distances and strikes out of jumps, in the forms into which another rehearsal has found a way.
    Rehearsal(Fight& fight, const Rehearsal& before, double nearest);

    std::set<std::string> faults;                   ///< moves that don't end or stop the match, counters that hurt, lost forms
    std::set<std::string> misses;                   ///< boxes that show and hit from nowhere
    std::vector<Take> takes;
    const bool onlyDistances;
    /// Whether a mode makes another of the last command: one that plays frames which it has not played before.
    bool isChanged(const Take& take) const;
    /// Whether the clip of that symbol has been on one of these frames.
    bool played(std::string_view clip, int first, int last) const;

private:
    using Memory = std::map<std::string, double>;
    struct Offer;
    struct Fault;
    /// From the beginning of a fight into a form.
    struct Way {
        size_t firstForm = 0;
        std::vector<std::pair<Stand, Commands>> legs;
    };

    void rehearseForms();
    void rehearseForm();
    void rehearse(const Commands& mode, const Stand& stand);
    void measureDistances(const Commands& mode);
    void jumpIn(const Commands& mode);
    std::vector<Offer> attempt(const Take& take);

    bool isAsAfter(const Commands& mode);
    bool isRemembered(const Commands& mode) const;
    void begin(const Commands& mode);
    void walk(const Stand& stand, const Commands& commands);
    std::vector<Offer> play();
    void takePlaces(const Stand& stand);
    void pressFor(const Commands& commands);
    void provoke();
    void noteOffers(std::vector<Offer>& offers, int frame) const;
    void cleanUp();

    void frame();
    void watch(bool reeling);
    void expect(const std::function<bool()>& condition, double seconds, const std::string& fault);
    bool matchGoesOn();
    size_t formOnShow() const;
    Memory memory() const;

    Fight& fight_;
    const std::vector<Brief> briefs_;
    const double nearest_;
    FighterMain *a_, *b_;
    const Ref<Pad> pad_ = makeRef<Pad>(), opponentsPad_ = makeRef<Pad>();
    std::array<Ref<const Movie>, 2> movies_;        ///< hold the names of the clips, and serve the next fight
    std::map<size_t, Way> ways_;                    ///< by form, as far as they are found
    size_t form_ = 0;
    std::set<std::string> lasting_;                 ///< attackers that stay as long as this form or one of its modes
    std::map<Commands, Memory> memories_;           ///< after each of the modes of this form
    std::optional<Commands> current_;               ///< the mode in which the last take began; none: the next needs a new fight

    Take* take_ = nullptr;                          ///< under way
    size_t given_ = 0;
    std::string asked_;                             ///< the command whose keys have been pressed, until it begins
    std::set<GameInputAction> lastKeys_;
    bool provoked_ = false;                         ///< the opponent has attacked

    std::map<std::string_view, std::set<int>> played_;
    std::set<std::tuple<size_t, std::string, int>> playedBy_;           ///< form, command and frame
    std::set<std::tuple<size_t, std::string, Commands>> changed_;       ///< form, command and mode
    struct {
        std::set<std::string> shown, landed;
    } boxes_[2];                                    ///< of the usual takes, and of those played again or in the corner
    Rect body_;                                     ///< the opponent's
    int combo_ = 0;                                 ///< blows in a row until now
};
