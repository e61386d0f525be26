#pragma once
#include "platform/core/Geometry.h"
#include "studio/draw/Look.h"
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
    std::string effect;

    bool strikes() const { return !strikeWith.empty(); }
    /// Many blows, or one that lasts: it can go on for any time.
    bool strikesOn() const { return (strikeTo - strikeFrom) * ticks >= 8; }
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
    const std::vector<Move>& all() const { return moves_; }

    Pose pose(const Move::Key& key, const Look& look) const;
    Pose poseAt(const Move& move, const Look& look, double time) const;
    /// The box that the striking ends sweep while the movement strikes, in game units from the feet.
    Rect strikeBox(const Move& move, const Look& look) const;
    /// Where the first striking end is at that time, in game units from the feet.
    Point strikePoint(const Move& move, const Look& look, double time) const;

private:
    const Cast& cast_;
    std::vector<Move> moves_;
};
