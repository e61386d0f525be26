#pragma once
#include "mob/screenpad/ScreenPadBtnBase.h"
#include "platform/time/Timer.h"

/// Eight directions under one finger, with a light beside each pressed one.
class ScreenPadArrow : public ScreenPadBtnBase {
public:
    /// `moveAble`: follows a finger that leaves it, and goes home a second after it was let go.
    ScreenPadArrow(const std::string& picture, bool moveAble);

    void initArea(double margin) override;
    void touchMove(Point finger) override;
    void setKeys(ScreenPadInput& device) const override;
    void onAdd() override;
    void onRemove() override;

protected:
    void onTouchDown(Point finger) override;
    void onTouchUp() override;

private:
    void point(int horizontal, int vertical);
    void follow(Point finger);
    void goHome();

    const bool moveAble_;
    const Ref<Picture> horizontalLight_, verticalLight_;
    int horizontal_ = 0, vertical_ = 0;         ///< -1 left and up, 1 right and down
    double deadWidth_ = 0.4;                    ///< share of the width without a direction
    Point home_, pressed_;
    bool following_ = false;
    Timer goHome_;
};
