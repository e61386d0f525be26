#pragma once
#include <string>

/// How a fighter flies: `{.lrSpd = 10, .hold = 3, .endAction = "落招"}`. A speed of 0 or less is the walk speed.
struct FlyParams {
    double lrSpd = 0, upSpd = 0, downSpd = 0;       ///< pixels per 1/30 s
    double hold = 0;                                ///< seconds; 0: as `holdFrame` says
    int holdFrame = 0;                              ///< logic frames left; 0 or less: 5 seconds
    std::string endAction;                          ///< label played when the time is over
};
