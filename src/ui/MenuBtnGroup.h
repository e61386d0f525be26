#pragma once
#include "ui/MenuBtn.h"

/// The title menu: the focused entry stands at one place, the list slides past it.
class MenuBtnGroup : public Container {
public:
    bool enabled = true;

    void build();
    void destory();

private:
    ~MenuBtnGroup() override;
    void render();
    void focus(size_t index);
    void select();
    static void doLabel(const std::string& label);

    Ref<Container> list_;
    std::vector<Ref<MenuBtn>> btns_;
    size_t index_ = 0;
};
