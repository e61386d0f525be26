#include "harness/Rehearsal.h"
#include "studio/draft/Plan.h"
#include "studio/fighter/Template.h"
#include "studio/play/Play.h"
#include "studio/play/Trial.h"
#include <algorithm>
#include <cstdio>

namespace {
using Take = Rehearsal::Take;

/// What one form has shown in a rehearsal.
class Review {
public:
    Review(const Storyboard& board, size_t form, const Rehearsal& rehearsal) : form_(board.forms[form]), scripts_(board, form)
    {
        const std::string clip = "form" + std::to_string(form + 1) + ".mc";
        for (const Take& take : rehearsal.takes)
            if (take.form == form) read(take, clip);
    }

    /// Of the table: no box and no bullet has struck with them.
    std::string unusedBlows() const
    {
        std::string ids;
        for (size_t i = 0; i < scripts_.ownHits; ++i)
            if (!landed_.contains(scripts_.hits[i].id)) ids += " " + scripts_.hits[i].id;
        return ids;
    }
    std::string unreachedLabels(const Template& usual) const
    {
        std::string labels;
        for (const Entry& entry : form_.clip.entries) {
            const auto seen = frames_.lower_bound(entry.first);
            const bool known = entry.label.empty() || entry.label == "drevai" || usual.find(entry.label);
            if (!known && (seen == frames_.end() || *seen > entry.last + 1)) labels += " " + entry.label;
        }
        return labels;
    }
    /// The most damage that each command does by itself.
    std::string damages() const
    {
        std::string text;
        for (const Entry& entry : form_.clip.entries)
            if (const auto done = damage_.find(entry.label); done != damage_.end() && entry.label.find("必杀") != std::string::npos)
                text += " " + entry.label + " " + std::to_string(int(done->second));
        return text;
    }
    std::string harmlessCommands() const
    {
        std::string labels;
        for (const auto& [label, damage] : damage_)
            if (damage == 0 && label != "瞬步" && label != "起身") labels += " " + label;
        return labels;
    }
    std::string brokenChains() const
    {
        std::string labels;
        for (const auto& [label, holds] : links_)
            if (!holds) labels += " " + label;
        return labels;
    }

private:
    void read(const Take& take, const std::string& clip)
    {
        double damage = 0;
        bool links = false;
        for (size_t i = 0; i < take.moments.size(); ++i) {
            const Rehearsal::Moment& moment = take.moments[i];
            if (moment.clip == clip) frames_.insert(moment.frame);
            // his attackers see the same blow on the same frame
            if (moment.landed.empty() || (i > 0 && take.moments[i - 1].landed == moment.landed)) continue;
            landed_.insert(moment.landed);
            if (moment.commands < take.commands.size()) continue;
            if (const HitRecord* hit = scripts_.hit(moment.landed)) {
                links |= damage == 0 && moment.reeling;
                damage += std::max(hit->power, 1e-3);
            }
        }
        if (take.commands.empty() || take.commands.back() == "跳" || take.commands.back() == "防御") return;
        const std::string& label = take.commands.back();
        damage_[label] = std::max(damage_[label], damage);
        if (take.commands.size() > 1 && isChain(label) && label != "砍1")
            links_[label] |= links;
    }

    const Storyboard::Form& form_;
    const FormScripts scripts_;
    std::set<int> frames_;
    std::set<std::string> landed_;
    std::map<std::string, double> damage_;
    std::map<std::string, bool> links_;
};

bool tryFighter(Trial& trial, const std::string& root, const std::string& fighter)
{
    const Storyboard board(root, fighter);
    const Trial::Player player = trial.prepare(board);
    trial.errors.clear();
    const Rehearsal rehearsal(trial.cast(player, player));
    for (const std::string& fault : rehearsal.faults) std::printf("%s FAILS %s\n", fighter.c_str(), fault.c_str());
    for (const std::string& miss : rehearsal.misses) std::printf("%s FAILS never hits: %s\n", fighter.c_str(), miss.c_str());
    for (const std::string& error : trial.errors) std::printf("%s FAILS %s\n", fighter.c_str(), error.c_str());
    for (size_t form = 0; form < board.forms.size(); ++form) {
        const Review review(board, form, rehearsal);
        std::string line;
        for (const auto& [title, found] : {std::pair{"damage", review.damages()}, {"never lands", review.unusedBlows()},
                 {"harmless", review.harmlessCommands()}, {"does not link", review.brokenChains()},
                 {"not reached", review.unreachedLabels(Template(root))}})
            if (!found.empty()) line += std::string(" | ") + title + ":" + found;
        std::printf("%s/%zu%s\n", fighter.c_str(), form + 1, line.c_str());
    }
    return rehearsal.faults.empty() && rehearsal.misses.empty() && trial.errors.empty();
}
}

bool tryFighters(const std::string& root, std::span<const std::string> fighters)
{
    Trial trial(root);
    bool well = true;
    for (const std::string& fighter : fighters) {
        try {
            well &= tryFighter(trial, root, fighter);
        } catch (const std::runtime_error& error) {
            std::printf("%s FAILS %s\n", fighter.c_str(), error.what());
            well = false;
        }
    }
    return well;
}
