#pragma once
#include "ui/SetBtnGroup.h"

/// Asks whether to go on with a LAN game or to leave it.
class LANExitDialog : public Container {
public:
    LANExitDialog();

    void show();
    void hide() { removeFromParent(); }
    bool isShowing() const { return parent(); }
    void pointAtExit(bool exit);
    bool pointsAtExit() const { return exit_; }

private:
    const Ref<SetBtnGroup> btnGroup_;
    bool exit_ = false;
};
