#pragma once
#include "studio/drawings/Staging.h"

namespace drawings {

/// One life of a drawing laid over frames. It strikes when its blow hits and keeps its own pace where it can: it comes
/// earlier and goes later as far as there is room, and hurries where there is little.
class Schedule {
public:
    struct Frames {
        int first, last;
        int count() const { return last + 1 - first; }
    };
    /// `pinned`: it strikes no longer than the blow hits.
    Schedule(const Staging& staging, Frames hits, Frames room, bool pinned);

    Frames seen() const { return seen_; }
    double ageOn(int frame) const;
    /// Below 1 on the last frames of a life that is cut short.
    double alphaOn(int frame) const;

private:
    const Staging staging_;
    Frames seen_, strike_;
    Staging::Ages ages_; // of the strike
};
}
