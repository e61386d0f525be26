/*
 * Sorts labels and blow ids into command families through one table, answers from a sequence's
 * cues when it is in a close-up or comes to rest, and sets up the clips of a form. The action clip
 * goes in first, because each attacker's clip searches its calls for the one that sends it.
 */
#include "studio/draft/Plan.h"
#include <algorithm>

namespace {
/// Commands and the stems of their blows; where one name holds another, the longer comes first.
constexpr struct {
    const char *label, *stem;
} commands[]{{"空中必杀", "kzbs"}, {"空中必杀", "kbs"}, {"上必杀", "sbs"}, {"超必杀", "cbs"}, {"必杀", "bs"}, {"跳砍", "tk"},
    {"跳招", "tz"}, {"砍技1", "kj1"}, {"砍技2", "kj2"}, {"招1", "zh1"}, {"招2", "zh2"}, {"招3", "zh3"}, {"摔1", "sh1"},
    {"摔2", "sh2"}, {"砍1", "k1"}, {"砍2", "k2"}, {"砍3", "k3"}, {"砍4", "k4"}, {"砍5", "k5"}, {"砍6", "k6"}, {"砍7", "k7"},
    {"砍8", "k8"}};
}

std::string familyOfLabel(const std::string& label)
{
    for (const auto& command : commands)
        if (label.find(command.label) != label.npos) return command.label;
    return "";
}

std::string familyOfBlow(const std::string& id)
{
    // A stem at the front wins before one further in is looked for: "k1bs" is 砍1 here, while a
    // search anywhere would meet "bs" first and make it 必杀.
    for (const auto& command : commands)
        if (id.starts_with(command.stem)) return command.label;
    for (const auto& command : commands)
        if (id.find(command.stem) != id.npos) return command.label;
    return "";
}

std::string blowOfLabel(const std::string& label)
{
    // What follows the name is kept, so "砍技12" gives "kj1" and "2". For 空中必杀 the first row
    // decides: its stem is "kzbs".
    for (const auto& command : commands)
        if (label.starts_with(command.label)) return command.stem + label.substr(std::string_view(command.label).size());
    return "";
}

bool isChain(const std::string& label)
{
    return !label.empty() && label == "砍" + label.substr(label.size() - 1) && std::isdigit(label.back() & 0xff);
}

const ScriptCall* Sequence::find(std::initializer_list<std::string_view> names, int from) const
{
    for (const ScriptCall* call : calls)
        if (call->frame >= from && std::ranges::count(names, call->name.starts_with("attacker.") ? memberOf(*call) : call->name))
            return call;
    return nullptr;
}

bool Sequence::frozenOn(int frame) const
{
    bool frozen = find({"effect.endBisha"}, frame + 1) && !find({"effect.bisha"});      // since the sequence before
    for (const ScriptCall* call : calls) {
        // With bisha on 10 and endBisha on 30, frames 10 to 29 are frozen. A bisha with no end
        // from its own frame on freezes nothing.
        if (call->frame <= frame && call->name == "effect.bisha") frozen = find({"effect.endBisha"}, call->frame);
        if (call->frame <= frame && call->name == "effect.endBisha") frozen = false;
    }
    return frozen;
}

int Sequence::thaw() const
{
    const ScriptCall* const ends = find({"effect.endBisha"});
    const ScriptCall* const begins = find({"effect.bisha"});
    const bool opens = ends && (!begins || begins->frame - first < 20 || way == Command);
    return opens ? ends->frame : first;
}

bool Sequence::waits() const
{
    // A loop on the last frame counts only if it leads back to this sequence's own label.
    const ScriptCall* const end = find({"stop", "loop", "clip.stop"}, last);
    return way == Loop || (end && end->always && (memberOf(*end) == "stop" || end->named(Named::Label) == label));
}

FormPlan::FormPlan(const Storyboard& board, size_t form) : board(board), number(form), scripts(board, form)
{
    clips.push_back({&board.forms[form].clip, scripts});
    for (const Timeline& timeline : board.forms[form].clips) {
        // A deque leaves its elements in place as it grows, so sentBy can go on pointing into the
        // first clip's calls.
        ClipPlan& clip = clips.emplace_back(ClipPlan{&timeline, ClipScripts(timeline)});
        for (const ScriptCall& call : clips[0].scripts.calls)
            if (!clip.sentBy && board.sent(form, call.named(Named::Attacker), call.frame) == &timeline) clip.sentBy = &call;
        for (const char* name : {"fenshen", "人物", "分身"}) clip.twin |= timeline.name.find(name) != std::string::npos;
    }
}
