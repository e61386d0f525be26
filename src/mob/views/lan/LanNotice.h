#pragma once
#include "platform/display/Container.h"
#include "platform/display/Shape.h"
#include "platform/display/TextField.h"

/// One line above whatever screen shows, which asks for no answer.
class LanNotice : public Container {
public:
    static constexpr double BELOW_TITLE = 66, BELOW_FIGHTERS = 520;

    LanNotice();
    /// An empty text takes it away.
    void show(const std::string& text, double top = BELOW_TITLE);

private:
    const Ref<Shape> plate_;
    const Ref<TextField> text_;
};
