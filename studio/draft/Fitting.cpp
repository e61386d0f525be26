/*
 * Compares the blows planned for one form with what happened in rehearsed takes, and rewrites
 * those that reached the opponent too rarely. For each strike, the moments at which it could have
 * landed are gathered into weighted chances; other frames, movements and drawings are scored
 * against these, and the best is written into the plan. Blows of many hits that lose him on the
 * way are made larger and sent along with him. Plan, casting, clips and takes are only referred
 * to, so they have to outlive the object. A counter in each strike limits how often it is changed.
 */
#include "studio/draft/Fitting.h"
#include <algorithm>
#include <cmath>

using Moment = Rehearsal::Moment;
using Take = Rehearsal::Take;

// Keeps pointers into `rehearsal.takes`, so that container must not change while this object is in
// use.
Fitting::Fitting(FormPlan& plan, const Casting& casting, const Rehearsal& rehearsal, const std::deque<ClipBuilder>& clips)
    : plan_(plan), casting_(casting), clips_(clips)
{
    for (const Take& take : rehearsal.takes)
        if (take.form == plan.number && !take.commands.empty() && take.kind != Take::Kind::Distance) takes_.push_back(&take);
}

std::string Fitting::symbolOf(const ClipPlan& clip) const { return Storyboard::symbolOf(plan_.number, *clip.timeline); }

/// On its first frame, as the studio has made it.
std::optional<Rect> Fitting::boxOf(const ClipPlan& clip, const Strike& strike) const
{
    // Clips built before a strike was moved in the plan still have it on its old frame. Its box is
    // then not found, and both ways of mending leave the strike alone.
    const auto made = std::ranges::find(clips_, symbolOf(clip), &ClipBuilder::name);
    if (made != clips_.end())
        for (const ClipBuilder::Area& area : made->areas)
            if (area.name == strike.hit->id && area.first == strike.first) return area.rect;
    return {};
}

static bool lands(const Moment& moment, const Strike& strike)
{
    // Does not look at the clip, though frame numbers only mean something within one; callers
    // compare that first.
    return moment.landed == strike.hit->id && strike.first <= moment.frame && moment.frame <= strike.last;
}

/// True also for one that no take gets to: nothing speaks against it.
bool Fitting::everLands(const ClipPlan& clip, const Strike& strike) const
{
    const std::string symbol = symbolOf(clip);
    bool shown = false;
    for (const Take* take : takes_)
        for (const Moment& moment : take->moments) {
            if (moment.frame < strike.first || moment.frame > strike.last || moment.clip != symbol) continue;
            if (lands(moment, strike)) return true;
            shown = true;
        }
    return !shown;
}

/// How much a place counts for a blow that opens: where a player would use it.
static double weightOf(const Take& take, const Sequence& sequence)
{
    const Rehearsal::Stand& stand = take.stand;
    const bool ofTheAir = sequence.family.starts_with("跳") || sequence.family.starts_with("空中");
    // The low weights are not zero: a stand that hardly fits still decides when no better one was
    // rehearsed, and the sum by which `mend` divides stays above zero.
    if (ofTheAir != (stand.height > 0)) return .02;
    if (ofTheAir) return stand.gap <= 60 ? 1 : .3;
    if (stand.targetHeight > 0) return .02;
    return stand.gap <= (sequence.isSuper() ? 60 : 20) ? 1 : .02;
}

/// A blow behind another one has to keep the opponent hurt: then only those takes count in which he is. `anyhow`: all count.
std::vector<Fitting::Chance> Fitting::chancesOf(
    const ClipPlan& clip, const Sequence& sequence, const Strike& strike, bool anyhow) const
{
    const std::string symbol = symbolOf(clip);
    // The first blow of a chain, 砍1, has none before it and is judged as an opening.
    const bool chained = sequence.way == Sequence::FollowUp || (isChain(sequence.label) && sequence.label != "砍1");
    std::vector<Chance> openings, links;
    for (const Take* take : takes_) {
        Chance opening{{}, anyhow ? 1 : weightOf(*take, sequence)}, link{{}, take->stand.targetHeight > 0 ? .2 : 1};
        bool struck = false;            // by this command, or by the one that it follows in a chain
        for (const Moment& moment : take->moments) {
            // Covers each frame on which the strike could be live, wherever it is put: with
            // earliest 20, latest 26 and frames 10 to 13, that is 20 to 29. Moments before the
            // last command are left out.
            const bool within = moment.commands == take->commands.size() && moment.frame >= strike.earliest &&
                moment.frame <= strike.latest + strike.last - strike.first && moment.clip == symbol;
            // Nothing is gathered after the landing, since from then on the opponent's place is a
            // result of this very blow.
            if (within && moment.open && !opening.landed) {
                opening.open.push_back(&moment);
                opening.landed = lands(moment, strike);
                if (struck && moment.reeling) link.open.push_back(&moment), link.landed = opening.landed;
            }
            // Set after the test above, so a hit counts as the one before only from the next
            // moment on. In a chain of three commands, hits from the second on count; otherwise
            // only those from the third.
            struck |= !moment.landed.empty() && moment.commands + chained >= take->commands.size();
        }
        if (!opening.open.empty()) openings.push_back(std::move(opening));
        if (!link.open.empty()) links.push_back(std::move(link));
    }
    return anyhow || links.empty() ? openings : links;
}

