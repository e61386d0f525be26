#pragma once
#include "harness/Rehearsal.h"
#include "studio/draft/Casting.h"
#include "studio/movie/MovieBuilder.h"

/// Mends drafted blows by what a rehearsal has shown: where the opponent really was on their frames. One that misses, or comes
/// too late to keep him hurt, gets other frames, another movement or a drawing that reaches him: whatever is the least change.
class Fitting {
public:
    Fitting(FormPlan& plan, const Casting& casting, const Rehearsal& rehearsal, const std::deque<ClipBuilder>& clips);

    /// The first blow of each sequence that needs it, since those behind it depend on it. False when there was none.
    bool mend();
    /// Takes out those that hit from nowhere. False when there was none.
    bool dropMisses();

private:
    /// What a blow met in one take.
    struct Chance {
        std::vector<const Rehearsal::Moment*> open;     ///< on which it could have landed
        double weight;
        bool landed;
    };
    struct Choice {
        double worth;
        Strike strike;
    };

    std::string symbolOf(const ClipPlan& clip) const;
    std::vector<Chance> chancesOf(const ClipPlan& clip, const Sequence& sequence, const Strike& strike, bool anyhow) const;
    std::optional<Rect> boxOf(const ClipPlan& clip, const Strike& strike) const;
    bool everLands(const ClipPlan& clip, const Strike& strike) const;
    bool keepUp(const ClipPlan& clip, const Sequence& sequence, Strike& strike) const;
    bool mend(const ClipPlan& clip, const Sequence& sequence, Strike& strike, bool anyhow) const;

    FormPlan& plan_;
    const Casting& casting_;
    const std::deque<ClipBuilder>& clips_;
    std::vector<const Rehearsal::Take*> takes_;
};
