#include "studio/Source.h"
#include "platform/files/Files.h"
#include <algorithm>
#include <set>

void Source::fail(const std::string& reason) const
{
    throw Mistake(file + (line ? ":" + std::to_string(line) : "") + ": " + reason);
}

JsonFile::JsonFile(std::string path) : path_(std::move(path)), text_(readTextFile(path_))
{
    std::vector<std::set<std::string>> open;                // the names of each object that is being read
    const auto refuseTwins = [&](int, nlohmann::json::parse_event_t event, const nlohmann::json& read) {
        if (event == nlohmann::json::parse_event_t::object_start) open.emplace_back();
        if (event == nlohmann::json::parse_event_t::object_end) open.pop_back();
        if (event == nlohmann::json::parse_event_t::key && !open.back().insert(read).second)
            throw std::runtime_error(read.dump() + " stands there twice");
        return true;
    };
    Source{path_}.blame([&] { all_ = nlohmann::json::parse(text_, refuseTwins); });
}

void JsonFile::each(const std::string& section, const std::function<void(const std::string&, const nlohmann::json&)>& read) const
{
    const nlohmann::json& entries = section.empty() ? all_ : at({section}).blame([&]() -> auto& { return all_.at(section); });
    for (const auto& [name, entry] : entries.items())
        at({section, name}).blame([&] { read(name, entry); });
}

void JsonFile::checkName(const char* kind, const std::string& name, const std::vector<std::string>& known) const
{
    if (std::ranges::count(known, name) == 0) at({name}).blame([&] { refuseName(kind, name, known); });
}

Source JsonFile::at(std::initializer_list<std::string> names) const
{
    size_t place = 0;
    for (const std::string& name : names)
        if (const size_t next = text_.find('"' + name + '"', place); !name.empty() && next != text_.npos) place = next;
    return {path_, 1 + int(std::count(text_.begin(), text_.begin() + place, '\n'))};
}
