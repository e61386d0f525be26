#include "studio/play/Review.h"
#include "studio/draft/Plan.h"
#include "studio/fighter/Template.h"
#include <algorithm>

namespace {
using Take = Rehearsal::Take;
using Kind = Take::Kind;

/// Each mode has commands of its own.
struct Command {
    std::string label;
    Rehearsal::Commands mode;
    auto operator<=>(const Command&) const = default;
};

class FormReview {
public:
    FormReview(const Storyboard& board, size_t form, const Rehearsal& rehearsal, const Template& usual)
        : board_(board), number_(form), form_(board.forms[form]), rehearsal_(rehearsal), usual_(usual)
    {
        for (const Take& take : rehearsal.takes)
            if (take.form == form && take.complete && !take.commands.empty()) takes_.push_back(&take);
        dropRepeats();
    }

    std::set<std::string> failures()
    {
        findUnanswered();
        findHarmless();
        findUnlinked();
        findUneven();
        judge(form_.clip);
        for (const Timeline& clip : form_.clips) judge(clip);
        return failures_;
    }

    std::string hints() const
    {
        std::map<std::string, double> supers;
        std::set<std::string> landed;
        for (const Take* take : takes_) {
            if (const std::string& label = take->commands.back(); label.find("必杀") != label.npos)
                supers[label] = std::max(supers[label], take->damage);
            for (const Rehearsal::Moment& moment : take->moments) landed.insert(moment.landed);
        }
        std::string text = "damage:", unused;
        for (const auto& [label, damage] : supers) text += " " + label + " " + std::to_string(int(damage));
        const FormScripts scripts(board_, number_);
        for (size_t i = 0; i < scripts.ownHits; ++i)
            if (!landed.contains(scripts.hits[i].id)) unused += " " + scripts.hits[i].id;
        return unused.empty() ? text : text + " | never lands:" + unused;
    }

private:
    /// A mode counts only with the commands that it changes: those that play frames which they have not played before.
    void dropRepeats()
    {
        const std::string clip = Storyboard::symbolOf(number_, form_.clip);
        std::set<std::pair<std::string, int>> played;
        std::set<Command> changed;
        for (const Take* take : takes_)
            for (const Rehearsal::Moment& moment : take->moments)
                if (moment.commands == take->commands.size() && moment.clip == clip &&
                    played.emplace(take->commands.back(), moment.frame).second)
                    changed.insert({take->commands.back(), take->mode});
        std::erase_if(takes_,
            [&](const Take* take) { return !take->mode.empty() && !changed.contains({take->commands.back(), take->mode}); });
    }

    void findUnanswered()
    {
        std::map<std::string, bool> answered;
        for (const Take& take : rehearsal_.takes)
            if (take.form == number_ && take.kind == Kind::Answer) answered[take.commands.back()] |= take.complete;
        for (const auto& [label, ever] : answered)
            if (!ever) failures_.insert(Take{number_}.name() + ": the opponent's attack never starts " + label);
    }

    /// What can be commanded by itself counts so, not with what lingers of another move. A stance does the harm of its answer.
    void findHarmless()
    {
        std::map<Command, double> alone, following;
        for (const Take* take : takes_) {
            const Rehearsal::Commands& commands = take->commands;
            const auto credit = [&](size_t command) {
                const bool opens = command == 0 || (command == 1 && commands[0] == "跳");
                (opens ? alone : following)[{commands[command], take->mode}] += take->damage;
            };
            credit(commands.size() - 1);
            if (take->kind == Kind::Answer && commands.size() > 1) credit(commands.size() - 2);
        }
        alone.merge(following);
        for (const auto& [command, damage] : alone)
            if (damage <= 0) found_[{Meant::Harmless, command.label}] = "harms nobody" + after(command.mode);
    }

    /// A blow of a chain has to land while the one before it still hurts, when it is pressed at once.
    void findUnlinked()
    {
        std::map<Command, bool> inChain, otherwise;
        for (const Take* take : takes_) {
            const std::string& label = take->commands.back();
            const bool plain = take->kind == Kind::Chain && take->stand.onGround() && !take->stand.cornered;
            if (take->commands.size() < 2 || !(plain || (isChain(label) && label != "砍1"))) continue;
            const auto first = std::ranges::find_if(take->moments, [&](const Rehearsal::Moment& moment) {
                return moment.commands == take->commands.size() && !moment.landed.empty();
            });
            (plain ? inChain : otherwise)[{label, take->mode}] |= first != take->moments.end() && first->reeling;
        }
        inChain.merge(otherwise);
        for (const auto& [command, linked] : inChain)
            if (!linked && !found_.contains({Meant::Harmless, command.label}))
                found_[{Meant::Unlinked, command.label}] = "does not link" + after(command.mode);
    }

