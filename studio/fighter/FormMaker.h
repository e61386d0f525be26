#pragma once
#include "studio/fighter/Course.h"
#include "studio/fighter/Template.h"
#include "studio/fighter/TimelineMaker.h"

/// Makes the action clip of one form, with all that its cues ask of it.
class FormMaker {
public:
    FormMaker(Workshop& workshop, const Template& usual);

    ClipBuilder& make();
    /// Instead, for an assist: no body, nothing that the engine shows, and the clips that it doesn't send off stay with it.
    ClipBuilder& makeAssist();

private:
    void placeSequences();
    void placeUsualSequences();
    void carry(const Template::Sequence& usual, int first, int last);
    void stepIn();
    double bodyWidth() const;
    void placeBody();
    std::set<std::string> counterAnswers() const;
    void placeChildren();
    void placeNamed();
    void placeBullet(const ScriptCall& call, const std::string& child);
    std::string makeBullet(const ScriptCall& call, const std::string& child, const Drawing& drawing);
    std::string makeAttacker(const ScriptCall& call, const std::string& child);
    static void placeContact(ClipBuilder& clip, const ScriptCall& call, const Point& origin);
    void placeChecker(const ScriptCall& call, const std::string& name);
    std::vector<int> playsOnAt(const ScriptCall& rush, int last) const;
    void placeGrip(const ScriptCall& call, const std::string& name);
    void placeRanges();
    Rect reachOf(const std::string& label, std::set<std::string>& passed) const;

    Workshop& shop_;
    const Template& usual_;
    const Storyboard::Form& form_;
    ClipBuilder& clip_;
    TimelineMaker timeline_;
    const Course course_;
    double step_ = 0;                   ///< how far he comes ahead with the first blow of his chain, before his cues move him
};
