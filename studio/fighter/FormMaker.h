#pragma once
#include "studio/fighter/Template.h"
#include "studio/fighter/TimelineMaker.h"

/// Makes the action clip of one form, with all that its scripts ask of it.
class FormMaker {
public:
    /// `scripts` are those of the whole movie.
    FormMaker(Workshop& workshop, const Template& usual, const Content::Form& form, const Scripts& scripts);

    void make();

private:
    void placeSequences();
    void placeUsualSequences();
    void placeBody();
    void placeSpawned(const ScriptCall& call);
    std::string makeBullet(const ScriptCall& call, const std::string& child);
    std::string makeAttacker(const ScriptCall& call, const std::string& child);
    static void placeContact(ClipBuilder& clip, const ScriptCall& call, const Point& origin);
    void placeChecker(const ScriptCall& call);
    void placeGrip(const ScriptCall& call);
    void sweep();
    void placeRanges();
    Rect reachOf(const std::string& label) const;
    double travelled(int from, int to) const;
    int endOfSequence(int frame) const;

    Workshop& shop_;
    const Template& usual_;
    const Content::Form& form_;
    const Scripts& scripts_;
    ClipBuilder& clip_;
    TimelineMaker timeline_;
    const int scripted_;                ///< frames that the content file places
    const std::vector<double> speeds_;  ///< by frame, at which the scripts carry the fighter ahead: pixels a tick
};
