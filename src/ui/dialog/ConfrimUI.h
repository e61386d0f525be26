#pragma once
#include "ui/dialog/DialogUI.h"

/// A question with YES and NO; NO is under the arrow.
class ConfrimUI : public DialogUI {
public:
    ConfrimUI();
    std::function<void()> yesBack, noBack;

private:
    void choose(const std::string& label) override;
};
