/*
 * Works by events: a button is pressed by a touch that begins on it and belongs to that finger
 * until it lifts, while other fingers are ignored. Sliding onto a button does nothing.
 */
#include "mob/screenpad/ScreenPadMenu.h"
#include "mob/input/InputManager.h"
#include "mob/screenpad/ScreenPadArrow.h"
#include "mob/screenpad/ScreenPadBtn.h"

void ScreenPadMenu::reBuild()
{
    elements_.clear();
    place(makeRef<ScreenPadArrow>("arrow", false), {.left = 0.2, .bottom = 0.2, .margin = 0.5});
    place(makeRef<ScreenPadBtn>("ok", GameInputAction::select), {.right = 1, .bottom = 0.3});
    place(makeRef<ScreenPadBtn>("cancel", GameInputAction::back), {.right = 0.3, .bottom = 1.7});
}

void ScreenPadMenu::hide()
{
    ScreenPad::hide();
    fingers_.clear();
}

void ScreenPadMenu::touchHandler(const TouchEvent& touch)
{
    const Point finger{touch.x, touch.y};
    for (auto& element : elements_) {
        if (touch.phase == TouchEvent::Begin && !element->isDown() && element->checkArea(finger)) {
            fingers_[element] = touch.id;
            element->touchDown(finger);
        } else if (element->isDown() && fingers_[element] == touch.id) {
            if (touch.phase == TouchEvent::End) element->touchUP();
            else element->touchMove(finger);
        }
        // Written at each event for all elements, pressed or not, so a lift releases the keys in
        // both devices at once.
        element->setKeys(*InputManager::I().screen_menu);
        element->setKeys(*InputManager::I().screen_p1);
    }
}
