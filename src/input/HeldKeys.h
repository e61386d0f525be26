#pragma once
#include "interfaces/IGameInput.h"
#include <algorithm>
#include <map>

/// The keys that are down on one device, whatever numbers it gives them, and what each press may still mean.
class HeldKeys {
public:
    void set(int key, bool down)
    {
        if (down) keys_.try_emplace(key, PressMeaning::ANYTHING);
        else keys_.erase(key);
    }
    /// Each that has been pressed since the last time means no more than this.
    void limit(PressMeaning most)
    {
        for (auto& [key, meaning] : keys_)
            if (meaning == PressMeaning::ANYTHING) meaning = most;
    }

    bool means(int key, GameInputAction action) const
    {
        const auto held = keys_.find(key);
        return held != keys_.end() && allows(held->second, action);
    }
    bool anyMeans(GameInputAction action) const
    {
        return std::ranges::any_of(keys_, [action](const auto& held) { return allows(held.second, action); });
    }

private:
    static bool allows(PressMeaning meaning, GameInputAction action)
    {
        using enum GameInputAction;
        const bool isDirection = action >= up && action <= right, isChoice = action < up;
        return isDirection || meaning == PressMeaning::ANYTHING || (meaning == PressMeaning::MOVE && !isChoice);
    }

    std::map<int, PressMeaning> keys_;
};
