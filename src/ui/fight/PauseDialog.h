#pragma once
#include "ui/SetBtnGroup.h"
#include "ui/fight/MoveListSp.h"

/// What the player sees while his pause holds.
class PauseDialog : public Container {
public:
    PauseDialog();
    void show();
    void hide();
    bool isShowing() const { return visible; }
    void destory();

private:
    void onSelect(const std::string& label);
    void closeMoveList();

    Ref<SetBtnGroup> btnGroup_;
    Ref<MoveListSp> moveList_;
};