    /// A super that hits has to do half of what it does further away, and in the corner half of what it does in the open.
    void findUneven()
    {
        std::map<Command, std::vector<const Take*>> rows;
        for (const Take* take : takes_)
            if (take->kind == Kind::Distance) rows[{take->commands.back(), take->mode}].push_back(take);
        for (const auto& [command, row] : rows) {
            bool hole = false;
            std::string text = "has a hole" + after(command.mode) + "; from near to far it does";
            for (const Take* take : row) {
                const Rehearsal::Stand& stand = take->stand;
                hole |= std::ranges::any_of(row, [&](const Take* other) {
                    if (other->stand.cornered || take->damage * 2 >= other->damage) return false;
                    return stand.cornered ? other->stand.gap == stand.gap : take->damage > 0 && other->stand.gap > stand.gap;
                });
                text += (stand.cornered ? ", in the corner " : " ") + std::to_string(int(take->damage));
            }
            if (hole) found_[{Meant::Uneven, command.label}] = text;
        }
    }

    void judge(const Timeline& timeline)
    {
        const bool ofTheForm = &timeline == &form_.clip;
        const std::string symbol = Storyboard::symbolOf(number_, timeline);
        const std::string place = Take{number_}.name() + (ofTheForm ? "" : ", clip " + timeline.title()) + ": ";
        const std::vector<Entry>& entries = timeline.entries;
        for (auto entry = entries.begin(); entry != entries.end(); ++entry) {
            if (entry->label.empty() || (ofTheForm ? isUsual(entry->label) : entry->label == "stop")) continue;
            const auto next = std::find_if(entry + 1, entries.end(), [](const Entry& other) { return !other.label.empty(); });
            const auto starts = [&](const Take* take) { return take->commands.back() == entry->label; };
            // the frame of a label is passed within a tick
            const bool reached = rehearsal_.played(symbol, entry->first, std::max(next[-1].last, entry->first + 1)) ||
                (ofTheForm && std::ranges::any_of(takes_, starts));
            for (const auto& [meant, word] : meantWords) {
                const auto found = ofTheForm ? found_.find({meant, entry->label}) : found_.end();
                const std::string fault = meant == Meant::Unreached && !reached ? "is never reached"
                    : found != found_.end()                                     ? found->second
                                                                                : "";
                if (fault.empty() == entry->meant.contains(meant))
                    failures_.insert(place + entry->label + " " + (fault.empty() ? "is not " + std::string(word) : fault));
            }
        }
        for (const auto& [frame, rows] : timeline.cues)
            if (!timeline.shows(frame) && rehearsal_.played(symbol, frame, frame))
                failures_.insert(place + "frame " + std::to_string(frame) + " is played, though it is \"never shown\"");
    }

    bool isUsual(const std::string& label) const { return label == "drevai" || usual_.find(label); }

    static std::string after(const Rehearsal::Commands& mode)
    {
        std::string text = mode.empty() ? "" : " after";
        for (const std::string& label : mode) text += " " + label;
        return text;
    }

    const Storyboard& board_;
    const size_t number_;
    const Storyboard::Form& form_;
    const Rehearsal& rehearsal_;
    const Template& usual_;
    std::vector<const Take*> takes_;
    std::map<std::pair<Meant, std::string>, std::string> found_;        ///< of a label, in words
    std::set<std::string> failures_;
};
}

std::vector<Rehearsal::Brief> Review::briefsOf(const Storyboard& board)
{
    std::vector<Rehearsal::Brief> briefs;
    for (const Storyboard::Form& form : board.forms) briefs.push_back({form.modes, form.unreached});
    return briefs;
}

Review::Review(const std::string& root, const Storyboard& board, Fight& fight)
    : rehearsal(fight, briefsOf(board)), failures(rehearsal.faults)
{
    for (const std::string& miss : rehearsal.misses) failures.insert("never hits: " + miss);
    const Template usual(root);
    for (size_t form = 0; form < board.forms.size(); ++form) {
        FormReview review(board, form, rehearsal, usual);
        failures.merge(review.failures());
        hints.push_back(review.hints());
    }
}
