#pragma once
#include <cstddef>
#include <vector>

/// Memory for the small things that come and go all through a fight: what is given back waits for the next one of its size.
/// For the game's own thread.
namespace Pool {
void* allocate(size_t size);
void free(void* memory, size_t size) noexcept;
}

template <class T> struct PoolAllocator {
    using value_type = T;

    PoolAllocator() = default;
    template <class Other> PoolAllocator(const PoolAllocator<Other>&) {}
    T* allocate(size_t count) { return static_cast<T*>(Pool::allocate(count * sizeof(T))); }
    void deallocate(T* memory, size_t count) noexcept { Pool::free(memory, count * sizeof(T)); }
    bool operator==(const PoolAllocator&) const = default;
};

/// A list that is made anew again and again.
template <class T> using PoolVector = std::vector<T, PoolAllocator<T>>;
