#pragma once
#include "platform/display/Clip.h"

/// Frame scripts are classes of this program; a movie file names the class of each clip that has one.
using ScriptFactory = std::unique_ptr<ClipScript> (*)(Clip& clip);

/// Makes a class known under the name that movie files use, before main runs:
///     static ScriptClass hits("hits_mc", [](Clip& clip) { return std::make_unique<hits_mc>(clip); });
struct ScriptClass {
    ScriptClass(std::string_view name, std::unique_ptr<ClipScript> (*make)(Clip& clip));
};
/// Null when no such class exists.
ScriptFactory scriptNamed(std::string_view name);
