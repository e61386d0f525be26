#pragma once
#include <memory>
#include <string_view>

class Clip;
class ClipScript;

/// Frame scripts are classes of this program; a movie file names the class of each clip that has one.
using ScriptFactory = std::unique_ptr<ClipScript> (*)(Clip& clip);

/// Makes a class known under the name that movie files use, before main runs:
///     static ScriptClass hits("hits_mc", [](Clip& clip) -> std::unique_ptr<ClipScript> {
///         return std::make_unique<hits_mc>(clip);
///     });
struct ScriptClass {
    ScriptClass(std::string_view name, ScriptFactory make);
};
/// Null when no such class exists.
ScriptFactory scriptNamed(std::string_view name);
