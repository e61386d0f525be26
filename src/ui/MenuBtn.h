#pragma once
#include "interfaces/SettingEntry.h"
#include "platform/display/Clip.h"

/// One entry of the title menu.
class MenuBtn : public RefCounted {
public:
    static constexpr double height = 60;

    explicit MenuBtn(const MenuEntry& entry);

    const MenuEntry entry;
    Clip* ui() const { return ui_; }
    /// Flashes with the confirm sound, then calls back.
    void select(std::function<void()> back);

private:
    Ref<Clip> ui_;
};
