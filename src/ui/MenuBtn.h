#pragma once
#include "platform/display/Clip.h"
#include <functional>
#include <string>

/// One entry of the title menu.
class MenuBtn : public RefCounted {
public:
    static constexpr double height = 60;

    MenuBtn(const std::string& label, const std::string& cn, std::function<void()> func);

    Clip* ui() const { return ui_; }
    const std::string label;
    const std::function<void()> func;
    /// Flashes with the confirm sound, then calls back.
    void select(std::function<void()> back);

private:
    Ref<Clip> ui_;
};
