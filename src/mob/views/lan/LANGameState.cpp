/*
 * Runs the lobby as a chain of labels on one clip. `play` withdraws the buttons, runs the clip to
 * its stop, and then a callback offers the buttons of the new state. A pressed button bounces
 * first and acts afterwards, mostly by playing the next label. Events of the host's server and
 * results of the guest's client move the chain on as well. Whatever fails for good ends in
 * `giveUp`, which shuts the network and returns to the main menu.
 */
#include "mob/views/lan/LANGameState.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/SoundCtrl.h"
#include "input/GameInputer.h"
#include "mob/ctrls/LANClientCtrl.h"
#include "mob/ctrls/LANServerCtrl.h"
#include "mob/views/lan/LANHostCreateDialog.h"
#include "platform/time/Tween.h"
#include "utils/ResUtils.h"

namespace {
constexpr const char* PORT_TAKEN = "端口已被占用  THE PORT IS TAKEN BY ANOTHER PROGRAM";

std::string describe(const HostVO& offer)
{
    // `hp` is a factor: 2 reads as "HP 200%".
    return offer.getGameModeStr() + "   TIME " + std::to_string(offer.gameTime) + "   HP " + std::to_string(offer.hp * 100) + "%";
}
}

void LANGameState::build()
{
    ui_ = ResUtils::I().createDisplayObject(ResUtils::win_ui, "spr_lan");
    ui_->add(buttons_ = makeRef<LanButtonGroup>());
    notice_ = makeRef<LanNotice>();
    SoundCtrl::I().BGM(AssetManager::I().getSound("continue"));
    GameInputer::enabled = true;
    showMainMenu();
}

void LANGameState::destory(std::function<void()>)
{
    // Neither the server nor the client is stopped here, so a connection outlasts the lobby;
    // `leaveNetwork` is what ends it.
    stopBounce();
    buttons_->withdraw();
    ui_->complete.clear();
    notice_->removeFromParent();
    searchAgain_.stop();
    // The server is shared and outlives the lobby, so it must not keep a handler that points here.
    LANServerCtrl::I().events.remove(this);
}

// ---- the main menu

void LANGameState::showMainMenu()
{
    play("1", [this] { offerMainMenu(); });
}

void LANGameState::offerMainMenu()
{
    const auto host = button("btn1", [this] { showHostDialog(); }), join = button("btn2", [this] { search(); });
    const auto title = button("btn_back", [] { MainGame::I().goMenu(); });
    // The back key gets the same action as the title button, bounce included.
    buttons_->offer({{{host, join}}, {{title}}}, title.action);
}

void LANGameState::showMenuParts(bool visible)
{
    for (const char* name : {"btn1", "btn2", "btn_back", "label_host", "label_client", "label_back"})
        ui_->child(name)->visible = visible;
}

// ---- hosting

void LANGameState::showHostDialog()
{
    notice_->show({});
    // The clip's own buttons and labels would otherwise show behind the dialog; both ways out of
    // it bring them back.
    showMenuParts(false);
    const auto dialog = makeRef<LANHostCreateDialog>();
    dialog->onOK = [this](const HostVO& offer) {
        showMenuParts(true);
        host(offer);
    };
    dialog->onClose = [this] {
        showMenuParts(true);
        offerMainMenu();
    };
    // The effect is passed by its address, which is why it is a member and not a local.
    MainGame::stageCtrl->addLayer(dialog, 30, 100, false, &grow_);
}

void LANGameState::host(const HostVO& offer)
{
    LANServerCtrl& server = LANServerCtrl::I();
    if (!server.startServer(offer)) return giveUp(PORT_TAKEN);
    notice_->show(describe(offer));
    play("conn_host", [this] { offerBack(); });
    // `giveUp` leaves the handler registered, so a second hosting would otherwise add another to
    // it.
    server.events.remove(this);
    server.events.add(this, [this, offer](LanEvent event) {
        if (event == LanEvent::CLIENT_JOIN_SUCCESS) return showGuest(offer);
        // Any other event counts as the guest's leaving. The clip goes back to waiting, and `play`
        // withdraws the start button with it.
        notice_->show("玩家退出房间  THE CHALLENGER HAS LEFT");
        play("conn_host", [this] { offerBack(); });
    });
}

