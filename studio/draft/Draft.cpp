/*
 * Completes a fighter's text and improves the result by rehearsal. Missing clips and faces go into
 * the text first; then a FormDraft for each form plans, deals, times and casts its blows. Each
 * round writes the forms into a fresh copy of that text, spars with it and lets the fitting change
 * the plans, until a round changes nothing or the draft can't be prepared.
 */
#include "studio/draft/Draft.h"
#include "studio/draft/FileText.h"
#include "studio/draft/Fitting.h"
#include "studio/fighter/Template.h"
#include "studio/play/Review.h"

namespace {
struct FormDraft {
    FormDraft(const std::string& root, const Storyboard& board, size_t form) : plan(board, form), casting(root, plan)
    {
        outline(plan, Template(root));
        dealBlows(plan);
        timeBlows(plan);
        casting.cast();
    }
    // Must stand before casting, which keeps a reference to it. For the same reason the forms live
    // in a deque, which does not move them when another is added.
    FormPlan plan;
    Casting casting;
};

std::string textOf(FileText file, const std::deque<FormDraft>& forms)
{
    for (const FormDraft& form : forms) {
        const FormPlan& plan = form.plan;
        bool drafted = false;
        for (const ClipPlan& clip : plan.clips) {
            const std::vector<Entry> lines = linesOf(plan, clip);
            drafted |= !lines.empty();
            file.addRanges(plan.number, *clip.timeline, lines);
        }
        if (drafted)
            for (const auto& [child, drawing] : plan.shots) file.addShot(plan.number, child, drawing);
    }
    return file.text();
}
}

std::string draftFighter(Trial& trial, const std::string& root, const std::string& fighter, const std::string& text, bool anew)
{
    FileText file(text);
    if (anew) file.removeRanges();
    for (size_t form = 0, count = Storyboard(root, fighter, text).forms.size(); form < count; ++form) {
        const Storyboard written(root, fighter, file.text());
        file.addClips(written, form);
        file.addFaces(written, form);
    }
    const Storyboard board(root, fighter, file.text());
    std::deque<FormDraft> forms;
    for (size_t form = 0; form < board.forms.size(); ++form) forms.emplace_back(root, board, form);

    constexpr int mendingRounds = 10;
    for (int round = 0;; ++round) {
        const std::string draft = textOf(file, forms);
        Trial::Player player;
        try {
            player = trial.prepare(Storyboard(root, fighter, draft));
        } catch (const std::runtime_error&) {
            return draft;                           // it needs its author, who is told why when he tries it
        }
        const Rehearsal rehearsal(trial.spar(player, Review::settings[0].partner), Review::briefsOf(board));
        bool changed = false;
        for (FormDraft& form : forms) {
            Fitting fitting(form.plan, form.casting, rehearsal, player.clips);
            // Misses are dropped only when nothing was mended in this round. After ten rounds
            // mending ends, and just dropping can keep the loop going.
            changed |= (round < mendingRounds && fitting.mend()) || fitting.dropMisses();
        }
        if (!changed) return draft;
    }
}
