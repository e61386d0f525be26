#pragma once
#include "platform/display/Clip.h"
#include "platform/display/TextField.h"
#include <functional>
#include <vector>

class MapVO;

/// The choice of the map: one picture at a time, with its name.
class MapSelectUI : public Container {
public:
    MapSelectUI();
    bool enabled = false;
    std::string inputType;

    void select(std::function<void()> back);
    void prev();
    void next();
    void destory();

private:
    void showMap(int id);

    Ref<Clip> mapmc_;
    Ref<TextField> txt_;
    std::vector<const MapVO*> maps_;
    int curId_ = 0;
};
