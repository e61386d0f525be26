#pragma once
#include "platform/core/Signal.h"
#include "platform/display/Container.h"
#include "platform/movie/Movie.h"
#include <functional>
#include <memory>
#include <stdexcept>

class Clip;

/// A call that a frame script could not make: the clip player catches it, and only that script ends.
struct ScriptError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// The frame scripts of one clip. It is made with its clip and ends with it.
class ClipScript {
public:
    virtual ~ClipScript() = default;
    /// Runs when the playhead enters frame n, inside the call that moved it.
    virtual void frame(int n) = 0;
};

/// One living instance of a symbol: a playhead, the children of its frame, and its script.
///
/// - Entering a frame puts its children in place, then runs its script, inside the call that moved the playhead.
/// - A jump that the clip's own running script makes moves the playhead at once; the new frame's script waits for the
///   running one to end.
/// - A jump to the frame on which the clip stands does nothing.
/// - A child stays the same object through its span, with all that code changed on it; one that code moves to another
///   parent has left the timeline for good.
/// - A clip that code steps or holds is held; any other plays by itself, one frame per display frame, round and round.
class Clip : public Container {
public:
    /// Frame 1 has run when the constructor returns.
    explicit Clip(Ref<const Movie> movie, const Symbol& symbol);

    const Symbol& symbol() const { return symbol_; }
    const Movie& movie() const { return *movie_; }
    ClipScript* script() const { return script_.get(); }
    template <class T> T* script() const { return dynamic_cast<T*>(script_.get()); }

    int currentFrame() const { return frame_; }
    int totalFrames() const { return symbol_.frames; }
    /// The label on the current frame, or an empty text.
    std::string_view frameLabel() const;
    /// The label in force: the nearest at or before the current frame, or an empty text.
    std::string_view currentLabel() const;
    bool hasLabel(std::string_view label) const;

    void play();
    void stop();
    bool playing() const { return playing_; }
    void gotoAndPlay(int frame);
    void gotoAndStop(int frame);
    /// Throws ScriptError, before anything moves, when there is no such label. Digits that are no label name a frame.
    void gotoAndPlay(std::string_view label);
    void gotoAndStop(std::string_view label);
    /// One frame on, and held there. Nothing at the last frame.
    void nextFrame();

    /// The rectangle of a named area or child of the current frame in the clip's own space, or nothing.
    std::optional<Rect> area(std::string_view name) const;

    /// Raised by frames that end an animation.
    Signal<> complete;
    /// Runs this in place of the frame's own script, each time the frame is entered.
    void setFrameScript(int frame, std::function<void()> script);

    Rect bounds() const override;

protected:
    ~Clip() override;
    void draw(Canvas& canvas, const Canvas::State& state) const override;
    void childLeft(Node* child) override;
};
