#pragma once
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"
#include "ui/SetBtnGroup.h"

/// The last arcade stage is won: a banner, then picture and score scroll up.
class CongratulateState : public Istage {
public:
    Node* display() const override { return ui_; }
    void build() override;
    void afterBuild() override {}
    void destory(std::function<void()> back = {}) override;

private:
    void showScore();
    void render();

    Ref<Container> ui_, innerUI_;
    Ref<Node> bg_;
    Ref<SetBtnGroup> btnGroup_;
    double exitY_ = 0;                  ///< how far the picture scrolls
};
