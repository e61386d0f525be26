/*
 * Rehearses a fighter against several partners and turns what happened into a set of failures. For
 * each setting a FormReview per form reads the recorded takes and yields findings, which the file
 * may declare as meant, and faults, which it may not. The Review merges the findings of all
 * settings by form, and only then does judge compare them with the words in the file, in both
 * directions. Damage is gathered alongside, to spot commands that hurt one partner and spare
 * another.
 */
#include "studio/play/Review.h"
#include "GameConfig.h"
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
    // Orders by label, then by mode, so that a Command can be a key in a map and the same label in
    // two modes stays two entries.
    auto operator<=>(const Command&) const = default;
};

/// What is wrong with a label, unless it is meant: by the name of its clip, the label and the kind; in words.
using Findings = std::map<std::tuple<std::string, std::string, Meant>, std::string>;

/// What one form has shown in one rehearsal.
class FormReview {
public:
    // The review keeps references to the board and the rehearsal, and takes_ points into the
    // latter, so both have to outlive it.
    FormReview(const Storyboard& board, size_t form, const Rehearsal& rehearsal)
        : board_(board), number_(form), form_(board.forms[form]), rehearsal_(rehearsal)
    {
        for (const Take& take : rehearsal.takes) {
            // The checks call commands.back() on the takes kept here without asking, so one
            // without commands must not get in.
            const bool counts = take.form == form && take.complete && !take.commands.empty();
            if (counts && rehearsal.isChanged(take)) takes_.push_back(&take);
        }
        // These two also run on a rehearsal of distances alone; the others need a full one.
        // findHarmless has to come before findUnlinked and findWasted, which keep silent about a
        // label already found harmless.
        findUneven();
        findHigh();
        if (rehearsal.onlyDistances) return;
        findHarmless();
        findUnanswered();
        findUnlinked();
        findEndless();
        findWasted();
        findUnreached(form_.clip);
        for (const Timeline& clip : form_.clips) findUnreached(clip);
    }

    Findings findings;
    std::vector<std::string> faults;                ///< that can't be meant
    std::map<Command, double> damage;               ///< the most that a command does to one who stands

