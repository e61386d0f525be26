#pragma once
#include "platform/time/Timer.h"
#include "ui/SetBtnGroup.h"
#include <functional>

/// The picture that explains the moves, with a button back.
class MoveListSp : public Container {
public:
    MoveListSp();
    std::function<void()> onBackSelect;
    void show();
    void hide();
    void destory();

private:
    Ref<SetBtnGroup> btns_;
    Timer keyTimer_;
};
