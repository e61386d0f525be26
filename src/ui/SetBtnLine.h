#pragma once
#include "platform/display/Shape.h"
#include "platform/display/TextField.h"
#include "platform/display/Container.h"

/// The underline of the highlighted row, with its Chinese text.
class SetBtnLine : public Container {
public:
    SetBtnLine();
    void show(double width, const std::string& text);
    void hide();

private:
    Ref<Shape> line_;
    Ref<TextField> txt_;
};