void LANGameState::showGuest(const HostVO& offer)
{
    notice_->show(describe(offer));
    // The start button forms the first row, so the arrow begins there and not on the way back.
    play("conn_host_ready", [this] { offerBack({{{button("btn", [] { LANServerCtrl::I().gameStart(); }, true)}}}); });
}

// ---- joining

void LANGameState::search()
{
    // Checked before anything is played, so that a failure does not pass through the search
    // screen.
    if (!LANClientCtrl::I().initlize()) return giveUp(PORT_TAKEN);
    notice_->show({});
    play("conn_client", [this] {
        offerBack();
        // The search begins when the clip has stopped. An offer found earlier would have `join`
        // play its labels over this one.
        findHost();
    });
}

void LANGameState::findHost()
{
    LANClientCtrl::I().findHost([this](const HostVO& offer) { join(offer); });
}

void LANGameState::searchOn(const std::string& reason)
{
    notice_->show(reason);
    // The reason stays up for two seconds before the next search. `leaveNetwork` and `destory`
    // both stop this timer, so that no search starts after the player has left.
    searchAgain_.after(2000, [this] { findHost(); });
}

void LANGameState::join(const HostVO& offer)
{
    // The search ends first, so that an offer from another host does not start a second join
    // beside this one.
    LANClientCtrl::I().cancelFindHost();
    // A host who is full or out of reach leads to a further search, whereas one who has left leads
    // back to the main menu.
    LANClientCtrl::I().join(offer, [this, offer](JoinResult result) {
        switch (result) {
        case JoinResult::JOINED:
            notice_->show(describe(offer));
            return play("conn_client_ready", [this] { offerBack(); });
        case JoinResult::REFUSED: return searchOn("人数已满  THAT GAME IS FULL");
        case JoinResult::UNREACHABLE: return searchOn("无法连接主机  THE HOST CANNOT BE REACHED");
        case JoinResult::HOST_LEFT: return giveUp("与主机断开连接  THE HOST HAS LEFT");
        }
    });
}

// ---- what all its states share

void LANGameState::play(const char* label, std::function<void()> then)
{
    stopBounce();
    buttons_->withdraw();
    // The callback of the label before would otherwise run at this label's stop too, and offer
    // buttons that no longer fit.
    ui_->complete.clear();
    ui_->gotoAndPlay(label);
    ui_->complete.add(this, std::move(then));
}

LanButtonGroup::Button LANGameState::button(const char* name, std::function<void()> action, bool confirm)
{
    Node* const node = ui_->child(name);
    const auto bounce = [=, this] {
        if (confirm) SoundCtrl::I().sndConfrim();
        else SoundCtrl::I().sndSelect();
        // Withdrawn before the bounce, so that a second press cannot trigger the action twice or
        // choose another button meanwhile.
        buttons_->withdraw();
        bouncing_ = node;
        node->scaleX = node->scaleY = node->alpha = 0.8;
        tween(node, 0.3, {.scaleX = 1, .scaleY = 1, .alpha = 1}, {.ease = Ease::BackOut, .end = action});
    };
    return {node, bounce};
}

void LANGameState::stopBounce()
{
    // A new label may begin in mid-bounce, for instance when the guest leaves; the button must not
    // stay small and faint.
    const Ref<Node> node = std::exchange(bouncing_, nullptr);
    if (!node) return;
    stopTweens(node);
    node->scaleX = node->scaleY = node->alpha = 1;
}

void LANGameState::offerBack(std::vector<LanButtonGroup::Row> rows)
{
    auto back = button("btn_back", [this] { giveUp(); });
    // `bounce` is a copy of the old action. Calling `back.action` from inside its own replacement
    // would never end.
    back.action = [this, bounce = back.action] {        // at once: nobody may join, or start, during the bounce
        leaveNetwork();
        bounce();
    };
    rows.push_back({{back}});
    buttons_->offer(std::move(rows), back.action);
}

void LANGameState::leaveNetwork()
{
    searchAgain_.stop();
    // Both sides are shut, so callers need not know whether the player was host or guest. It also
    // runs twice on the way back: before the bounce, and again in `giveUp`.
    LANClientCtrl::I().dispose();
    LANServerCtrl::I().stopServer();
}

void LANGameState::giveUp(const std::string& reason)
{
    leaveNetwork();
    // With no reason given, this takes away the notice of the state before.
    notice_->show(reason);
    showMainMenu();
}
