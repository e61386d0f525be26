#pragma once
#include "mob/views/lan/LanButtonGroup.h"

/// One setting of the host dialog: its title, and a box for each value. The first one is chosen.
class HostDialogItem {
public:
    struct Option {
        std::string name, en;
        int value;
    };
    HostDialogItem(const std::string& title, std::string en, std::vector<Option> options);

    const Ref<Clip> ui;
    LanButtonGroup::Row row();
    int getSelectData() const { return options_[chosen_].value; }

private:
    void choose(size_t index);

    const std::string en_;
    const std::vector<Option> options_;
    std::vector<Ref<Clip>> boxes_;
    size_t chosen_ = 0;
};
