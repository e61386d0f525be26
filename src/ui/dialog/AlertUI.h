#pragma once
#include "ui/dialog/DialogUI.h"

/// A message with an OK button.
class AlertUI : public DialogUI {
public:
    AlertUI() : DialogUI(400, 10, {{"OK", "知道了"}}) {}
    std::function<void()> closeBack;

private:
    void choose(const std::string&) override { closeBack(); }
};
