#pragma once
#include "platform/display/Clip.h"
#include "platform/movie/Scripts.h"
#include <functional>
#include <string>
#include <vector>

/// The frame scripts of one clip of a fight movie. State that ends with the clip is a member of the class.
class MovieScript : public ClipScript {
public:
    ~MovieScript() override;

    /// The clip itself: its place and looks, and jumps that the engine does not hear of.
    Clip& clip() const { return *clip_; }
    /// The clip's child of that name. Throws ScriptError without one.
    Node& child(std::string_view name) const;

protected:
    /// Milliseconds since the fight began, counted in its frames: unlike a device's clock, the same for both players.
    static double now();
    /// Runs on every frame of the game, also while the match is paused or frozen, until `unlisten` or the end of the clip.
    /// A name that already listens changes nothing.
    void listen(std::string_view name, std::function<void()> function);
    void unlisten(std::string_view name);

private:
    template <class Script> friend struct MovieClass;
    struct Listener {
        std::string name;
        std::function<void()> function;
    };

    void callListeners();

    Clip* clip_ = nullptr;
    std::vector<Listener> listeners_;
};

/// Makes a script known under the name that the movie file uses:  static MovieClass<Form1> form1("M009::Form1");
template <class Script> struct MovieClass : ScriptClass {
    explicit MovieClass(std::string_view name)
        : ScriptClass(name, [](Clip& clip) -> std::unique_ptr<ClipScript> {
              auto script = std::make_unique<Script>();
              script->clip_ = &clip;
              return script;
          })
    {
    }
};
