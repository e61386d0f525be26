#pragma once
#include <string>

/// Keys that few blows have.
struct HitOptions {
    bool checkDirect = true;        ///< a target that turns its back cannot guard it
    int doubleHurtType = 0;         ///< 1: knocks flying a target that the same blow still hurts
};

/// One blow as a movie's table gives it.
struct HitRecord {
    std::string id;
    double power = 0;
    int hitType = 1;                ///< a HitType
    double hitx = 0, hity = 0;      ///< push, pixels per 1/30 s: along the hitter's facing, and down
    double hurtTime = 300;          ///< milliseconds
    int hurtType = 0;               ///< 0 hurt in place, 1 knocked flying
    bool isBreakDef = false;
    HitOptions more = {};
};
