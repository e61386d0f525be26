/*
 * Reads the touches of a fight by frame rather than by event: touchHandler only keeps where each
 * finger is, and render lays them all over the elements and writes the result to the first
 * player's device, then to the menu's. So a finger that slides from one button to the next presses
 * it without being lifted. reBuild lays out the elements anew from the chosen layout.
 */
#include "mob/screenpad/ScreenPadGame.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "fighter/FighterMain.h"
#include "mob/GameInterfaceManager.h"
#include "mob/ctrls/LANGameCtrl.h"
#include "mob/input/InputManager.h"
#include "mob/screenpad/ScreenPadArrow.h"

void ScreenPadGame::reBuild()
{
    using enum GameInputAction;
    static const std::vector<Button> layouts[]{
        {
            {jump, "jump", {.right = 0.1, .bottom = 0.1}},
            {attack, "attack", {.right = 1.8, .bottom = 0.15, .margin = 0.2}},
            {skill, "skill", {.right = 1.3, .bottom = 1.4, .margin = 0.2}},
            {dash, "dash", {.right = 0.1, .bottom = 1.8, .margin = 0.2}},
            {superSkill, "spskill", {.right = 0.2, .bottom = 3.5, .margin = 0.5}},
            {special, "special", {.left = 0.2, .bottom = 3.2, .margin = 0.5}},
            {drevai, "drevai", {.left = 0.2, .top = 0.5, .margin = 0.5}},
        },
        {
            {attack, "attack", {.right = 2.1, .bottom = 1, .margin = 0.1}},
            {jump, "jump2", {.right = 1.1, .bottom = 0.1, .margin = 0.1}},
            {dash, "dash", {.right = 0.1, .bottom = 1, .margin = 0.1}},
            {skill, "skill", {.right = 1.1, .bottom = 1.9, .margin = 0.1}},
            {superSkill, "spskill", {.right = 0.2, .bottom = 3.5, .margin = 0.3}},
            {special, "special", {.right = 2.3, .bottom = 3.5, .margin = 0.3}},
            {drevai, "drevai", {.left = 0.1, .bottom = 3.5, .margin = 0.3}},
        },
    };
    elements_.clear();
    place(makeRef<ScreenPadArrow>("arrow", true), {.left = 0.2, .bottom = 0.2, .margin = 0.5});
    const int layout = GameInterfaceManager::config.joyMode;
    // Another joyMode leaves just the arrow and the pause button.
    if (layout == 0 || layout == 1)
        for (auto& button : layouts[layout]) place(makeRef<ScreenPadBtn>(button.picture, button.key), button.place);
    place(makeRef<ScreenPadBtn>("pause", back), {.bottom = 0.3, .margin = 0.5});
    // Hidden until setBtnVisible is called for them; each rebuild hides them again.
    setBtnVisible(special, false);
    setBtnVisible(drevai, false);
}

void ScreenPadGame::setBtnVisible(GameInputAction key, bool visible)
{
    for (auto& element : elements_)
        if (auto* btn = dynamic_cast<ScreenPadBtn*>(element.get()); btn && btn->keyId == key) btn->setVisible(visible);
}

void ScreenPadGame::hide()
{
    ScreenPad::hide();
    // The end of a touch may not arrive while the pad is hidden, and a finger kept here would
    // press again once it shows.
    fingers_.clear();
}

void ScreenPadGame::touchHandler(const TouchEvent& touch)
{
    if (touch.phase == TouchEvent::End) fingers_.erase(touch.id);
    else if (touch.phase == TouchEvent::Begin || fingers_.contains(touch.id)) fingers_[touch.id] = {touch.x, touch.y};
}

void ScreenPadGame::render()
{
    const GameRunDataVO& match = GameCtrl::I().gameRunData;
    const FighterMain* fighter = (LANGameCtrl::I().side() == 2 ? match.p2FighterGroup : match.p1FighterGroup).currentFighter;
    if (!fighter) return;
    // Before the loop, so that a button hidden under a finger fails checkArea and lets its key go
    // in this same frame.
    setBtnVisible(GameInputAction::superSkill, fighter->qi >= GameConfig::QI_BISHA);

    ScreenPadInput &player = *InputManager::I().screen_p1, &menu = *InputManager::I().screen_menu;
    for (auto& element : elements_) {
        touch(*element);
        element->setKeys(player);
    }
    // Read after the loop, when the player's keys are those of this frame.
    menu.setDown(GameInputAction::select, player.attack() || player.jump());
    menu.setDown(GameInputAction::back, player.back());
}

void ScreenPadGame::touch(ScreenPadBtnBase& element)
{
    bool touched = false;
    // Fingers come in the order of their ids, so with 3 and 7 both on the arrow, 7 moves it last
    // and sets the direction. The element is released when none is left in its area.
    for (auto& [id, finger] : fingers_) {
        if (!element.checkArea(finger)) continue;
        touched = true;
        element.touchDown(finger);
        element.touchMove(finger);
    }
    if (!touched) element.touchUP();
}
