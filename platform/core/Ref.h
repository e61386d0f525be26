#pragma once
#include "platform/core/Pool.h"
#include <utility>

/// Shared ownership of the things that live on the display tree, without a second allocation.
/// Whoever keeps such an object holds a Ref; a plain pointer is for looking at it during a call.
class RefCounted {
public:
    RefCounted() = default;
    RefCounted(const RefCounted&) = delete;
    RefCounted& operator=(const RefCounted&) = delete;

    void retain() const { ++references_; }
    void release() const
    {
        if (--references_ == 0) delete this;
    }
    int references() const { return references_; }

    static void* operator new(size_t size) { return Pool::allocate(size); }
    static void operator delete(void* memory, size_t size) { Pool::free(memory, size); }

protected:
    virtual ~RefCounted() = default;

private:
    mutable int references_ = 0;
};

template <class T> class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : object_(object)
    {
        if (object_) object_->retain();
    }
    Ref(const Ref& other) : Ref(other.object_) {}
    Ref(Ref&& other) noexcept : object_(std::exchange(other.object_, nullptr)) {}
    template <class U> Ref(const Ref<U>& other) : Ref(other.get()) {}
    ~Ref()
    {
        if (object_) object_->release();
    }
    Ref& operator=(Ref other) noexcept
    {
        std::swap(object_, other.object_);
        return *this;
    }

    T* get() const { return object_; }
    T* operator->() const { return object_; }
    T& operator*() const { return *object_; }
    operator T*() const { return object_; }

private:
    T* object_ = nullptr;
};

template <class T, class... Arguments> Ref<T> makeRef(Arguments&&... arguments)
{
    return Ref<T>(new T(std::forward<Arguments>(arguments)...));
}
