/*
 * Answers questions about a storyboard once it is read, such as which clip a form sends off, and
 * finds the files that a fighter is built from.
 */
#include "studio/fighter/Storyboard.h"
#include "platform/files/Files.h"
#include <algorithm>
#include <filesystem>

bool Timeline::shows(int frame) const
{
    return std::ranges::any_of(entries, [&](const Entry& entry) { return entry.first <= frame && frame <= entry.last; });
}

Storyboard::Storyboard(const std::string& root, const std::string& fighter)
    : Storyboard(root, fighter, readTextFile(root + "/" + fileOf(fighter)))
{
}

const Timeline* Storyboard::sent(size_t form, const std::string& child, int frame) const
{
    const Timeline* found = nullptr;
    for (const Timeline& clip : forms[form].clips)
        if (clip.name == child && (clip.addedAt == frame || (clip.addedAt == 0 && !found))) found = &clip;
    return found || form == 0 ? found : sent(form - 1, child, frame);
}

std::string Storyboard::symbolOf(size_t form, const Timeline& timeline)
{
    return "form" + std::to_string(form + 1) + "." + timeline.title();
}

std::vector<std::string> Storyboard::filesOf(const std::string& root, const std::string& fighter)
{
    static constexpr std::string_view mark = "form like=";
    std::vector<std::string> files{fileOf(fighter)};
    // The list grows while it is walked, so models of models are found too; by index, since
    // push_back may move the strings. Each file is listed once, so circles end.
    for (size_t i = 0; i < files.size(); ++i) {
        const std::string text = readTextFile(root + "/" + files[i]);
        for (size_t at = 0; (at = text.find(mark, at)) != text.npos;) {
            at += mark.size();
            const std::string model = fileOf(text.substr(at, text.find('/', at) - at));
            if (std::filesystem::exists(root + "/" + model) && std::ranges::count(files, model) == 0) files.push_back(model);
        }
    }
    return files;
}
