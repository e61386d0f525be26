#pragma once
#include "platform/display/Container.h"
#include <functional>

/// A screen, or a layer above one. `PelStageCtrl` shows it.
class Istage : public RefCounted {
public:
    /// Stands from `build` to `destory`.
    virtual Container* display() = 0;
    /// Creates the screen, before it is shown.
    virtual void build() = 0;
    /// The display has been added.
    virtual void afterBuild() {}
    /// Frees the screen. `back`, when given, says that the display may be taken off.
    virtual void destory(std::function<void()> back = {}) = 0;
};
