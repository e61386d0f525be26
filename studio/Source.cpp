/*
 * Reads JSON files and turns what goes wrong into mistakes with a file and a line. The constructor
 * parses the text and refuses repeated names. each() and checkName() do their work inside blame(),
 * at the place that at() finds in the raw text, so that errors thrown by a caller's reader gain a
 * place too.
 */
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
    struct Object {
        std::set<std::string> names;
        std::string last;
    };
    std::vector<Object> open;                               // those that are being read, each in the one before it
    const auto refuseTwins = [&](int, nlohmann::json::parse_event_t event, const nlohmann::json& read) {
        if (event == nlohmann::json::parse_event_t::object_start) open.emplace_back();
        if (event == nlohmann::json::parse_event_t::object_end) open.pop_back();
        if (event != nlohmann::json::parse_event_t::key) return true;
        open.back().last = read;
        // The parser itself would quietly keep the last of two equal names.
        if (open.back().names.insert(read).second) return true;
        std::vector<std::string> way;
        for (const Object& object : open) way.push_back(object.last);
        at(way).fail(read.dump() + " stands there twice");
    };
    Source{path_}.blame([&] { all_ = nlohmann::json::parse(text_, refuseTwins); });
}

void JsonFile::each(const std::string& section, const std::function<void(const std::string&, const nlohmann::json&)>& read) const
{
    // The auto& hands on a reference; without it the lambda would copy the section.
    const nlohmann::json& entries = section.empty() ? all_ : at({section}).blame([&]() -> auto& { return all_.at(section); });
    for (const auto& [name, entry] : entries.items())
        at({section, name}).blame([&] { read(name, entry); });
}

void JsonFile::checkName(const char* kind, const std::string& name, const std::vector<std::string>& known) const
{
    if (std::ranges::count(known, name) == 0) at({name}).blame([&] { refuseName(kind, name, known); });
}

Source JsonFile::at(const std::vector<std::string>& names) const
{
    size_t place = 0;
    // Each name is sought from the place of the one before: for moves and jab, the first quoted
    // jab behind moves. Empty or unfound names leave the place alone; when none is found the line
    // is 1.
    for (const std::string& name : names)
        if (const size_t next = text_.find('"' + name + '"', place); !name.empty() && next != text_.npos) place = next;
    return {path_, 1 + int(std::count(text_.begin(), text_.begin() + place, '\n'))};
}
