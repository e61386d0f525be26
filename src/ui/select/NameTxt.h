#pragma once
#include "platform/display/Container.h"
#include "platform/display/Shape.h"
#include "platform/display/TextField.h"

/// A name on a dark plate of its size.
class NameTxt : public Container {
public:
    NameTxt();
    void setText(const std::string& text);

private:
    Ref<Shape> plate_;
    Ref<TextField> txt_;
};
