#pragma once
#include "platform/display/Container.h"
#include "platform/display/Shape.h"
#include "platform/display/TextField.h"

/// One line above whatever screen shows, which asks for no answer.
class LanNotice : public Container {
public:
    explicit LanNotice(double top = 8);
    /// An empty text takes it away.
    void show(const std::string& text);

private:
    const Ref<Shape> plate_;
    const Ref<TextField> text_;
};
