/*
 * Reads the cues of a timeline into a flat list of calls, each with its frame, its source and the
 * names it mentions. ClipScripts does this for one clip; FormScripts adds the blows, faces and
 * stats, those of earlier forms included. The lookups give an empty text, zero or null when there
 * is nothing to find.
 */
#include "studio/fighter/Scripts.h"
#include "fighter/cues/Records.h"
#include <algorithm>

std::string ScriptCall::named(Named what) const
{
    const auto found = std::ranges::find(mentions, what, &CueArguments::Mention::what);
    return found == mentions.end() ? "" : found->text;
}

double ScriptCall::number(size_t argument) const { return argument < words.size() ? std::atof(words[argument].c_str()) : 0; }

template <class Params> static Params paramsOf(Cue cue)
{
    // Works on a copy, so the call keeps its words; just those with = in them go on to the params.
    std::erase_if(cue.words, [](const std::string& word) { return word.find('=') == word.npos; });
    Params params;
    CueArguments(cue).next(params);
    return params;
}
BulletParams ScriptCall::bullet() const { return paramsOf<BulletParams>(*this); }
AttackerParams ScriptCall::attacker() const { return paramsOf<AttackerParams>(*this); }
MoveTargetParams ScriptCall::grab() const { return paramsOf<MoveTargetParams>(*this); }

// Without a dot find gives npos, and npos + 1 is 0, so the whole name is returned.
std::string_view memberOf(const ScriptCall& call) { return std::string_view(call.name).substr(call.name.find('.') + 1); }

ClipScripts::ClipScripts(const Timeline& timeline)
{
    const CueTable& table = dynamic_cast<const CuedClass&>(*ScriptClass::named(timeline.script)).table;
    for (const auto& [frame, rows] : timeline.cues)
        for (const CueRow& row : rows) {
            const auto add = [&, frame = frame](const Cue& cue, bool always, bool asked = false) {
                calls.push_back({cue, row.source, frame, always, table.bind(cue, asked).mentions});
            };
            row.source.blame([&] {
                const CueLine line(row.text);
                for (const Cue& cue : line.always) add(cue, true);
                // The question is asked whatever the answer, so it counts as always; its branches
                // don't.
                if (line.question) add(*line.question, true, true);
                for (const Cue& cue : line.ifYes) add(cue, false);
                for (const Cue& cue : line.ifNo) add(cue, false);
            });
        }
}

bool ClipScripts::mentions(const std::string& name) const
{
    return std::ranges::any_of(
        calls, [&](const ScriptCall& call) { return std::ranges::count(call.mentions, name, &CueArguments::Mention::text); });
}

FormScripts::FormScripts(const Storyboard& board, size_t form) : ClipScripts(board.forms[form].clip)
{
    // Own form first, then the earlier ones: a search from the front finds the latest form's blow,
    // and the first ownHits entries are the form's own. Stats go the other way, so that later
    // forms overwrite earlier values.
    for (size_t i = form + 1; i-- > 0;) {
        for (const CueRow& row : board.forms[i].hits) hits.push_back(recordOf<HitRecord>(row));
        for (const Storyboard::Face& face : board.forms[i].faces) faces.push_back(face.id);
    }
    ownHits = board.forms[form].hits.size();
    for (size_t i = 0; i <= form; ++i)
        for (const CueRow& row : board.forms[i].stats) {
            const auto stats = recordOf<FormScript::Stats>(row);
            speed = stats.speed.value_or(speed), hp = stats.hp.value_or(hp);
        }
}

const HitRecord* FormScripts::hit(const std::string& name) const
{
    const auto found = std::ranges::find(hits, name, &HitRecord::id);
    if (found != hits.end()) return &*found;
    // Without a direct match the first atm is cut out and the search repeats: kj1atm2 is looked up
    // as kj12.
    const size_t mark = name.find("atm");
    return mark == name.npos ? nullptr : hit(name.substr(0, mark) + name.substr(mark + 3));
}
