#pragma once
#include "mob/views/lan/LanButtonGroup.h"
#include "mob/views/lan/LanNotice.h"
#include "pel/stage/Istage.h"
#include "pel/stage/ZoomEffect.h"
#include "platform/time/Timer.h"

struct HostVO;

/// The lobby: the player hosts a game and waits for a guest, or looks for a host and joins him.
class LANGameState : public Istage {
public:
    Container* display() override { return ui_; }
    void build() override;
    void destory(std::function<void()> back = {}) override;

private:
    void showMainMenu();
    void offerMainMenu();
    void showMenuParts(bool visible);

    void showHostDialog();
    void host(const HostVO& offer);
    void showGuest(const HostVO& offer);

    void search();
    void findHost();
    /// After a host whom he could not join.
    void searchOn(const std::string& reason);
    void join(const HostVO& offer);

    /// Plays the clip from there to its next stop, with nothing to choose meanwhile.
    void play(const char* label, std::function<void()> then);
    /// The clip's button of that name; the action follows its bounce.
    LanButtonGroup::Button button(const char* name, std::function<void()> action, bool confirm = false);
    void stopBounce();
    /// Offers the way back to the main menu, below these rows.
    void offerBack(std::vector<LanButtonGroup::Row> rows = {});
    void leaveNetwork();
    /// Leaves the network for the main menu, and says why.
    void giveUp(const std::string& reason = {});

    Ref<Clip> ui_;
    Ref<LanButtonGroup> buttons_;
    Ref<LanNotice> notice_;
    Ref<Node> bouncing_;
    ZoomEffect grow_;
    Timer searchAgain_;
};
