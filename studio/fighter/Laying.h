#pragma once
#include "studio/fighter/Moves.h"
#include "studio/movie/MovieBuilder.h"

/// A movement laid over the frames of a timeline. It keeps its own speed where there is room: what is left over is spent
/// on waiting before and recovering after the blow, never on the blow itself. Movements that strike for long go on striking,
/// and those that gather power go on gathering it.
class Laying {
public:
    struct Span {
        int first, last;
    };
    /// `strike`: the frames on which the blow lands; without them it lands in the movement's own time. Without a last one the
    /// blow takes as long as it does.
    Laying(const Move& move, Span frames, std::optional<Span> strike = {});

    Span strike() const { return strike_; }
    /// The movement's own time on a frame.
    double timeOn(double frame) const;
    ClipBuilder::Act act(MovieBuilder& movie, const Moves& moves, const Look& look, Colour colour) const;

private:
    struct Pin {
        double frame, time;
    };
    void layBlow(std::optional<Span> strike);
    double frameAt(double time) const;
    /// Where the part begins that is shown more than once: the blows, or all that leads back to the last pose.
    double roundFrom() const;

    const Move& move_;
    const Span frames_;
    Span strike_{};
    std::vector<Pin> pins_;             // in order; between two of them time runs evenly
    int rounds_ = 1;                    // how often that part is shown
    double round_ = 0;                  // frames of one round
};
