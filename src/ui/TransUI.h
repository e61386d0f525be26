#pragma once
#include "platform/display/Clip.h"
#include "utils/TickCounter.h"
#include <functional>

/// The transition that covers the screen and uncovers the next one, 30 steps a second at every frame rate. Where the rate has
/// risen since its start, as when a fight opens, it is as much faster.
class TransUI : public RefCounted {
public:
    TransUI();
    void destory();

    /// The overlay; whoever plays it puts it on the screen.
    Clip* ui() const { return ui_; }
    void fadIn(std::function<void()> back = {});
    void fadOut(std::function<void()> back = {});

private:
    ~TransUI() override;
    void start(const char* label, std::function<void()> back);
    void render();

    Ref<Clip> ui_;
    std::function<void()> back_;
    double frameRate_ = 0;                  ///< the lowest since the start
    TickCounter ticks_;
};
