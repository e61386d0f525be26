#pragma once
#include "interfaces/IGameInput.h"
#include <set>

/// The keyboard, read by a key map.
class GameKeyInput : public IGameInput {
public:
    ~GameKeyInput() override;
    void initlize() override;
    void setConfig(const KeyConfigVO* config) override { config_ = config; }
    bool isDown(GameInputAction action) const override;

private:
    bool keyDown(unsigned code) const { return down_.contains(code); }

    const KeyConfigVO* config_ = nullptr;
    std::set<unsigned> down_;
};
