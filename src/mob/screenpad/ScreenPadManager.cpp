/*
 * Decides which of three pads is on the screen and sends input to it. Two shared values settle
 * this: fitting, set by stage changes and game events through fit, and wanted, set by touches,
 * keys and controllers through want; showFitting brings the pads in line with both. initlize
 * builds the pads but shows none; after listen, the next stage change picks one. Touches go
 * through handleTouch to the fitting pad, and their ends also to the nodes registered for taps.
 */
#include "mob/screenpad/ScreenPadManager.h"
#include "MainGame.h"
#include "ctrl/GameRender.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "events/GameEvent.h"
#include "mob/ctrls/MobileCtrler.h"
#include "mob/screenpad/ScreenPadBlank.h"
#include "mob/screenpad/ScreenPadGame.h"
#include "mob/views/lan/LANGameState.h"
#include "platform/Device.h"
#include "state/GameState.h"
#include "state/HowToPlayState.h"
#include "state/LogoState.h"

namespace {
ScreenPadMenu menuPad;
ScreenPadBlank blankPad;
ScreenPadGame gamePad;
ScreenPad* const pads[]{&menuPad, &blankPad, &gamePad};
ScreenPad* fitting = nullptr;                   // the pad for the present screen
bool wanted = false;                            // the player uses it
std::vector<std::pair<Node*, std::function<void(Node*)>>> tapped;

void showFitting()
{
    for (ScreenPad* pad : pads) {
        const bool shown = wanted && pad == fitting;
        // A pad that is already right is skipped, so fit and want can be called again with the
        // same value.
        if (shown == pad->isShowing()) continue;
        if (shown) pad->show();
        else pad->hide();
    }
}

void fit(ScreenPad* pad)
{
    fitting = pad;
    showFitting();
}

void want(bool pad)
{
    wanted = pad;
    if (!pad) hidePointer();                        // it would stand in the picture of who plays by keys or a controller
    showFitting();
}

void tap(Point finger)
{
    // A copy, since a handler may add or remove listeners, which would upset a loop over tapped
    // itself; the Ref keeps each node alive until the loop ends.
    const std::vector<std::pair<Ref<Node>, std::function<void(Node*)>>> present(tapped.begin(), tapped.end());
    for (const auto& [node, handler] : present)
        if (node->visible && node->boundsIn(&Stage::I()).contains(finger)) handler(node);
}

void handleTouch(const TouchEvent& touch)
{
    if (MobileCtrler::I().isAdPause()) return MobileCtrler::I().adResume();
    if (!wanted) {
        want(true);
        // The touch that brings a pad back presses nothing on it, as its buttons were not to be
        // seen; when it ends later, it still counts as a tap.
        if (fitting != &blankPad) return;           // it shows now; a blank one acts at once
    }
    if (fitting) fitting->touchHandler(touch);
    if (touch.phase == TouchEvent::End) tap({touch.x, touch.y});
}
}

void ScreenPadManager::initlize()
{
    wanted = Stage::I().touchScreen;
    reBuild();
}

void ScreenPadManager::reBuild()
{
    for (ScreenPad* pad : pads) {
        const bool shown = pad->isShowing();
        // Hiding releases the keys held through the old elements, which reBuild throws away.
        if (shown) pad->hide();
        pad->reBuild();
        if (shown) pad->show();
    }
}

void ScreenPadManager::listen()
{
    MainGame::stageCtrl->changeState.add(&fitting, [](Istage* stage) {
        // A null stage fails every cast and gets the menu pad.
        if (dynamic_cast<LogoState*>(stage) || dynamic_cast<LANGameState*>(stage)) fit(nullptr);
        else if (dynamic_cast<GameState*>(stage)) fit(&gamePad);
        else if (dynamic_cast<HowToPlayState*>(stage)) fit(&blankPad);
        else fit(&menuPad);
    });
    const std::pair<GameEvent::Type, ScreenPad*> moments[]{{GameEvent::PAUSE_GAME, &menuPad},
                                                           {GameEvent::MOVE_LIST_OPENED, &blankPad},
                                                           {GameEvent::MOVE_LIST_CLOSED, &menuPad},
                                                           {GameEvent::RESUME_GAME, &gamePad}};
    for (const auto& [moment, pad] : moments) GameEvent::addEventListener(moment, &fitting, [pad](auto&) { fit(pad); });
    const auto renderGamePad = [] {
        if (gamePad.isShowing()) gamePad.render();
    };
    GameRender::add(&fitting, renderGamePad);
    Stage::I().frame.add(&fitting, [renderGamePad] {
        if (!GameRender::isRender) renderGamePad();     // a LAN fight that waits for the other player still hears this one
    });
    Stage::I().touch.add(&fitting, handleTouch);
    Stage::I().key.add(&fitting, [](const KeyEvent& key) {
        const bool others = fitting == &gamePad && GameMode::isVsPeople() && GameData::I().config.key_p2.uses(unsigned(key.code));
        if (!others) want(false);                       // who fights with the pad keeps it while his opponent uses keys
    });
    // A stick resting at 0.1 leaves the pad; 0.8 or -0.8 sends it away.
    Stage::I().controller.add(&fitting, [](const ControllerEvent& event) {
        if (std::abs(event.value) > 0.5) want(false);
    });
}

void ScreenPadManager::addTouchListener(Node* node, std::function<void(Node*)> handler)
{
    // One handler a node: adding again replaces the earlier one.
    removeTouchListener(node);
    tapped.emplace_back(node, std::move(handler));
}

void ScreenPadManager::removeTouchListener(const Node* node)
{
    std::erase_if(tapped, [node](auto& entry) { return entry.first == node; });
}

void ScreenPadManager::clearTouchListener() { tapped.clear(); }
