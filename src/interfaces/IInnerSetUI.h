#pragma once
#include "platform/core/Signal.h"
#include "platform/display/Node.h"

/// A page that the settings screen opens over its rows.
class IInnerSetUI : public RefCounted {
public:
    virtual void fadIn() = 0;
    virtual void fadOut() = 0;
    virtual Node* getUI() = 0;
    virtual void destory() = 0;

    /// The player leaves the page: with his changes, or without.
    Signal<> applySet, cancelSet;
};
