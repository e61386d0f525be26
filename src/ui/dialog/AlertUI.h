#pragma once
#include "ui/dialog/DialogUI.h"

/// A message with an OK button.
class AlertUI : public DialogUI {
public:
    AlertUI();
    std::function<void()> closeBack;

private:
    void choose(const std::string& label) override;
};
