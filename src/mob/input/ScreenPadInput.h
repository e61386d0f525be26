/*
 * Holds the pad's keys under the numbers of the actions themselves, so no key map stands between a
 * touch and its meaning.
 */
#pragma once
#include "input/HeldKeys.h"

/// The keys that a touch pad holds down.
class ScreenPadInput : public IGameInput {
public:
    void setDown(GameInputAction key, bool down) { held_.set(int(key), down); }
    void release() { held_ = {}; }
    void clear(PressMeaning most) override { held_.limit(most); }
    void setEnabled(bool enabled) override
    {
        IGameInput::setEnabled(enabled);
        // Otherwise a key held at that moment would still be down when the pad is enabled again.
        if (!enabled) release();
    }
    bool isDown(GameInputAction action) const override
    {
        if (action == GameInputAction::anyKey) return select() || back();
        return held_.means(int(action), action);
    }

private:
    HeldKeys held_;
};
