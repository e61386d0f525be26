/*
 * Puts the elements of a touch pad on the stage, takes them off again and works out their
 * positions from centimetres.
 */
#include "mob/screenpad/ScreenPad.h"
#include "mob/input/InputManager.h"
#include "mob/screenpad/ScreenPadAsset.h"
#include "platform/display/Stage.h"

void ScreenPad::show()
{
    isShowing_ = true;
    for (auto& element : elements_) {
        Stage::I().add(element->display);
        element->onAdd();
    }
}

void ScreenPad::hide()
{
    isShowing_ = false;
    for (auto& element : elements_) {
        // The touch ends while the element is still on the stage.
        element->touchUP();
        element->display->removeFromParent();
        element->onRemove();
    }
    // Lets go of whatever the two pads still hold once the elements are gone.
    InputManager::I().screen_menu->release();
    InputManager::I().screen_p1->release();
}

void ScreenPad::place(ScreenPadBtnBase* element, const Place& place)
{
    elements_.push_back(element);
    Picture& display = *element->display;
    const double right = Stage::I().screenWidth - display.width(), bottom = Stage::I().screenHeight - display.height();
    // Zero means not given. `left` goes before `right`, and with neither the element is centred.
    display.x = place.left != 0 ? cm2pixel(place.left) : place.right != 0 ? right - cm2pixel(place.right) : right / 2;
    // Without `top` it is measured from below, so with both at zero it sits on the bottom edge.
    display.y = place.top != 0 ? cm2pixel(place.top) : bottom - cm2pixel(place.bottom);
    element->initArea(cm2pixel(place.margin));
}
