#pragma once
#include "studio/fighter/Course.h"

/// Widens the boxes of an action clip by what the fighter's own way, a pull or a touch would let slip through them: no
/// opponent may stand where a move passes him by that reaches further.
class Gaps {
public:
    Gaps(ClipBuilder& clip, const FormScripts& scripts, const Course& course, double bodyWidth);

    void close();

private:
    using Area = ClipBuilder::Area;

    void openInRush(const std::string& blow);
    void holdOn();
    void reachLifted(const ScriptCall& arming);
    void coverPull(const ScriptCall& call);
    void followTouch(const ScriptCall& call);
    void sweep();
    void followPushed(int start);
    bool isBlow(const ClipBuilder::Area& area) const;
    bool runsThrough(int frame) const;
    double rushedPast(int frame) const;

    ClipBuilder& clip_;
    const FormScripts& scripts_;
    const Course& course_;
    const double bodyWidth_;
};
