#pragma once
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"
#include "ui/SetBtnGroup.h"

/// The last arcade stage is won: a banner, then a picture and the score scroll up.
class CongratulateState : public Istage {
public:
    Container* display() override { return ui_; }
    void build() override;
    void destory(std::function<void()> back = {}) override;

private:
    void showScore();
    void render();

    Ref<Container> ui_, innerUI_;               ///< the inner one scrolls
    Ref<Node> bg_;
    Ref<SetBtnGroup> btnGroup_;
    double exitY_ = 0;                          ///< how far it scrolls
};
