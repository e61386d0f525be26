#pragma once
#include "interfaces/IGameInput.h"
#include <array>

/// The keys that a touch pad holds down.
class ScreenPadInput : public IGameInput {
public:
    void setDown(GameInputAction key, bool down) { keys_[size_t(key)] = down; }
    void release() { keys_.fill(false); }
    void setEnabled(bool enabled) override
    {
        IGameInput::setEnabled(enabled);
        if (!enabled) release();
    }
    bool isDown(GameInputAction action) const override
    {
        if (action == GameInputAction::anyKey) return select() || back();
        return keys_[size_t(action)];
    }

private:
    std::array<bool, size_t(GameInputAction::count)> keys_{};
};
