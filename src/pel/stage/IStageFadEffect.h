#pragma once
#include <functional>

class Istage;

/// How a layer comes and goes.
class IStageFadEffect {
public:
    virtual ~IStageFadEffect() = default;
    virtual void fadIn(Istage* layer, std::function<void()> back) = 0;
    virtual void fadOut(Istage* layer, std::function<void()> back) = 0;
};
