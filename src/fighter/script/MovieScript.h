#pragma once
#include "fighter/cues/CueTable.h"
#include "platform/display/Clip.h"
#include "platform/movie/Scripts.h"
#include <functional>
#include <string>
#include <vector>

/// One clip of a fight movie, which runs the cues of each frame. State that ends with the clip is a member of the class.
class MovieScript : public ClipScript {
public:
    ~MovieScript() override;

    /// The cues that clips of this class understand.
    static const CueTable& cues();
    void frame(int n) override;

    /// The clip itself: its place and looks, and jumps that the engine does not hear of. The engine steps it: it must not play.
    Clip& clip() const { return *clip_; }
    /// The clip's child of that name. Throws ScriptError without one.
    Node& child(std::string_view name) const;

protected:
    /// Milliseconds since the fight began, counted in its frames: they stand in a pause, and are the same for both players.
    static double fightTime();
    /// Runs on every frame of the game, also while the match is frozen but not while the player pauses, until `unlisten` or the
    /// clip is removed. A name that already listens changes nothing.
    void listen(std::string_view name, std::function<void()> function);
    void unlisten(std::string_view name);

private:
    template <class Script> friend class MovieClass;
    struct Listener {
        std::string name;
        std::function<void()> function;
    };

    void callListeners();

    Clip* clip_ = nullptr;
    std::vector<Listener> listeners_;
};

/// A class of scripts that understands cues.
class CuedClass : public ScriptClass {
public:
    CuedClass(std::string_view name, Factory make, CueTable table) : ScriptClass(name, make), table(std::move(table)) {}

    const CueTable table;
    std::unique_ptr<const ReadyCues> prepare(std::span<const CueText> cues) const override;
};

/// Makes a script known under the name that the movie file uses, with the cues that it adds to those of its base class:
///     static MovieClass<Form1> form1("M002::Form1", {CUE(Form1, beginRun), CUE(Form1, runsOn)});
template <class Script> class MovieClass : public CuedClass {
public:
    explicit MovieClass(std::string_view name, std::vector<CueKind> own = {})
        : CuedClass(name, create, CueTable(std::move(own), &Script::cues()))
    {
    }

private:
    static std::unique_ptr<ClipScript> create(Clip& clip)
    {
        auto script = std::make_unique<Script>();
        script->clip_ = &clip;
        return script;
    }
};
