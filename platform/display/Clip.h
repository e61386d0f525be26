#pragma once
#include "platform/core/Signal.h"
#include "platform/display/Container.h"
#include "platform/movie/Movie.h"
#include "platform/movie/Symbol.h"
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <stdexcept>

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
/// - Entering a frame puts its children in place, then runs its script, then the first frames of new children,
///   all inside the call that moved the playhead.
/// - A jump that the clip's own running script makes moves the playhead at once; the new frame's script waits for the
///   running one to end.
/// - A jump to the frame on which the clip stands runs nothing.
/// - A child stays the same object through its span, with all that code changed on it; one that code moves to another
///   parent has left the timeline for good.
/// - A clip made by Movie::clip has run its frame 1 when it is handed out.
/// - A clip that code steps or holds is held; any other plays by itself, one frame per display frame, round and round.
class Clip : public Container {
public:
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
    bool hasLabel(std::string_view label) const { return symbol_.frameOf(label) != 0; }

    void play() { playing_ = true; }
    void stop() { playing_ = false; }
    bool playing() const { return playing_; }
    void gotoAndPlay(int frame);
    void gotoAndStop(int frame);
    /// Throws ScriptError, before anything moves, when there is no such label. Digits that are no label name a frame.
    void gotoAndPlay(std::string_view label);
    void gotoAndStop(std::string_view label);
    /// One frame on, and held there. Nothing at the last frame.
    void nextFrame();
    /// Runs the current frame's script once more. Nothing when that script asks for it: it would never end.
    void repeatFrame()
    {
        if (!running_) runScripts(unstarted.size());
    }
    /// What a clip that plays by itself does on each display frame: one frame on, from the last one to the first.
    void playOn();

    /// The named rectangles of the current frame, in the clip's own space.
    std::span<const Area* const> areas() const { return symbol_.areasOn(frame_); }
    /// The rectangle of a named area or child of the current frame in the clip's own space, or nothing.
    std::optional<Rect> area(std::string_view name) const;

    /// Raised by frames that end an animation.
    Signal<> complete;
    /// Runs this in place of the frame's own script, each time the frame is entered.
    void setFrameScript(int frame, std::function<void()> script);

    void collectPlaying(std::vector<Ref<Clip>>& clips) const override;

protected:
    ~Clip() override;
    void childLeft(Node* child) override;

private:
    struct Slot {                       // one for each child of the timeline
        enum { Absent, Here, Taken } state = Absent;
        Node* node = nullptr;
        Placement placed;               // where the timeline put it: what differs was changed by code
    };
    friend class Movie;
    Clip(const Movie* movie, const Symbol& symbol);

    int frameNamed(std::string_view label) const;
    void enter(int frame);
    void start();                       ///< runs frame 1; called once, by whoever made the clip
    void runScripts(size_t firstNew);
    void runFrame();
    void placeChildren();
    void createChild(size_t number);
    void moveChild(Slot& slot, const TimelineChild& child);
    void showFilm(Node& node, const TimelineChild& child) const;
    Ref<Node> make(const TimelineChild& child);

    /// New children whose first frame has yet to run, of all clips: whoever runs scripts empties the part above its own start.
    static std::vector<Ref<Clip>> unstarted;

    const Ref<const Movie> movie_;
    const Symbol& symbol_;
    std::unique_ptr<ClipScript> script_;
    PoolVector<Slot> slots_;
    std::vector<std::pair<int, std::function<void()>>> frameScripts_;
    int frame_ = 1;
    bool playing_ = true, started_ = false;
    bool running_ = false, waiting_ = false;        // a script runs; another frame's script waits for its end
};
