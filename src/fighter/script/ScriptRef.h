#pragma once
#include "platform/display/Clip.h"

/// What a movie script is given when there may be nothing to give: using an empty one ends the script.
template <class T> class ScriptRef {
public:
    ScriptRef(T* object = nullptr) : object_(object) {}

    operator T*() const { return object_; }
    T* operator->() const { return &**this; }
    T& operator*() const
    {
        if (!object_) throw ScriptError("nothing there");
        return *object_;
    }

private:
    T* object_;
};
