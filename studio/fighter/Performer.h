#pragma once
#include "studio/fighter/Bearing.h"
#include "studio/fighter/Moves.h"

/// Works out how one fighter does one movement.
class Performer {
public:
    Performer(const Cast& cast, const Move& move, const Look& look);

    /// As the act says, from the look's stance.
    Performance asWritten() const;
    /// In the look's manner, or with as much of it as leaves the blow where the act has it. The time of the blow stays.
    Performance inOwnManner() const;

private:
    Performance borne(double share) const;
    Performance performance(std::vector<Pose> poses) const;
    Bearing::Role roleOf(size_t key, double share) const;
    void keepBeat(Performance& performance) const;

    const Move& move_;
    const Look& look_;
    const Bearing bearing_;
    std::vector<Pose> written_;         // one for each key
};
