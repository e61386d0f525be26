#pragma once
#include "platform/core/Ref.h"
#include "platform/time/Timer.h"
#include <memory>
#include <optional>
#include <string>

struct HostVO;
class ILANCtrl;

/// What host and guest share: the way into a LAN game, the waiting for each other, and the way out.
class LANGameCtrl {
public:
    static LANGameCtrl& I();

    inline static int PORT_UDP_SERVER = 17477, PORT_UDP_CLIENT = 17478, PORT_TCP = 17511;
    /// Off: hosts are looked for on this machine only.
    inline static bool BROADCAST = true;

    /// The lobby.
    void goLANGameState();
    /// Puts the offer in the place of the player's settings, and goes to the select screen.
    void gameStart(const HostVO& host, ILANCtrl& ctrl, int side);
    /// Leaves the network, gives the settings back, and goes to the title.
    void gameEnd();
    /// The same at the end of this display frame, with a message for the player.
    void breakOff(const std::string& en, const std::string& cn);

    /// Of this device's player: 1 the host, 2 the guest; 0 outside LAN games.
    int side() const { return side_; }
    /// The number at which both begin to count the frames of the fight that was loaded last.
    long firstFrame() const;

private:
    LANGameCtrl();
    ~LANGameCtrl();
    void seedFight();
    void render();
    void renderWaiting();
    void leave();

    struct Session;
    std::unique_ptr<Session> session_;
    int side_ = 0;
    Timer messageTimer_;
};
