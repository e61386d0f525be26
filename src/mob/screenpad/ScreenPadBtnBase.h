#pragma once
#include "mob/input/ScreenPadInput.h"
#include "platform/display/Picture.h"

/// A picture on the touch pad that can be pressed.
class ScreenPadBtnBase : public RefCounted {
public:
    explicit ScreenPadBtnBase(const std::string& picture);

    const Ref<Picture> display;

    /// Has its place now; fingers count up to this far outside it.
    virtual void initArea(double margin);
    bool checkArea(Point finger) const { return display->visible && area_.contains(finger); }
    bool isDown() const { return down_; }
    /// A hidden one cannot be pressed.
    void setVisible(bool visible) { display->visible = visible; }

    void touchDown(Point finger);
    virtual void touchMove(Point) {}
    void touchUP();
    /// Holds or releases the keys for which it stands.
    virtual void setKeys(ScreenPadInput& device) const = 0;

    virtual void onAdd() {}
    virtual void onRemove() {}

protected:
    virtual void onTouchDown(Point) {}
    virtual void onTouchUp() {}
    /// Where the picture stands while nobody presses it.
    Rect placed() const { return {display->x, display->y, display->width(), display->height()}; }

private:
    Rect area_;
    bool down_ = false;
};
