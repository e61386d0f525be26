#pragma once
#include "platform/display/Container.h"
#include "platform/display/Shape.h"
#include "platform/display/TextField.h"

/// The underline of the highlighted row, with its Chinese text. Hidden at first.
class SetBtnLine : public Container {
public:
    SetBtnLine();
    void show(double width, const std::string& text);

private:
    Ref<Shape> line_;
    Ref<TextField> txt_;
};
