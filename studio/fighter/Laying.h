#pragma once
#include "studio/fighter/Moves.h"
#include "studio/movie/MovieBuilder.h"

/// A movement laid over the frames of a timeline. It keeps its own speed where there is room: what is left over is spent
/// on waiting before and recovering after the blow, never on the blow itself.
class Laying {
public:
    struct Span {
        int first, last;
    };
    /// `strike`: the frames on which the blow must land; without them it lands in the movement's own time.
    Laying(const Move& move, Span frames, std::optional<Span> strike = {});

    Span strike() const { return strike_; }
    /// The movement's own time on a frame.
    double timeOn(double frame) const;
    ClipBuilder::Act act(MovieBuilder& movie, const Moves& moves, const Look& look, unsigned colour) const;

private:
    struct Pin {
        double frame, time;
    };
    void pinBlow();
    void pinLoop();
    double frameAt(double time) const;

    const Move& move_;
    const Span frames_;
    Span strike_{};
    std::vector<Pin> pins_;             // in order; between two of them time runs evenly
};
