#include "platform/movie/Scripts.h"
#include <map>
#include <string>

static std::map<std::string, ScriptFactory, std::less<>>& classes()
{
    static std::map<std::string, ScriptFactory, std::less<>> classes;
    return classes;
}

ScriptClass::ScriptClass(std::string_view name, ScriptFactory make) { classes()[std::string(name)] = make; }

ScriptFactory scriptNamed(std::string_view name)
{
    const auto found = classes().find(name);
    return found == classes().end() ? nullptr : found->second;
}
