#pragma once
#include "platform/core/Nearest.h"
#include <functional>
#include <map>
#include <nlohmann/json.hpp>
#include <stdexcept>
#include <string>
#include <vector>

/// Says what is wrong in a file that an author has written: with file, line and reason.
struct Mistake : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// Where something is written.
struct Source {
    std::string file;
    int line = 0;                       ///< 0: in the file as a whole

    /// Throws a Mistake.
    [[noreturn]] void fail(const std::string& reason) const;
    /// Does something, and tells what goes wrong with it as a mistake that stands here, unless it says itself where.
    decltype(auto) blame(auto work) const
    {
        try {
            return work();
        } catch (const Mistake&) {
            throw;
        } catch (const std::exception& error) {
            fail(error.what());
        }
    }
};

/// What stands under that name. Throws std::runtime_error for an unknown one, and tells the nearest.
template <class Thing>
const Thing& lookUp(const char* kind, const std::string& name, const std::map<std::string, Thing>& things)
{
    if (const auto found = things.find(name); found != things.end()) return found->second;
    std::vector<std::string> known;
    for (const auto& [other, thing] : things) known.push_back(other);
    refuseName(kind, name, known);
}

/// A JSON file of content/. What is wrong in it throws a Mistake.
class JsonFile {
public:
    explicit JsonFile(std::string path);

    const nlohmann::json& all() const { return all_; }
    template <class T> T get(const std::string& name) const
    {
        return at({name}).blame([&] { return all_.at(name).get<T>(); });
    }
    /// Reads every entry of a section, or of the whole file for "".
    void each(const std::string& section,
        const std::function<void(const std::string& name, const nlohmann::json& entry)>& read) const;
    /// Refuses a name that is not known, and tells the nearest one.
    void checkName(const char* kind, const std::string& name, const std::vector<std::string>& known) const;
    /// Where the last of these names stands, behind the others.
    Source at(const std::vector<std::string>& names) const;

private:
    std::string path_, text_;
    nlohmann::json all_;
};
