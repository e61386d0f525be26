/*
 * Turns the symbol tables of a movie file into the structures that clips are played from, and
 * throws std::runtime_error where the tables do not fit together. Movie::readSymbols lists the
 * symbols first, then has a SymbolReader fill in each, and last looks for clips that hold
 * themselves. The results point into the file's data and to the movie's own symbols and pictures,
 * so these must stay in place for as long as the symbols are used.
 */
#include "platform/figure/Figure.h"
#include "platform/movie/Movie.h"
#include "platform/movie/Symbol.h"
#include "platform/movie/Text.h"
#include <algorithm>
#include <stdexcept>

namespace {
/// Turns one symbol of the file into what the clip player works with, and refuses what would mislead it.
class SymbolReader {
public:
    SymbolReader(const std::string& movie, const file::Symbol& data, const std::deque<Symbol>& symbols,
        const std::vector<Cutout>& pictures, const std::vector<std::unique_ptr<FigurePainter>>& figures)
        : movie_(movie), data_(data), symbols_(symbols), pictures_(pictures), figures_(figures), frames_(data.frames())
    {
    }

    void readInto(Symbol& symbol) const
    {
        if (frames_ < 1) fail("has no frame");
        // Frames count from 1, so entry 0 is spare, and one more at the end takes the frame after
        // the last. With 10 frames the entries run from 0 to 11, and a child that stays until
        // frame 10 can mark 11.
        symbol.still.assign(frames_ + 2, true);
        // Has to come before the actions, whose targets are looked up among the labels.
        readLabels(symbol);
        symbol.actions.assign(frames_ + 2, nullptr);
        if (data_.actions())
            for (const file::Action* action : *data_.actions()) {
                if (action->go() && !symbol.frameOf(text(action->go())))
                    fail("goes to a label that is not there: " + action->go()->str());
                // Of two actions on one frame, the later in the file stays.
                symbol.actions[frame(action->frame())] = action;
            }
        if (data_.children())
            for (const file::Child* child : *data_.children()) {
                symbol.children.push_back(read(*child));
                markChanges(symbol, symbol.children.back());
            }
        readAreas(symbol);
        readCues(symbol);
    }

private:
    // Refusals of this class go through here, so that each message names the movie and the symbol.
    // Callers rely on it not coming back: they go on as if the check had passed.
    [[noreturn]] void fail(const std::string& what) const
    {
        throw std::runtime_error(movie_ + ": \"" + std::string(text(data_.name())) + "\" " + what);
    }
    // Lets through 1 to frames_ only. The tables by frame are indexed with the result and not
    // checked again.
    int frame(int number) const
    {
        if (number < 1 || number > frames_) fail("names frame " + std::to_string(number) + " of " + std::to_string(frames_));
        return number;
    }
    // Gives a reference into the list itself, as children keep the address of what they refer to.
    template <class List> const typename List::value_type& item(const List& list, size_t number) const
    {
        if (number >= list.size()) fail("refers to something that the file lacks");
        return list[number];
    }

    void readLabels(Symbol& symbol) const
    {
        symbol.labelInForce.assign(frames_ + 2, -1);
        if (!data_.labels()) return;
        for (const file::Label* label : *data_.labels()) symbol.labels.push_back({text(label->name()), frame(label->frame())});
        // Stable, so that labels on the same frame keep the order of the file, and the last of
        // them is the one in force.
        std::stable_sort(symbol.labels.begin(), symbol.labels.end(), [](auto& a, auto& b) { return a.frame < b.frame; });
        // Each label fills from its frame to the end, and the next overwrites the rest, which is
        // why they must be sorted. With labels on frames 2 and 5, frame 1 keeps -1, frames 2 to 4
        // get 0, and those from 5 on get 1.
        for (size_t i = 0; i < symbol.labels.size(); ++i)
            std::fill(symbol.labelInForce.begin() + symbol.labels[i].frame, symbol.labelInForce.end(), int16_t(i));
    }

    TimelineChild read(const file::Child& data) const
    {
        TimelineChild child{&data, text(data.name()), frame(data.first()), frame(data.last())};
        // markChanges counts on all of this: it goes through the keys without a null check and
        // takes first to last as a range.
        if (child.last < child.first || !data.keys() || data.keys()->size() == 0) fail("has a child without a place");
        // Two keys may share a frame, but none may go back, because a glide ends at the key that
        // follows in the list.
        if (!std::is_sorted(data.keys()->begin(), data.keys()->end(), [](auto* a, auto* b) { return a->frame() < b->frame(); }))
            fail("has a child \"" + std::string(child.name) + "\" whose keys are out of order");
        child.blend = blendNamed(text(data.blend()));
        switch (data.kind()) {
        // The symbol may still be without its children at this point; only its address is taken.
        case file::Kind::Clip: child.symbol = &item(symbols_, data.target()); break;
        case file::Kind::Picture: child.picture = &item(pictures_, data.target()); break;
        case file::Kind::Film:
            if (!data.film() || data.film()->size() == 0) fail("has a film without pictures");
            for (const uint16_t picture : *data.film()) child.film.push_back(&item(pictures_, picture));
            break;
        case file::Kind::Text:
            if (!data.text()) fail("has a text without a format");
            break;
        case file::Kind::Container:
            if (data.children())
                for (const file::Child* inner : *data.children()) child.children.push_back(read(*inner));
            break;
        // Called for its check alone; the child keeps no pointer to the figure.
        case file::Kind::Figure: item(figures_, data.target()); break;
        default: fail("has a child of an unknown kind");
        }
        return child;
    }

