// Turns a planned sequence into ranges: one for each strike, and one for each stretch in which he gets ready or is on his way.
#include "studio/draft/Plan.h"
#include <algorithm>
#include <cmath>

namespace {
constexpr int windUp = 8, longestWindUp = 16;       // frames before a strike that belong to its movement

const std::string pause = "guard_end";              // for a few frames in which nothing happens

// Appends the lines of one sequence to those of the whole clip; `begin_` marks where its own
// start. Each line is added with its first frame only, so they have to be added in rising order.
class Liner {
public:
    Liner(const FormPlan& plan, const ClipPlan& clip, const Sequence& sequence, std::vector<Entry>& lines)
        : plan_(plan), sequence_(sequence), seen_(!clip.sentBy || clip.twin), lines_(lines), begin_(lines.size())
    {
    }

    void write()
    {
        const std::vector<Strike>& strikes = sequence_.strikes;
        // Every path through here adds at least one line, which the label and the blows below rely
        // on.
        if (!seen_ || (strikes.empty() && sequence_.family.empty())) add(sequence_.first, sequence_.move);
        else if (strikes.empty()) addWay(sequence_.first, sequence_.last);
        for (size_t i = 0; i < strikes.size(); ++i) {
            const Strike& strike = strikes[i];
            const int free = i == 0 ? sequence_.first : strikes[i - 1].last + 1;
            // A strike less than 4 frames after the one before gets no line of its own; its blow
            // goes to the line already there. Strikes on 20, 23 and 26 thus share one.
            if (seen_ && (i == 0 || strike.first - strikes[i - 1].first >= 4)) addStrike(strike, free, i == 0);
            if (strike.hit) lines_.back().blows.push_back({strike.hit->id, strike.first, strike.last, strike.drawing});
        }
        // Each line ends just before the next: starts on 10, 18 and 30 in a sequence up to 40 give
        // 10-17, 18-29 and 30-40.
        for (size_t i = begin_; i < lines_.size(); ++i)
            lines_[i].last = i + 1 < lines_.size() ? lines_[i + 1].first - 1 : sequence_.last;
        lines_[begin_].label = sequence_.label;
        for (Blow extra : sequence_.extras) {       // each stays within one line
            const int middle = std::min(extra.first + 8, extra.last);
            Entry& line = *std::find_if(lines_.begin() + begin_, lines_.end(), [&](const Entry& l) { return middle <= l.last; });
            extra.first = std::max(extra.first, line.first), extra.last = std::min(extra.last, line.last);
            line.blows.push_back(extra);
        }
    }

private:
    void add(int first, const std::string& move) { lines_.push_back({{}, "", first, first, move}); }

    void addStrike(const Strike& strike, int free, bool opens)
    {
        // After another strike, a third of a short gap is left to the movement before: free from
        // 20, strike on 26, start on 22. In a long gap the wind-up of 8 frames decides.
        int start = opens ? free : std::min(std::max(free + (strike.first - free) / 3, strike.first - windUp), strike.first);
        int thaws = strike.first;
        while (thaws > free && !sequence_.frozenOn(thaws - 1)) --thaws;
        if (thaws > free + 4) {                     // a close-up lies before it
            int freezes = thaws - 1;
            while (freezes > free && sequence_.frozenOn(freezes - 1)) --freezes;
            // The close-up keeps the sequence's own movement. The strike's line starts once it is
            // over, or 5 frames before the blow if that is earlier, but leaves the close-up at
            // least one frame.
            add(opens ? free : freezes, sequence_.move);
            start = std::max(lines_.back().first + 1, std::min(thaws, strike.first - 5));
            if (strike.first - start > longestWindUp && isOnHisWay(start, strike.first - windUp))
                addWay(start, strike.first - windUp - 1);
            // Also reached when no way was added: the close-up's line then simply lasts until the
            // wind-up.
            if (strike.first - start > longestWindUp) start = strike.first - windUp;
        } else if (opens && strike.first - start > longestWindUp && moveOn(start, strike.first - windUp - 1) != pause) {
            addWay(start, strike.first - windUp - 1);
            start = strike.first - windUp;
        }
        add(start, strike.move);
    }

    bool isOnHisWay(int first, int last) const { return moveOn(first, last) != sequence_.move; }

    void addWay(int first, int last)
    {
        int thaws = first;
        for (int frame = first; frame < last - 4; ++frame)
            if (sequence_.frozenOn(frame)) thaws = frame + 1;
        // A freeze at the start is held apart, so that the way is judged only by the frames on
        // which he moves.
        if (thaws > first && isOnHisWay(thaws, last)) add(first, sequence_.move), first = thaws;
        add(first, moveOn(first, last));
    }

    /// For frames without a strike: by where the cues carry him.
    std::string moveOn(int first, int last) const
    {
        // Adds up the speed of each frame: twelve frames at -4 make -48 and so "rise". Height is
        // tested before width, so a slanting jump counts as a jump.
        Point way;
        for (int frame = first; frame <= last; ++frame) {
            const Point speed = sequence_.speedOn(frame);
            way.x += speed.x, way.y += speed.y;
        }
        if (sequence_.way == Sequence::Landing) return "land";
        if (std::abs(way.y) > 30) return way.y < 0 ? "rise" : "fall";
        if (sequence_.inAir() && !sequence_.frozenOn(last) && !sequence_.isSuper()) return "top";
        if (way.x < -30) return "back_dash";
        if (way.x > 30) return sequence_.find({"setHitTarget"}) ? "rush" : "dash";
        const bool brief = last - first < 12 || sequence_.label.find("MISS") != std::string::npos;
        return brief && !sequence_.frozenOn(last) && !sequence_.inAir() && sequence_.move != "guard" ? pause : sequence_.move;
    }

    const FormPlan& plan_;
    const Sequence& sequence_;
    const bool seen_;                   // he or his double, not only drawings
    std::vector<Entry>& lines_;
    const size_t begin_;
};
}

std::vector<Entry> linesOf(const FormPlan& plan, const ClipPlan& clip)
{
    std::vector<Entry> lines;
    for (const Sequence& sequence : clip.sequences) {
        // Ranges that the author wrote stay as they are, and one taken over without family or
        // movement has nothing to add.
        const bool asItsModel = sequence.origin == Sequence::TakenOver && sequence.family.empty() && sequence.move.empty();
        if (sequence.origin != Sequence::Written && !asItsModel) Liner(plan, clip, sequence, lines).write();
    }
    return lines;
}
