#pragma once
#include "platform/display/Container.h"
#include <functional>

/// Two black halves that close over the screen and open again.
class QuickTransUI : public Container {
public:
    QuickTransUI();

    void fadInAndOut(std::function<void()> back = {});
    void fadIn(std::function<void()> back = {});
    void fadOut(std::function<void()> back = {});

private:
    Ref<Node> up_, down_;
};
