#pragma once
#include "data/KeyConfigVO.h"
#include "input/GameKeyInput.h"

/// Arrows and Enter, which everybody tries first.
class ArrowKeyInput : public GameKeyInput {
public:
    /// They count only while `heard` says so.
    explicit ArrowKeyInput(bool (*heard)());

    /// An arrow that has a meaning in one of these key maps has no other.
    void leaveOut(std::initializer_list<const KeyConfigVO*> maps);
    bool isDown(GameInputAction action) const override { return heard_() && GameKeyInput::isDown(action); }

private:
    bool (*const heard_)();
    KeyConfigVO keys_;
};
