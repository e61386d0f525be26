#pragma once
#include "ui/fight/MoveListSp.h"

/// What the player sees while his pause holds.
class PauseDialog : public Container {
public:
    PauseDialog();
    void show();
    void hide();
    void destory();

private:
    void listen();
    void choose(const std::string& label);
    void showMoveList();

    Ref<SetBtnGroup> btnGroup_;
    Ref<MoveListSp> moveList_;
    Timer otherStops_;
};
