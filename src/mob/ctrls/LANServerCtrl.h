#pragma once
#include "mob/ctrls/ILANCtrl.h"
#include "mob/ctrls/LockFrameServerLogic.h"
#include "mob/ctrls/SelectFighterServerLogic.h"
#include "mob/data/ClientVO.h"
#include "mob/data/HostVO.h"
#include "mob/sockets/SocketServer.h"
#include "mob/sockets/udp/UDPSocket.h"
#include "platform/time/Timer.h"
#include <map>

/// What the host's lobby hears.
enum class LanEvent { CLIENT_JOIN_SUCCESS, CLIENT_LEFT };

/// The hosting device: answers searches, admits one guest, and tells him how fights begin and end. Its player is side 1.
class LANServerCtrl final : public ILANCtrl {
public:
    static LANServerCtrl& I();

    Signal<LanEvent> events;

    /// Opens the offer. False when one of its ports is taken.
    bool startServer(const HostVO& host);
    void stopServer();
    /// On both devices; nothing without a guest.
    void gameStart();

    bool renderGame() override;
    void sendTCP(const Value& message) override;
    void sendUDP(const Bytes& message) override;
    void dispose() override { stopServer(); }

private:
    LANServerCtrl();
    bool active() const { return selectLogic_.has_value(); }
    void onDatagram(const UDPDataVO& datagram);
    void onSocketEvent(const SocketEvent& event);
    void join(Connection& connection, const std::string& name);
    void clientLeft();
    void startFight();
    void finishFight();

    HostVO host_;
    SocketServer server_;
    UDPSocket udp_;
    std::optional<ClientVO> client_;
    std::map<Connection*, Timer> strangers_;                    ///< connected but not joined; the timer closes each
    std::optional<SelectFighterServerLogic> selectLogic_;       ///< for a LAN game
    std::optional<LockFrameServerLogic> lockLogic_;             ///< for one of its fights
    int lastRoundTold_ = 0;
};
