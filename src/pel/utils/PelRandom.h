#pragma once
#include "platform/core/Random.h"
#include <iterator>

/// Random choices.
class PelRandom {
public:
    /// One element, each as likely as the others. The list must not be empty.
    template <class List> static auto& getRandomInArray(List& list, Random& source = showRandom())
    {
        return list[size_t(source.next() * double(std::size(list)))];
    }
};
