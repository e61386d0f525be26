/*
 * Declares a keyboard device that turns held keys into game actions through a replaceable key map.
 */
#pragma once
#include "input/HeldKeys.h"

/// The keyboard, read by a key map.
class GameKeyInput : public IGameInput {
public:
    ~GameKeyInput() override;
    void initlize() override;
    // Only the pointer is kept, so the map must outlive its use here.
    void setConfig(const KeyConfigVO* config) override { config_ = config; }
    void clear(PressMeaning most) override { held_.limit(most); }
    bool isDown(GameInputAction action) const override;

private:
    const KeyConfigVO* config_ = nullptr;
    HeldKeys held_;
};
