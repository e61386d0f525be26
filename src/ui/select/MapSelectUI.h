#pragma once
#include "input/GameInputType.h"
#include "platform/display/Clip.h"
#include "platform/display/TextField.h"
#include <functional>

/// The choice of the map: one picture at a time, with its name.
class MapSelectUI : public Container {
public:
    MapSelectUI();
    bool enabled = false;               ///< listens to its player
    GameInputType inputType = GameInputType::P1;

    void select(const std::function<void()>& back);
    /// After the last map comes the first.
    void next() { showMap(curId_ + 1); }
    void prev() { showMap(curId_ - 1); }

private:
    void showMap(int id);

    Ref<Clip> mapmc_;
    Ref<TextField> txt_;                ///< null without Chinese texts
    int curId_ = 0;
};
