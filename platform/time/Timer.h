#pragma once
#include <functional>

/// Milliseconds on this device's one clock. The frame loop advances it; a test turns it by hand.
/// Never for what decides a fight: two devices that play it would drift apart.
double deviceTime();

/// Calls a function once or again and again, between frames. It ends with its owner: destroying a Timer stops it.
class Timer {
public:
    Timer() = default;
    ~Timer() { stop(); }
    Timer(const Timer&) = delete;
    Timer& operator=(const Timer&) = delete;

    /// Starting a running timer starts it anew.
    void after(double milliseconds, std::function<void()> call);
    void every(double milliseconds, std::function<void()> call);
    void stop();
    bool running() const { return id_ != 0; }

private:
    unsigned id_ = 0;
};
