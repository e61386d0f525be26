/*
 * Passes each trace line to the function set last, or to standard error without one.
 */
#include "platform/core/Log.h"
#include <cstdio>

static std::function<void(std::string_view)> sink;

void trace(std::string_view line)
{
    if (sink) sink(line);
    else std::fprintf(stderr, "%.*s\n", int(line.size()), line.data());
}

void traceTo(std::function<void(std::string_view)> newSink) { sink = std::move(newSink); }