    // Gives a line such as "damage: 必杀 120 | never lands: k4": the best damage of each super, then
    // those of the form's own hits that no counted take has landed.
    std::string hints() const
    {
        std::map<std::string, double> supers;
        std::set<std::string> landed;
        for (const Take* take : takes_) {
            if (const std::string& label = take->commands.back(); isSuper(label))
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
    void findUnanswered()
    {
        // Reads the rehearsal's takes instead of takes_, which has lost the incomplete ones. An
        // incomplete take still enters its label as false, and one complete take is enough to
        // clear it.
        std::map<std::string, bool> answered;
        for (const Take& take : rehearsal_.takes)
            if (take.form == number_ && take.kind == Kind::Answer) answered[take.commands.back()] |= take.complete;
        for (const auto& [label, ever] : answered)
            if (!ever) faults.push_back(Take{number_}.name() + ": the opponent's attack never starts " + label);
    }

    /// What can be commanded by itself counts so, not with what lingers of another move. A stance does the harm of its answer.
    void findHarmless()
    {
        // Damage is summed per command, in one map for commands given by themselves and in another
        // for those that follow something. A command that did 0 alone and 30 after another move
        // still counts as harmless.
        std::map<Command, double> alone, following;
        for (const Take* take : takes_) {
            const Rehearsal::Commands& commands = take->commands;
            // A command right after the jump "跳" counts as given by itself, since it can't be had
            // without the jump.
            const auto credit = [&](size_t command) {
                const bool opens = command == 0 || (command == 1 && commands[0] == "跳");
                (opens ? alone : following)[{commands[command], take->mode}] += take->damage;
            };
            credit(commands.size() - 1);
            // The command before the answer gets the same damage, or a stance that only its answer
            // makes hurtful would be reported.
            if (take->kind == Kind::Answer && commands.size() > 1 && take->damage > 0) credit(commands.size() - 2);
        }
        // merge leaves keys that are already there untouched, so what follows another move is used
        // only for commands never seen alone.
        alone.merge(following);
        for (const auto& [command, damage] : alone)
            if (damage <= 0) finding(command, Meant::Harmless) = "harms nobody" + after(command.mode);
    }

    /// A blow of a chain has to land while the one before it still hurts, when it is pressed at once.
    void findUnlinked()
    {
        // Takes of a plain chain, on the ground and out of the corner, have the say; the others
        // count only for commands that have no such take. One take that links is enough.
        std::map<Command, bool> inChain, otherwise;
        for (const Take* take : takes_) {
            const std::string& label = take->commands.back();
            const bool plain = take->kind == Kind::Chain && take->stand.onGround() && !take->stand.cornered;
            if (take->commands.size() < 2 || !(plain || (isChain(label) && label != "砍1"))) continue;
            // The first hit after the last command was given: with two commands, the first moment
            // that counts 2 and has landed something. It links if the opponent was reeling then.
            const auto first = std::ranges::find_if(take->moments, [&](const Rehearsal::Moment& moment) {
                return moment.commands == take->commands.size() && !moment.landed.empty();
            });
            (plain ? inChain : otherwise)[{label, take->mode}] |= first != take->moments.end() && first->reeling;
        }
        inChain.merge(otherwise);
        // A blow that harms nobody can't link either, so it is reported once, as harmless.
        for (const auto& [command, linked] : inChain)
            if (!linked && !findings.contains({form_.clip.title(), command.label, Meant::Harmless}))
                finding(command, Meant::Unlinked) = "does not link" + after(command.mode);
    }

    /// A super that a blow of the chain arms has to hit whom that blow still holds, when it is pressed at once.
    void findWasted()
    {
        for (const Take* take : takes_) {
            const Rehearsal::Commands& commands = take->commands;
            const std::string& label = commands.back();
            // What remains are supers pressed right after a blow of the chain that did no damage.
            // The first moment with all commands given then tells whether the opponent was still
            // held; if he was not, the super is not to blame.
            if (commands.size() < 2 || !isSuper(label) || !isChain(*(commands.end() - 2)) || take->damage > 0) continue;
            const auto first = std::ranges::find(take->moments, commands.size(), &Rehearsal::Moment::commands);
            const bool holds = first != take->moments.end() && first->reeling && take->stand.onGround() && !take->stand.cornered;
            if (holds && !findings.contains({form_.clip.title(), label, Meant::Harmless}))
                finding({label, take->mode}, Meant::Unlinked) = "misses after " + *(commands.end() - 2) + after(take->mode);
        }
    }

    /// A command has to do half of what it does further away, and a super in the corner half of what it does in the open.
    void findUneven()
    {
        std::map<Command, std::vector<const Take*>> rows;
        for (const Take* take : takes_)
            if (take->kind == Kind::Distance) rows[{take->commands.back(), take->mode}].push_back(take);
        for (const auto& [command, row] : rows) {
            damage[command] = std::ranges::max(row, {}, &Take::damage)->damage;
            bool hole = false;
            std::string text = "has a hole" + after(command.mode) + "; from near to far it does";
            for (const Take* take : row) {
                const Rehearsal::Stand& stand = take->stand;
                // A take is compared with those in the open: one in the corner with the same gap,
                // any other with greater gaps. Damage of 40, 15, 40 from near to far is a hole, as
                // 15 * 2 is below 40; 40, 15 is none, for nothing further away does more.
                hole |= std::ranges::any_of(row, [&](const Take* other) {
                    if (other->stand.cornered || take->damage * 2 >= other->damage) return false;
                    return stand.cornered ? other->stand.gap == stand.gap : other->stand.gap > stand.gap;
                });
                text += (stand.cornered ? ", in the corner " : " ") + std::to_string(int(take->damage));
            }
            if (hole) finding(command, Meant::Uneven) = text;
        }
    }

    /// A blow out of a jump has to hit one who stands where he comes down.
    void findHigh()
    {
        std::map<Command, bool> landed;
        for (const Take* take : takes_) {
            const Rehearsal::Commands& commands = take->commands;
            // A jump alone has no blow to judge. One take that hits clears the command in its
            // mode.
            if (take->kind == Kind::Jump && commands.size() > 1) landed[{commands.back(), take->mode}] |= take->damage > 0;
        }
        for (const auto& [command, ever] : landed)
            if (!ever) finding(command, Meant::High) = "passes over one who stands" + after(command.mode);
    }

    void findEndless()
    {
        for (const Take* take : takes_)
            if (take->endless) finding({take->commands.back(), take->mode}, Meant::Endless) = "goes on until the player ends it";
    }

    void findUnreached(const Timeline& timeline)
    {
        const std::string symbol = Storyboard::symbolOf(number_, timeline);
        const std::vector<Entry>& entries = timeline.entries;
        for (auto entry = entries.begin(); entry != entries.end(); ++entry) {
            // Entries without a label belong to the labelled one before them. With a label on
            // frames 10 to 14, an unnamed entry on 15 to 20 and the next label at 21, playing
            // anything from 10 to 20 counts as reaching it.
            const auto next = std::find_if(entry + 1, entries.end(), [](const Entry& other) { return !other.label.empty(); });
            const auto starts = [&](const Take* take) { return take->commands.back() == entry->label; };
            // the frame of a label is passed within a tick
            if (rehearsal_.played(symbol, entry->first, std::max(next[-1].last, entry->first + 1))) continue;
            // In the form's main clip, a label that some counted take ends with has been
            // commanded, so it is not reported even if its frames were not seen. Labels of other
            // clips have no such excuse.
            if (&timeline != &form_.clip || std::ranges::none_of(takes_, starts))
                findings[{timeline.title(), entry->label, Meant::Unreached}] = "is never reached";
        }
        for (const auto& [frame, rows] : timeline.cues)
            if (!timeline.shows(frame) && rehearsal_.played(symbol, frame, frame))
                faults.push_back(symbol + ": frame " + std::to_string(frame) + " is played, though it is \"never shown\"");
    }

    // The slot for a finding, made if it is not there. The key leaves out the mode, so a label has
    // one text for each kind, and a later assignment replaces an earlier one.
    std::string& finding(const Command& command, Meant what) { return findings[{form_.clip.title(), command.label, what}]; }

    static bool isSuper(const std::string& label) { return label.find("必杀") != label.npos; }

    // For a mode of two labels, a and b, this gives " after a b"; for none, an empty string, so
    // callers can append it as it is.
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
    std::vector<const Take*> takes_;
};

/// Nobody outweighs all others by his hit points or by the blows that land most often.
void weigh(const Storyboard& board, size_t form, const std::string& place, std::set<std::string>& failures)
{
    const auto expect = [&](const std::string& what, double value, int least, int most) {
        if (value < least || value > most)
            failures.insert(place + ": " + what + " is " + std::to_string(int(value)) + ", not from " + std::to_string(least) +
                " to " + std::to_string(most));
    };
    const FormScripts scripts(board, form);
    expect("hp", scripts.hp, 500, 2500);
    // A hit that the form does not have is passed over; the bounds themselves are allowed.
    if (const HitRecord* first = scripts.hit("k1")) expect("the power of k1", first->power, 10, 60);
    for (const std::string blow : {"k2", "k3", "k4", "k5"})
        if (const HitRecord* later = scripts.hit(blow)) expect("the power of " + blow, later->power, 0, 200);
}

/// Each label has to have the words that the findings ask for, and no others.
void judge(const Timeline& timeline, const std::string& place, const Findings& findings, const Template& usual,
    std::set<std::string>& failures)
{
    for (const Entry& entry : timeline.entries) {
        // Labels that the template knows are exempt, like the two named here: nothing is asked of
        // them.
        const bool ofTheEngine = entry.label == "drevai" || entry.label == "stop" || usual.find(entry.label);
        if (entry.label.empty() || ofTheEngine) continue;
        for (const auto& [meant, word] : meantWords) {
            const auto found = findings.find({timeline.title(), entry.label, meant});
            const bool isFound = found != findings.end();
            // Fails both ways: a finding that the file does not call meant gives its text, and a
            // word in the file without a finding gives "is not" and that word. So a word has to go
            // once its finding is gone.
            if (isFound != entry.meant.contains(meant))
                failures.insert(place + ": " + entry.label + " " + (isFound ? found->second : "is not " + std::string(word)));
        }
    }
}
}

std::vector<Rehearsal::Brief> Review::briefsOf(const Storyboard& board)
{
    std::vector<Rehearsal::Brief> briefs;
    for (const Storyboard::Form& form : board.forms) briefs.push_back({form.modes, form.unreached});
    return briefs;
}

Review::Review(const std::string& root, const Storyboard& board, const std::function<Fight&(const std::string&)>& against)
{
    std::vector<Findings> findings(board.forms.size());
    std::vector<std::map<Command, std::pair<std::string, std::string>>> harmed(board.forms.size()); // and who was not
    const int usualRate = GameConfig::FPS_GAME;
    std::unique_ptr<const Rehearsal> played;
    for (const auto& [partner, framesASecond, nearest, onlyDistances] : settings) {
        Fight& fight = against(partner);
        GameConfig::setGameFps(framesASecond);
        // A rehearsal of distances is built from the one before it, so a full one has to come
        // first in the settings. The old one is released only after the new one has been made.
        played = onlyDistances ? std::make_unique<Rehearsal>(fight, *played, nearest)
                               : std::make_unique<Rehearsal>(fight, briefsOf(board), nearest);
        const Rehearsal& rehearsal = *played;
        const std::string where = std::string(" [") + partner + ", " + std::to_string(framesASecond) + " frames a second]";
        for (const std::string& fault : rehearsal.faults) failures.insert(fault + where);
        for (const std::string& miss : rehearsal.misses) failures.insert("never hits: " + miss + where);
        for (size_t form = 0; form < board.forms.size(); ++form) {
            const FormReview review(board, form, rehearsal);
            for (const std::string& fault : review.faults) failures.insert(fault + where);
            // try_emplace keeps the words of the first setting that shows a finding; later ones
            // add nothing to it.
            for (const auto& [what, text] : review.findings) findings[form].try_emplace(what, text + where);
            for (const auto& [command, damage] : review.damage) {
                // A partner counts as hurt if the command does damage from at least one distance,
                // for the value is the best of its row.
                auto& [hurt, spared] = harmed[form][command];
                (damage > 0 ? hurt : spared) += std::string(" ") + partner;
            }
            // True only during the first setting, when hints still grows; so there is one line for
            // each form, from that partner.
            if (hints.size() == form) hints.push_back(review.hints());
        }
    }
    GameConfig::setGameFps(usualRate);

    // Judging waits until the settings are through: a word in the file is borne out if any one
    // partner has shown it, and would fail against the others if each were judged apart.
    const Template usual(root);
    for (size_t form = 0; form < board.forms.size(); ++form) {
        const std::string place = Take{form}.name();
        weigh(board, form, place, failures);
        // A command that spares every partner is no matter for this check, nor is one that hurts
        // them all.
        for (const auto& [command, who] : harmed[form])
            if (!who.first.empty() && !who.second.empty())
                failures.insert(place + ": " + command.label + " hurts" + who.first + ", but never" + who.second);
        judge(board.forms[form].clip, place, findings[form], usual, failures);
        for (const Timeline& clip : board.forms[form].clips)
            judge(clip, place + ", clip " + clip.title(), findings[form], usual, failures);
    }
}
