#pragma once
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"

/// The makers' logo, once; then the title.
class LogoState : public Istage {
public:
    Container* display() override { return ui_; }
    void build() override;
    void destory(std::function<void()> back = {}) override;

private:
    Ref<Clip> ui_;
};
