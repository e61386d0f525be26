#pragma once
#include "ui/select/SelecterItemUI.h"

class SelectUIFactory {
public:
    /// A side's cursor with its input, its picks and its big face.
    static Ref<SelecterItemUI> createSelecter(int playerType = 1);
};
