#pragma once
#include <memory>
#include <span>
#include <string_view>

class Clip;
class ClipScript;

/// A line of cues as the movie file keeps it: what happens on a frame, in words that the clip's script class understands.
struct CueText {
    int frame;
    std::string_view text;
};

/// What a script class has made of a symbol's cues when the movie was loaded. All clips of the symbol share it.
struct ReadyCues {
    virtual ~ReadyCues() = default;
};

/// Frame scripts are classes of this program; a movie file names the class of each clip that has one.
/// This makes a class known under that name, before main runs:
///     static ScriptClass hits("hits_mc", [](Clip& clip) -> std::unique_ptr<ClipScript> {
///         return std::make_unique<hits_mc>(clip);
///     });
class ScriptClass {
public:
    using Factory = std::unique_ptr<ClipScript> (*)(Clip& clip);

    ScriptClass(std::string_view name, Factory make);
    ScriptClass(const ScriptClass&) = delete;
    virtual ~ScriptClass() = default;

    /// Null when no such class exists.
    static const ScriptClass* named(std::string_view name);

    const Factory make;
    /// Throws std::runtime_error for a cue that the class does not understand.
    virtual std::unique_ptr<const ReadyCues> prepare(std::span<const CueText> cues) const;
};
