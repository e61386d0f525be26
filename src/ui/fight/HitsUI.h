#pragma once
#include "platform/display/Clip.h"
#include "utils/MCNumber.h"

/// A side's hit counter. Side 1's grows to the right, side 2's to the left.
class HitsUI {
public:
    explicit HitsUI(Clip* mc);
    void show(int num);
    void hide();

private:
    Clip* mc_;
    Ref<MCNumber> txtmc_;
    bool isShow_ = false;
    double orgX_;
};
