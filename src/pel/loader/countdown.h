#pragma once
#include <functional>
#include <memory>

/// For things that are loaded together: call the answer once for each that has come or failed.
/// `process` hears of the share that is done, and `end` of the last one; without any, at once.
inline std::function<void()> countdown(size_t count, std::function<void(double)> process, std::function<void()> end)
{
    if (count == 0) end();
    return [=, left = std::make_shared<size_t>(count)] {
        --*left;
        if (process) process(1 - double(*left) / double(count));
        if (*left == 0) end();
    };
}