    void markChanges(Symbol& symbol, const TimelineChild& child) const
    {
        // The child appears on its first frame and is gone on the one after its last: one that
        // stands from 3 to 6 marks 3 and 7.
        symbol.still[child.first] = symbol.still[child.last + 1] = false;
        const auto& keys = *child.data->keys();
        for (unsigned i = 0; i < keys.size(); ++i) {
            // Keys outside the child's time count at its nearer end.
            const int from = std::clamp<int>(keys[i]->frame(), child.first, child.last);
            const bool glides = keys[i]->curve() != file::Curve::Hold && i + 1 < keys.size();
            // A glide changes every frame up to the next key, a hold only the frame of its own
            // key. For a child from 3 to 6 with keys on 3 and 8, a glide marks 3 to 6, a hold just
            // 3, and the second key is clamped to 6.
            const int to = glides ? std::min<int>(keys[i + 1]->frame(), child.last) : from;
            std::fill(symbol.still.begin() + from, symbol.still.begin() + to + 1, false);
        }
        // A film of several pictures may show another one on each frame, whatever its keys say.
        if (child.film.size() > 1) std::fill(symbol.still.begin() + child.first, symbol.still.begin() + child.last + 1, false);
    }

    void readAreas(Symbol& symbol) const
    {
        if (data_.areas())
            for (const file::Area* area : *data_.areas())
                symbol.allAreas.push_back({text(area->name()), frame(area->first()), frame(area->last()),
                    {area->x(), area->y(), area->width(), area->height()}});
        // Lays the areas of all frames end to end, with the start of each frame's run in
        // areaStart. Given 3 frames, A on 1 to 2 and B on 2 to 3, areas is A, A, B, B and
        // areaStart is 0, 0, 1, 3, 4, so frame 2 gets entries 1 and 2. Frame 0 has an empty run,
        // which lets the frame number serve as the index.
        for (int n = 0; n <= frames_; ++n) {
            symbol.areaStart.push_back(uint32_t(symbol.areas.size()));
            for (const Area& area : symbol.allAreas)
                if (area.first <= n && n <= area.last) symbol.areas.push_back(&area);
        }
        // Closes the run of the last frame, as areasOn reads the entry after the one asked for.
        symbol.areaStart.push_back(uint32_t(symbol.areas.size()));
    }

    void readCues(Symbol& symbol) const
    {
        if (!data_.cues()) return;
        const ScriptClass* const script = ScriptClass::named(text(data_.script()));
        if (!script) fail("has cues, but no script class for them");
        std::vector<CueText> cues;
        // A frame of 0 skips the range check and reaches the script class as 0.
        for (const file::Cues* line : *data_.cues())
            cues.push_back({line->frame() ? frame(line->frame()) : 0, text(line->text())});
        try {
            symbol.cues = script->prepare(cues);
        } catch (const std::runtime_error& error) {
            // Thrown anew, so that the message also tells which movie and symbol the cue belongs
            // to.
            fail(error.what());
        }
    }

    const std::string& movie_;
    const file::Symbol& data_;
    const std::deque<Symbol>& symbols_;
    const std::vector<Cutout>& pictures_;
    const std::vector<std::unique_ptr<FigurePainter>>& figures_;
    const int frames_;
};
}

/// A clip that holds itself, at any depth, could never be made. `above`: the clips round this one.
static bool holdsItself(const std::vector<TimelineChild>& children, std::vector<const Symbol*>& above)
{
    // Children of a container lie in the same clip as the container, so they are searched with the
    // chain unchanged.
    for (const TimelineChild& child : children) {
        if (holdsItself(child.children, above)) return true;
        if (!child.symbol) continue;
        // Only the chain from the outermost clip down to here counts. A clip that stands twice
        // side by side is no circle, because pop_back takes it off before the next child; but if A
        // holds B and B holds A, the chain is A, B when A turns up again.
        if (std::find(above.begin(), above.end(), child.symbol) != above.end()) return true;
        above.push_back(child.symbol);
        if (holdsItself(child.symbol->children, above)) return true;
        above.pop_back();
    }
    return false;
}

void Movie::readSymbols()
{
    if (!data_->symbols()) return;
    for (const file::Symbol* symbol : *data_->symbols()) {      // all of them first: they refer to each other
        // A deque leaves its elements where they are when it grows at the end, so pointers to them
        // hold from here on.
        symbols_.push_back({text(symbol->name()), symbol->frames(), symbol});
        symbol_[text(symbol->name())] = &symbols_.back();
    }
    for (Symbol& symbol : symbols_) SymbolReader(name_, *symbol.data, symbols_, pictures_, figures_).readInto(symbol);
    // Needs the children of all symbols, so it cannot be part of the loop above.
    for (const Symbol& symbol : symbols_) {
        std::vector<const Symbol*> above{&symbol};
        if (holdsItself(symbol.children, above))
            throw std::runtime_error(name_ + ": \"" + std::string(symbol.name) + "\" holds itself");
    }
}