bool Fitting::mend(const ClipPlan& clip, const Sequence& sequence, Strike& strike, bool anyhow) const
{
    const std::optional<Rect> made = boxOf(clip, strike);
    const std::vector<Chance> chances = chancesOf(clip, sequence, strike, anyhow);
    double all = 0, landed = 0;
    for (const Chance& chance : chances) all += chance.weight, landed += chance.weight * chance.landed;
    // Good enough is 70 percent of the weight. With weights 1, 1 and .02, one good landing gives
    // about .5 and the search goes on; two give .99 and it ends here.
    if (!made || chances.empty() || landed >= .7 * all) return false;

    const int length = strike.last - strike.first;
    // The bar for a change: a strike that lands in .4 of its chances needs more than .52 after
    // costs. With `anyhow` the bar lies so low that whatever reaches him at all is taken.
    Choice best{landed / all + (anyhow ? -9 : .12), strike};
    // `cost`: what the change is worth, in shares of all chances
    const auto consider = [&](const Strike& changed, const Rect& box, double cost) {
        // Two pixels less on each side, so that a mere graze does not count as a hit.
        const Rect sure{box.x + 2, box.y + 2, box.width - 4, box.height - 4};
        double weight = 0;
        for (const Chance& chance : chances)
            weight += chance.weight * std::ranges::any_of(chance.open, [&](const Moment* moment) {
                return changed.first <= moment->frame && moment->frame <= changed.last && moment->target.intersects(sure);
            });
        cost += .012 * std::abs(changed.first - strike.first);
        if (weight > 0 && weight / all - cost > best.worth) best = {weight / all - cost, changed};
    };
    const auto limbBox = [&](const Move& move) {
        Rect box = casting_.boxOf(move);
        // Stretches the box backwards to -12 and keeps its front edge: x 20 with width 40 becomes
        // x -12 with width 72.
        if (const double more = box.x + 12; more > 0) box.x -= more, box.width += more;
        if (clip.sentBy && clip.sentBy->attacker().x.moveToTarget) box.x -= 32;
        return box;
    };
    std::vector<const Move*> moves =
        strike.drawing.empty() ? casting_.movementsFor(sequence, strike) : std::vector<const Move*>();
    // Candidates come in the order that the casting gives them, and each further one costs .005
    // more, so the fourteenth starts at .185.
    moves.resize(std::min<size_t>(moves.size(), 14));
    const double farthest = anyhow ? 2000 : sequence.isSuper() || clip.sentBy ? 400 : 110;

    for (int first = strike.earliest; first <= strike.latest; ++first) {
        if (sequence.frozenOn(first) || sequence.frozenOn(first + length)) continue;
        Strike changed = strike;
        changed.first = first, changed.last = first + length;
        // The strike as it stands is no candidate; it is already the bar that the others have to
        // beat.
        if (first != strike.first) consider(changed, *made, 0);
        for (size_t i = 0; i < moves.size(); ++i) {
            Strike other = changed;
            other.move = moves[i]->name;
            if (other.move != strike.move) consider(other, limbBox(*moves[i]), .12 + .005 * i);
        }

        // A drawing where the opponent is
        Rect box = *made;
        if (strike.drawing.empty()) {
            changed.drawing = casting_.force(strike, false);
            changed.drawing.size = sequence.isSuper() ? 26 : 18;
            box = changed.drawing.box(strike.hit->power), box.x += 26, box.y -= 30;
        }
        // Each chance proposes one place, fitted to where the opponent stood in that take.
        // `consider` then tests this place against all chances, so one that suits a single take
        // gains little.
        for (const Chance& chance : chances) {
            const auto distance = [&](const Moment* moment) {
                return moment->frame == first ? std::hypot(moment->target.x - box.x, moment->target.y - box.y) : 1e9;
            };
            // Moments on other frames get a huge distance, so one of them comes out only when this
            // take has none on `first`; the next line then skips it. `chancesOf` returns no chance
            // with an empty list, which `min` needs.
            const Moment* const there = std::ranges::min(chance.open, {}, distance);
            if (there->frame != first) continue;
            const Rect& target = there->target;
            // The shortest way along one axis that makes the two overlap by 70 percent of the
            // smaller. A box from 0 to 40 and a target from 100 to 130 need 21 in common, so it
            // moves by 81. Zero if they already overlap enough.
            const auto shift = [](double from, double size, double to, double goal) {
                const double overlap = std::min(size, goal) * .7;
                return std::round(std::clamp(0.0, to + overlap - from - size, to + goal - overlap - from));
            };
            const Point by{shift(box.x, box.width, target.x, target.width), shift(box.y, box.height, target.y, target.height)};
            Strike moved = changed;
            // `higher` counts upwards and y downwards, hence the minus.
            moved.drawing.ahead += by.x, moved.drawing.higher -= by.y;
            const double away = std::hypot(moved.drawing.ahead, moved.drawing.higher);
            // A new drawing costs .3 at once, moving an existing one only .02. Sixty pixels away
            // add .1, or .024 for a super.
            const double cost = (strike.drawing.empty() ? .3 : .02) + away / (sequence.isSuper() ? 2500 : 600);
            if (away <= farthest && (anyhow || std::abs(moved.drawing.higher) < 130))
                consider(moved, {box.x + by.x, box.y + by.y, box.width, box.height}, cost);
        }
    }
    const Strike& chosen = best.strike;
    // When no candidate beat the bar, `best` still holds the old strike. That is no change and
    // must not use up a refit.
    if (chosen.first == strike.first && chosen.move == strike.move && chosen.drawing.text() == strike.drawing.text())
        return false;
    strike = chosen;
    ++strike.refits;
    return true;
}

