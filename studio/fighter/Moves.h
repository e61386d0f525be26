#pragma once
#include "platform/core/Geometry.h"
#include "studio/draw/Look.h"
#include "studio/fighter/Performance.h"
#include <mutex>
#include <nlohmann/json.hpp>

/// One movement of content/figures/acts/, for any figure.
struct Move {
    struct Key {
        std::string pose;               ///< "stance" is the figure's own
        nlohmann::json changes;
        double time;                    ///< 0 to 1
        file::Curve curve;              ///< towards this pose
    };
    std::string name, kind;             ///< kind of weapon it is made for
    std::string family;                 ///< the name of its file
    std::string use;                    ///< what it is good for, in the words of content/figures/README.md
    std::string finish;                 ///< of a grab: the throw that follows it
    int ticks;
    bool loop = false;
    std::vector<Key> keys;
    double strikeFrom = 0, strikeTo = 0;
    std::vector<file::Joint> strikeWith;        ///< what hits; none for a movement without a blow
    bool level = false;
    bool streaks = true;                        ///< its blow draws them
    std::shared_ptr<const Move> lingers;        ///< of one that is left standing: the small loop in which it ends

    bool strikes() const { return !strikeWith.empty(); }
    bool inAir() const { return use == "dive" || use.starts_with("air"); }
    /// Many blows, or one that lasts: it can go on for any time.
    bool strikesOn() const { return (strikeTo - strikeFrom) * ticks >= 8; }
    bool gathers() const { return use.ends_with("gather"); }
    /// When a single blow lands.
    double impact() const { return (strikeFrom + strikeTo) / 2; }
};

/// All movements, and what they look like on a certain figure.
class Moves {
public:
    static const Moves& of(const std::string& root);
    explicit Moves(const std::string& root);

    /// Null for an unknown name.
    const Move* find(std::string_view name) const;
    /// Throws std::runtime_error for an unknown name, and tells the nearest.
    const Move& named(std::string_view name) const;
    const std::vector<Move>& all() const { return moves_; }

    /// In the look's manner. Worked out once, for all threads.
    const Performance& performance(const Move& move, const Look& look) const;
    Pose poseAt(const Move& move, const Look& look, double time) const;
    /// The box that the striking ends sweep while the movement strikes, in game units from the feet.
    /// It is the act's own: a manner changes no fight.
    Rect strikeBox(const Move& move, const Look& look) const;
    /// Where the first striking end is at that time, in game units from the feet.
    Point strikePoint(const Move& move, const Look& look, double time) const;

private:
    struct Solved {
        Performance performance;
        Rect box;
    };
    /// The movement, and all of a look that matters to it.
    using Case = std::tuple<std::string, std::string, std::string, bool, std::string, Manner>;
    const Solved& solved(const Move& move, const Look& look) const;

    const Cast& cast_;
    std::vector<Move> moves_;
    mutable std::mutex mutex_;
    mutable std::map<Case, Solved> solved_;
};
