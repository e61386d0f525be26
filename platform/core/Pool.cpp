/*
 * Keeps freed small blocks in one linked list for each size step, without locks, and hands out the
 * latest first.
 */
#include "platform/core/Pool.h"
#include <array>
#include <new>

namespace {
constexpr size_t STEP = 16, LARGEST = 1024;             // bytes; what is larger is not kept

struct Free {
    Free* next;
};
std::array<Free*, LARGEST / STEP + 1> waiting{};        // by size in steps

// Rounds up: 17 bytes take 2 steps, a block of 32. free must get the size given to allocate, or
// the block lands in the wrong list.
size_t stepsOf(size_t size) { return (size + STEP - 1) / STEP; }
}

void* Pool::allocate(size_t size)
{
    if (size > LARGEST) return ::operator new(size);
    Free*& first = waiting[stepsOf(size)];
    if (!first) return ::operator new(stepsOf(size) * STEP);
    Free* const memory = first;
    first = memory->next;
    return memory;
}

void Pool::free(void* memory, size_t size) noexcept
{
    if (size > LARGEST) return ::operator delete(memory);
    Free*& first = waiting[stepsOf(size)];
    first = new (memory) Free{first};
}