/// A blow of many hits goes along with the opponent, as far as he has gone when it first misses him.
bool Fitting::keepUp(const ClipPlan& clip, const Sequence& sequence, Strike& strike) const
{
    const std::optional<Rect> box = boxOf(clip, strike);
    if (!box || strike.hits() < 3 || sequence.waits() || (strike.drawing.empty() && !sequence.isSuper())) return false;
    const std::string symbol = symbolOf(clip);
    int most = 0;
    const Moment *caught = nullptr, *lost = nullptr;
    for (const Take* take : takes_) {
        int hits = 0;
        const Moment *first = nullptr, *missed = nullptr;
        for (const Moment& moment : take->moments) {
            if (moment.frame < strike.first || moment.frame > strike.last || moment.clip != symbol) continue;
            if (lands(moment, strike) && hits++ == 0) first = &moment;
            if (lands(moment, strike)) missed = nullptr;
            else if (first && moment.open && (!missed || moment.frame == missed->frame)) missed = &moment;
        }
        // Only near stands with the opponent on the ground are used, and of those the take with
        // the most hits.
        if (hits > most && take->stand.gap <= 60 && take->stand.targetHeight == 0) most = hits, caught = first, lost = missed;
    }
    if (!lost || most >= .7 * strike.hits()) return false;

    Drawing& drawing = strike.drawing;
    if (drawing.empty()) drawing = casting_.force(strike, false), drawing.size = 22;
    // If he went from 100 to 160 in 12 frames, the speed is 5, and a strike of 20 frames gets a
    // path of 100. The `max` avoids a division by zero.
    const double speed = (lost->target.x - caught->target.x) / std::max(1, lost->frame - caught->frame);
    drawing.path = std::round(std::clamp(speed * (strike.last + 1 - strike.first), -500.0, 500.0));
    drawing.size = std::min(60.0, std::round(drawing.radius(strike.hit->power) * 1.15));
    // He has risen above the box. With its top at -50 and his lower edge at -56, the drawing goes
    // up by 16; 20 is the most.
    if (lost->target.bottom() < box->y) drawing.higher += std::round(std::min(20.0, box->y + 10 - lost->target.bottom()));
    ++strike.refits;
    return true;
}

/// Neighbours make room for one that has moved.
static void keepApart(Sequence& sequence)
{
    // Needs the strikes in order of their frames. With frames 10 to 13 and the next strike on 16,
    // `latest` becomes at most 12, so that even the latest start ends on 15. `first` stays within
    // its own window.
    std::vector<Strike>& strikes = sequence.strikes;
    for (size_t i = 0; i + 1 < strikes.size(); ++i) {
        Strike &one = strikes[i], &next = strikes[i + 1];
        one.latest = std::max(one.first, std::min(one.latest, next.first - 1 - (one.last - one.first)));
        next.earliest = std::min(next.first, one.last + 2);
    }
}

bool Fitting::mend()
{
    bool mended = false;
    for (ClipPlan& clip : plan_.clips)
        for (Sequence& sequence : clip.sequences)
            for (Strike& strike : sequence.strikes) {
                if (!strike.hit || strike.refits >= 4) continue;
                keepApart(sequence);
                // Ordinary mending gets two refits, going along a third. Only a blow that never
                // lands may use the fourth, and then takes whatever reaches him.
                const bool changed = (strike.refits < 2 && mend(clip, sequence, strike, false)) ||
                    (everLands(clip, strike) ? strike.refits < 3 && keepUp(clip, sequence, strike)
                                             : mend(clip, sequence, strike, true));
                mended |= changed;
                // Leaves this sequence only; others may still get a change in the same round, as
                // they do not build on this one.
                if (changed) break;
            }
    return mended;
}

// Strikes without a hit stay, and so do those that no take has got to.
bool Fitting::dropMisses()
{
    size_t dropped = 0;
    for (ClipPlan& clip : plan_.clips)
        for (Sequence& sequence : clip.sequences)
            dropped +=
                std::erase_if(sequence.strikes, [&](const Strike& strike) { return strike.hit && !everLands(clip, strike); });
    return dropped > 0;
}
