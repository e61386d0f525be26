#pragma once
#include "GameConfig.h"
#include "studio/fighter/Scripts.h"
#include <deque>

// What the studio works out for the frames of a fighter's file that have no ranges yet. Outline.cpp finds the sequences,
// Dealing.cpp gives them their blows, Timing.cpp the blows their frames, Casting.cpp their looks; Fitting.cpp mends what the real
// game shows to miss, and Lines.cpp turns it all into ranges.

/// One moment at which a movement strikes: a blow, or a child that leaves the hand.
struct Strike {
    const HitRecord* hit = nullptr;     ///< null: something is sent off
    int first = 0, last = 0;
    int earliest = 0, latest = 0;       ///< that its first frame may be moved to
    int before = 0;                     ///< the frame whose cues ask whether it has landed; 0: none
    std::string move;
    Drawing drawing;
    bool raised = false;                ///< it needs a drawing, whatever else is chosen
    int refits = 0;

    /// A body that is hit is safe for some frames, and out of reach once it flies.
    int hits() const { return hit && hit->hurtType == 0 ? (last - first) / GameConfig::HURT_GAP_FRAME + 1 : 1; }
};

/// The frames from one label to the next.
struct Sequence {
    std::string label;                  ///< empty at the beginning of an attacker's clip
    int first = 0, last = 0;
    std::vector<const ScriptCall*> calls;
    /// How the clip gets there.
    enum Way { Command, FollowUp, Loop, Landing, Contact, Branch } way = Command;
    std::vector<Point> speeds;          ///< by frame, from the first on
    bool falls = false;                 ///< a loop that goes round until he lands
    std::string family;                 ///< the command that leads to it; empty for one that is no attack
    enum Origin { Drafted, TakenOver, Written } origin = Drafted;

    std::vector<Strike> strikes;        ///< in order
    std::vector<Blow> extras;           ///< drawings that are only seen, boxes that a model places by hand
    std::string move;                   ///< of a sequence without strikes, and while he gets ready

    /// The first call of one of these names from that frame on; "attacker." before a name makes no difference.
    const ScriptCall* find(std::initializer_list<std::string_view> names, int from = 0) const;
    /// How fast its cues carry him on that frame, pixels a tick.
    Point speedOn(int frame) const { return speeds[frame - first]; }
    /// The first frame behind its first close-up; its own first one where it has none.
    int thaw() const;
    bool frozenOn(int frame) const;     ///< in a close-up: nothing hits
    bool isSuper() const { return family.ends_with("必杀"); }
    bool isThrow() const { return family.starts_with("摔"); }
    bool inAir() const { return (family.starts_with("跳") || family.starts_with("空中")) && way != Landing; }
    /// It goes round or holds its last frame until something else ends it.
    bool waits() const;
};

/// A form's action clip, or an attacker's.
struct ClipPlan {
    const Timeline* timeline;           ///< as far as it is written
    ClipScripts scripts;
    std::vector<Sequence> sequences;
    const ScriptCall* sentBy = nullptr; ///< of an attacker's
    bool twin = false;                  ///< an attacker that is the fighter's double
};

struct FormPlan {
    FormPlan(const Storyboard& board, size_t form);
    FormPlan(const FormPlan&) = delete;

    const Storyboard& board;
    const size_t number;                ///< from 0
    const FormScripts scripts;
    std::deque<ClipPlan> clips;         ///< the action clip comes first
    std::vector<std::pair<std::string, Drawing>> shots;
};

struct Template;
class Moves;
struct Look;

void outline(FormPlan& plan, const Template& usual);
void dealBlows(FormPlan& plan);
void timeBlows(FormPlan& plan);
/// The ranges of a clip that are not written yet.
std::vector<Entry> linesOf(const FormPlan& plan, const ClipPlan& clip);

/// The command to which a label belongs by its name, "砍技1" for "砍技12"; empty for none.
std::string familyOfLabel(const std::string& label);
/// The same for a blow, "砍技1" for "kj12".
std::string familyOfBlow(const std::string& id);
/// The id that a label's own blow would have, "kj12" for "砍技12"; empty for none.
std::string blowOfLabel(const std::string& label);
/// A blow of the chain that the attack key plays: "砍1", "砍2" ...
bool isChain(const std::string& label);
