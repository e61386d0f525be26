#pragma once
#include "platform/core/Log.h"
#include <exception>
#include <string>

/// Runs a call that must not end its neighbours: an error that it raises goes to the trace.
template <class Call> void guarded(const char* where, Call call)
{
    try {
        call();
    } catch (const std::exception& error) {
        trace(std::string(where) + ": " + error.what());
    }
}
