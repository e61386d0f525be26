/*
 * Keeps the table of script classes by name: constructing a ScriptClass enters it, and named looks
 * it up.
 */
#include "platform/movie/Scripts.h"
#include <map>
#include <stdexcept>
#include <string>

static std::map<std::string, const ScriptClass*, std::less<>>& classes()
{
    // Made at the first call, so the table is there however early a ScriptClass in another file is
    // constructed.
    static std::map<std::string, const ScriptClass*, std::less<>> classes;
    return classes;
}

ScriptClass::ScriptClass(std::string_view name, Factory make) : make(make) { classes()[std::string(name)] = this; }

const ScriptClass* ScriptClass::named(std::string_view name)
{
    const auto found = classes().find(name);
    return found == classes().end() ? nullptr : found->second;
}

std::unique_ptr<const ReadyCues> ScriptClass::prepare(std::span<const CueText>) const
{
    throw std::runtime_error("its script class takes no cues");
}
