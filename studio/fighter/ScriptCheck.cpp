#include "studio/fighter/ScriptCheck.h"
#include <algorithm>
#include <map>
#include <stdexcept>

/// Which argument of a call is a label of the clip.
static const std::map<std::string, size_t> labelArguments{{"loop", 0}, {"gotoAndPlay", 0}, {"gotoAndStop", 0}, {"idle", 0},
    {"setJump", 0}, {"setJumpQuick", 0}, {"setJumpDown", 0}, {"setDash", 0}, {"setDashBack", 0}, {"setAttack", 0},
    {"setSkill1", 0}, {"setSkill2", 0}, {"setZhao1", 0}, {"setZhao2", 0}, {"setZhao3", 0}, {"setCatch1", 0}, {"setCatch2", 0},
    {"setBisha", 0}, {"setBishaUP", 0}, {"setBishaSUPER", 0}, {"setAttackAIR", 0}, {"setSkillAIR", 0}, {"setBishaAIR", 0},
    {"setDrevai", 0}, {"setTouchFloor", 0}, {"setHitTarget", 1}, {"setHurtAction", 0}, {"unHoldAttack", 0}, {"unHoldSkill", 0},
    {"unHoldBisha", 0}, {"justHitToPlay", 1}};

static bool isNumber(const std::string& label) { return label.find_first_not_of("0123456789") == std::string::npos; }

void checkScripts(const MovieBuilder& movie, const Content& content, const Scripts& scripts, const std::string& fighter)
{
    for (const Entry& entry : content.forms.back().clip.entries)
        if (entry.label == "drevai") content.fail(entry.line, "the last form has none to turn into: leave \"drevai\" out");

    const auto has = [](const ClipBuilder& clip, const std::string& label) {
        return std::any_of(clip.labels.begin(), clip.labels.end(), [&](auto& known) { return known.first == label; });
    };
    for (const ClipBuilder& clip : movie.clips()) {
        const ClipScripts* own = scripts.find(clip.scriptName);
        if (!own) continue;
        const bool form = clip.scriptName.starts_with(fighter + "::Form");
        for (const ScriptCall& call : own->calls) {
            const auto argument = labelArguments.find(call.name);
            const std::string label = argument == labelArguments.end() ? "" : call.text(argument->second);
            // an attacker's scripts also drive the fighter who sent it
            if (label.empty() || isNumber(label) || (!form && call.on != "attacker" && call.on != "clip") || has(clip, label))
                continue;
            throw std::runtime_error(call.where() + call.name + " names \"" + label + "\", a label that \"" + clip.name +
                "\" lacks in " + content.file);
        }
    }
}
