#pragma once
#include "platform/core/Ref.h"
#include <functional>

class QuickTransUI;
class TransUI;

/// The overlays that cover the screen while one screen gives way to the next.
class StateCtrl {
public:
    static StateCtrl& I();

    /// While off, `transIn` and `transOut` only call back.
    bool transEnabled = true;

    /// Covers the screen. The overlay stays, unless told to go after `back`.
    void transIn(std::function<void()> back = {}, bool removeAfterComplete = false);
    /// Uncovers it.
    void transOut(std::function<void()> back = {}, bool removeAfterComplete = true);
    /// Two black bars close and open again.
    void quickTrans(std::function<void()> back = {});
    void clearTrans();
    /// The same, and whoever waits for the overlay is not called.
    void cancelTrans();

private:
    StateCtrl();
    ~StateCtrl();
    TransUI& onTop();
    void end(const std::function<void()>& back, bool remove);

    Ref<TransUI> transUI_;
    Ref<QuickTransUI> quickTransUI_;
};
