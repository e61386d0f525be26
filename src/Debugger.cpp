/*
 * Passes errors to the log and to an optional handler, puts a frame counter on the stage, and
 * waits for a sequence of keys.
 */
#include "Debugger.h"
#include "platform/display/Stage.h"
#include "platform/display/TextField.h"
#include "platform/time/Timer.h"

void Debugger::errorMsg(const std::string& message)
{
    trace("Debugger.errorMsg: " + message);
    if (onErrorMsgCall) onErrorMsgCall(message);
}

void Debugger::addChild(Node* display) { Stage::I().add(display); }

namespace {
/// Counts the display frames of every second.
class FrameCounter : public TextField {
public:
    FrameCounter() : TextField("", {.colour = 0xffff00})
    {
        Stage::I().frame.add(this, [this] { ++frames_; });
        // Shows the count and sets it back to 0 in one step, so each text covers only the frames
        // since the one before.
        second_.every(1000, [this] { setText("fps:" + std::to_string(std::exchange(frames_, 0))); });
    }

private:
    // The listener holds `this` and must go with it; the Timer stops by itself.
    ~FrameCounter() override { Stage::I().frame.remove(this); }
    int frames_ = 0;
    Timer second_;
};
}

void Debugger::showFPS() { addChild(makeRef<FrameCounter>()); }

void Debugger::runScriect(std::function<void()> success)
{
    static constexpr std::string_view SEQUENCE = "GAXD";
    // The progress outlives this function because the listener holds a share of it; its address
    // also names the listener.
    const auto next = std::make_shared<size_t>(0);
    Stage::I().key.add(next.get(), [=](const KeyEvent& key) {
        if (!key.down || *next == SEQUENCE.size()) return;
        *next = key.code == SEQUENCE[*next] ? *next + 1 : 0;
        if (*next == SEQUENCE.size()) success();
    });
}
