/*
 * Runs the host's end of a LAN game over two sockets: TCP carries joining, picks and fight events,
 * UDP carries searches and key input. A connection waits among the strangers until it joins or its
 * time is up, and the one that joins becomes the guest to whom both send methods write. gameStart
 * creates the select logic, whose existence marks a game as active, and the game's own start and
 * end events then create and drop the lock-step logic. renderGame is the gate asked before a
 * frame, and stopServer undoes the whole state from any stage.
 */
#include "mob/ctrls/LANServerCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "events/GameEvent.h"
#include "mob/ctrls/LANGameCtrl.h"
#include "mob/data/RoundVerdict.h"
#include "mob/input/InputManager.h"
#include "mob/utils/SocketMsgFactory.h"

namespace {
constexpr double TIME_TO_JOIN = 5000;       // the server has few places, and silent connections must not keep them
}

LANServerCtrl& LANServerCtrl::I()
{
    static LANServerCtrl& instance = *new LANServerCtrl;        // its sockets end with the program
    return instance;
}

LANServerCtrl::LANServerCtrl()
{
    server_.events.add(this, [this](const SocketEvent& event) { onSocketEvent(event); });
    udp_.addDataHandler(this, [this](const UDPDataVO& datagram) { onDatagram(datagram); });
}

// ---- the offer

bool LANServerCtrl::startServer(const HostVO& host)
{
    // Ends an earlier offer first, so that its sockets, guest and listeners are gone before the
    // ports are bound again.
    stopServer();
    host_ = host;
    // If TCP binds but UDP does not, the stopServer below also closes the half that did open.
    if (server_.bind(LANGameCtrl::PORT_TCP) && udp_.listen(LANGameCtrl::PORT_UDP_SERVER)) return true;
    stopServer();
    return false;
}

void LANServerCtrl::stopServer()
{
    for (const auto type : {GameEvent::GAME_START, GameEvent::GAME_END}) GameEvent::removeEventListener(type, this);
    lockLogic_.reset();
    selectLogic_.reset();
    client_.reset();
    strangers_.clear();
    server_.close();
    udp_.unListen();
}

void LANServerCtrl::join(Connection& connection, const std::string& name)
{
    // active() matters here too: a guest who left in mid-game has cleared client_, but his place
    // must not be filled while that game still stands. A refused connection stays among the
    // strangers, so its timer still closes it.
    if (client_ || active()) return connection.sendJson(SocketMsgFactory::createJoinFailMsg("人数已满"));
    // Takes the timer away with the entry; otherwise the accepted guest would be cut off when the
    // 5000 ms run out.
    strangers_.erase(&connection);
    client_ = {connection.stream->remoteAddress(), name, &connection};
    connection.sendJson(SocketMsgFactory::createJoinSuccMsg());
    events(LanEvent::CLIENT_JOIN_SUCCESS);
}

void LANServerCtrl::clientLeft()
{
    client_.reset();
    if (active()) LANGameCtrl::I().breakOff("PLAYER EXIT", "玩家退出房间");
    else events(LanEvent::CLIENT_LEFT);
}

// ---- messages

void LANServerCtrl::sendTCP(const Value& message)
{
    if (client_) client_->socket->send(message);
}

void LANServerCtrl::sendUDP(const Bytes& message)
{
    if (client_) udp_.send(client_->ip, LANGameCtrl::PORT_UDP_CLIENT, message);
}

void LANServerCtrl::onDatagram(const UDPDataVO& datagram)
{
    const Bytes* const bytes = datagram.getDataByteArray();
    if (!bytes) return;
    // Searches are answered even when the lobby has its guest, but not during a game. Key input
    // counts only within a fight, and only from the guest's own address and client port.
    if (!active() && *bytes == SocketMsgFactory::createFindHostMsg())
        udp_.send(datagram.fromIP, LANGameCtrl::PORT_UDP_CLIENT, SocketMsgFactory::createFindHostBackMsg(host_));
    else if (lockLogic_ && client_ && datagram.fromIP == client_->ip && datagram.fromPort == LANGameCtrl::PORT_UDP_CLIENT)
        lockLogic_->receiveInput(*bytes);
}

void LANServerCtrl::onSocketEvent(const SocketEvent& event)
{
    Connection* const connection = event.clientSocket;
    const bool ofGuest = client_ && client_->socket == connection;
    if (event.type == SocketEvent::CLIENT_CONNECT) {
        strangers_[connection].after(TIME_TO_JOIN, [connection] { connection->stream->close(); });
    } else if (event.type == SocketEvent::CLIENT_DIS_CONNECT) {
        strangers_.erase(connection);
        if (ofGuest) clientLeft();
    } else if (ofGuest) {
        // Before gameStart there is no select logic, and whatever the guest sends is dropped.
        if (selectLogic_) selectLogic_->receiveSelect(event.getDataObject());
    } else if (const auto message = SocketMsgFactory::read(event.getDataObject()); message.type == MsgType::JOIN) {
        join(*connection, message.name);
    }
}

// ---- the game

void LANServerCtrl::gameStart()
{
    if (!client_ || active()) return;
    client_->socket->sendJson(SocketMsgFactory::createStartGame());
    // From here active() is true, which turns away a second gameStart, new joins and searches.
    selectLogic_.emplace(*this);
    GameEvent::addEventListener(GameEvent::GAME_START, this, [this](const GameEvent&) { startFight(); });
    GameEvent::addEventListener(GameEvent::GAME_END, this, [this](const GameEvent&) { finishFight(); });
    LANGameCtrl::I().gameStart(host_, *this, 1);
}

void LANServerCtrl::startFight()
{
    lockLogic_.emplace(*this, LANGameCtrl::I().firstFrame());
    // Forgets the last fight's number, or an equal round number in this one would go untold.
    lastRoundTold_ = 0;
    sendTCP(Value::List{LanSyncType::KEY, LanSyncType::GAME_START});
}

void LANServerCtrl::finishFight()
{
    lockLogic_.reset();
    sendTCP(Value::List{LanSyncType::KEY, LanSyncType::GAME_FINISH});
}

bool LANServerCtrl::renderGame()
{
    if (!lockLogic_) {
        InputManager::I().socket_input_p1->freeRender();
        return true;
    }
    const GameCtrl& match = GameCtrl::I();
    // The round can stay over for many passes; remembering its number sends the verdict once. This
    // comes before the gate, so a stalled frame does not hold the verdict back.
    if (match.roundOver() && lastRoundTold_ != match.gameRunData.round) {
        lastRoundTold_ = match.gameRunData.round;
        sendTCP(RoundVerdict::take().toMessage());
    }
    return lockLogic_->render();
}
