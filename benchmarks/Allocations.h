#pragma once
#include <cstddef>

/// How often this program has asked for memory so far.
size_t allocations();
