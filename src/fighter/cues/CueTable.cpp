/*
 * Finds a written cue by its name and binds its arguments into a call. A class's own kinds stand
 * before the inherited ones and the search stops at the first match, so an own kind hides an
 * inherited one of the same name.
 */
#include "fighter/cues/CueTable.h"
#include "platform/core/Nearest.h"
#include <algorithm>

CueTable::CueTable(std::vector<CueKind> own, const CueTable* inherited) : kinds_(std::move(own))
{
    // The inherited kinds are copied, so that table need not outlive this one.
    if (inherited) kinds_.insert(kinds_.end(), inherited->kinds_.begin(), inherited->kinds_.end());
}

CueTable::Bound CueTable::bind(const Cue& cue, bool asked) const
{
    const auto kind = std::ranges::find(kinds_, cue.name, &CueKind::name);
    if (kind == kinds_.end()) {
        std::vector<std::string> names;
        for (const CueKind& known : kinds_) names.push_back(known.name);
        refuseName("cue", cue.name, names);
    }
    CueArguments arguments(cue);
    if (asked && !kind->answers) arguments.fail("answers nothing, so it can't be asked");
    ReadyCue call = kind->bind(arguments);
    arguments.finish();
    return {std::move(call), std::move(arguments.mentions)};
}
