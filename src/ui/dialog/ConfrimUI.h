#pragma once
#include "Debugger.h"
#include "ui/dialog/DialogUI.h"

/// A question with YES and NO; NO is under the arrow.
class ConfrimUI : public DialogUI {
public:
    ConfrimUI() : DialogUI(300, 0, {{"YES", "是"}, {"NO", "否"}}) {}
    std::function<void()> yesBack, noBack;

private:
    void choose(const std::string& label) override
    {
        if (label == "YES") yesBack();
        else if (label == "NO") noBack();
        else Debugger::log("ConfrimUI", "no answer in " + label);
    }
};
