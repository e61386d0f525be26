#pragma once
#include "mob/ctrls/ILANCtrl.h"
#include "mob/ctrls/LANClientFight.h"
#include "mob/ctrls/SelectFighterClientLogic.h"
#include "mob/data/HostVO.h"
#include "mob/sockets/SocketClient.h"
#include "mob/sockets/udp/UDPSocket.h"
#include "mob/views/lan/DelayLabel.h"
#include "platform/time/Timer.h"
#include <set>

/// What becomes of a guest before the game begins. Only JOINED can be followed by another.
enum class JoinResult { JOINED, REFUSED, UNREACHABLE, HOST_LEFT };

/// The joining device: finds a host, joins him, and follows him through the game. Its player is side 2.
class LANClientCtrl final : public ILANCtrl {
public:
    static LANClientCtrl& I();

    /// False when its port is taken.
    bool initlize();
    /// Asks the whole network, again and again; calls back for every answer. Hosts whom he could not join are passed over
    /// until a question has brought no other.
    void findHost(std::function<void(const HostVO&)> back);
    void cancelFindHost();
    /// The game starts when the host says so.
    void join(const HostVO& host, std::function<void(JoinResult)> back);

    bool renderGame() override;
    void sendTCP(const Value& message) override { client_.send(message); }
    void sendUDP(const Bytes& message) override;
    void dispose() override;

private:
    LANClientCtrl();
    void search();
    void onDatagram(const UDPDataVO& datagram);
    void onSocketEvent(const SocketEvent& event);
    void receive(const Value& message);
    void receiveSync(const ListMessage& message);
    void endJoin(JoinResult result);
    void gameStart();

    enum { APART, JOINING, JOINED, PLAYING } state_ = APART;
    UDPSocket udp_;
    SocketClient client_;
    HostVO host_;
    std::set<std::string> passedOver_;                          ///< addresses
    std::function<void(const HostVO&)> findBack_;
    std::function<void(JoinResult)> joinBack_;
    Timer searchTimer_, joinTimer_;

    std::optional<SelectFighterClientLogic> selectLogic_;       ///< for a LAN game
    Ref<DelayLabel> delayLabel_;
    bool hostIsFighting_ = false;
    std::optional<LANClientFight> fight_;                       ///< from when this device is ready too, until the host has ended
};
