/*
 * Plays the guest's part: asks for hosts by UDP, joins one over TCP and follows his game. state_
 * goes from APART through JOINING and JOINED to PLAYING and decides how each TCP message or lost
 * connection is understood. initlize has to open the UDP port before a search. During the game,
 * messages go to the selection logic or to the fight, and renderGame holds the game until both
 * devices are ready. dispose brings everything back to APART.
 */
#include "mob/ctrls/LANClientCtrl.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "mob/ctrls/LANGameCtrl.h"
#include "mob/input/InputManager.h"
#include "mob/utils/SocketMsgFactory.h"
#include "platform/display/Stage.h"

namespace {
constexpr double SEARCH_GAP = 2000, JOIN_PATIENCE = 5000;
}

LANClientCtrl& LANClientCtrl::I()
{
    static LANClientCtrl& instance = *new LANClientCtrl;        // its sockets end with the program
    return instance;
}

LANClientCtrl::LANClientCtrl()
{
    client_.events.add(this, [this](const SocketEvent& event) { onSocketEvent(event); });
    udp_.addDataHandler(this, [this](const UDPDataVO& datagram) { onDatagram(datagram); });
}

bool LANClientCtrl::initlize() { return udp_.listen(LANGameCtrl::PORT_UDP_CLIENT); }

void LANClientCtrl::dispose()
{
    cancelFindHost();
    passedOver_.clear();
    joinTimer_.stop();
    joinBack_ = nullptr;
    client_.close();
    udp_.unListen();
    state_ = APART;
    hostIsFighting_ = false;
    // The fight goes before the label, because its delay callback holds a plain reference to it.
    fight_.reset();
    selectLogic_.reset();
    if (delayLabel_) std::exchange(delayLabel_, nullptr)->removeFromParent();
}

// ---- finding and joining

void LANClientCtrl::findHost(std::function<void(const HostVO&)> back)
{
    findBack_ = std::move(back);
    searchTimer_.every(SEARCH_GAP, [this] {
        passedOver_.clear();
        search();
    });
    // The first question goes out at once and does not clear passedOver_, so a host who has just
    // failed is skipped until the timer next fires.
    search();
}

void LANClientCtrl::cancelFindHost()
{
    findBack_ = nullptr;
    searchTimer_.stop();
}

void LANClientCtrl::search()
{
    const Bytes question = SocketMsgFactory::createFindHostMsg();
    // Without broadcast only this same device is asked.
    if (LANGameCtrl::BROADCAST) udp_.sendBroadcast(LANGameCtrl::PORT_UDP_SERVER, question);
    else udp_.send("127.0.0.1", LANGameCtrl::PORT_UDP_SERVER, question);
}

void LANClientCtrl::join(const HostVO& host, std::function<void(JoinResult)> back)
{
    host_ = host;
    joinBack_ = std::move(back);
    // Set before connecting, so that the events of this connection find JOINING.
    state_ = JOINING;
    client_.connect(host.ip, LANGameCtrl::PORT_TCP);
    // Covers the connection and the host's answer together; a host who accepts the connection but
    // never replies counts as unreachable too.
    joinTimer_.after(JOIN_PATIENCE, [this] { endJoin(JoinResult::UNREACHABLE); });
}

void LANClientCtrl::endJoin(JoinResult result)
{
    joinTimer_.stop();
    state_ = result == JoinResult::JOINED ? JOINED : APART;
    if (state_ == APART) {
        client_.close();
        passedOver_.insert(host_.ip);
    }
    // Called through a copy, since the callback may join again or dispose and so replace joinBack_
    // while it runs. After JOINED the member is kept, to report a host who leaves or a later
    // failure.
    if (const auto back = joinBack_) back(result);
}

// ---- messages

void LANClientCtrl::sendUDP(const Bytes& message) { udp_.send(host_.ip, LANGameCtrl::PORT_UDP_SERVER, message); }

void LANClientCtrl::onDatagram(const UDPDataVO& datagram)
{
    const Bytes* const bytes = datagram.getDataByteArray();
    if (!bytes || datagram.fromPort != LANGameCtrl::PORT_UDP_SERVER) return;
    if (fight_ && datagram.fromIP == host_.ip) return fight_->receive(*bytes);
    auto host = SocketMsgFactory::readFindHostBackMsg(*bytes);
    if (!host || passedOver_.contains(datagram.fromIP)) return;
    // The address is the sender's, whatever the message itself holds.
    host->ip = datagram.fromIP;
    if (const auto back = findBack_) back(*host);
}

void LANClientCtrl::onSocketEvent(const SocketEvent& event)
{
    if (event.type == SocketEvent::CLIENT_CONNECT) client_.sendJSON(SocketMsgFactory::createJoinMsg());
    else if (event.type == SocketEvent::RECEIVE_DATA) receive(event.getDataObject());
    else if (state_ == PLAYING) LANGameCtrl::I().breakOff("DISCONNECT", "与主机断开连接");
    else endJoin(state_ == JOINED ? JoinResult::HOST_LEFT : JoinResult::UNREACHABLE);
}

void LANClientCtrl::receive(const Value& message)
{
    if (state_ == PLAYING) {
        if (const auto sync = ListMessage::read(message, LanSyncType::KEY)) receiveSync(*sync);
        else selectLogic_->receiveSelect(message);
        return;
    }
    const auto lobby = SocketMsgFactory::read(message);
    // A message that does not suit the state is dropped, such as START_GAME while still JOINING.
    if (state_ == JOINING && lobby.type == MsgType::JOIN_BACK) endJoin(lobby.success ? JoinResult::JOINED : JoinResult::REFUSED);
    else if (state_ == JOINED && lobby.type == MsgType::START_GAME) gameStart();
}

void LANClientCtrl::receiveSync(const ListMessage& message)
{
    // Noted even without a fight here, as the host may be ready first; renderGame looks at it once
    // this device has its gameState.
    if (message.kind == LanSyncType::GAME_START) hostIsFighting_ = true;
    if (!fight_) return;
    if (message.kind == LanSyncType::ROUND_FINISH) {
        if (const auto verdict = RoundVerdict::read(message.fields)) fight_->receive(*verdict);
    } else if (message.kind == LanSyncType::GAME_FINISH) {
        // Cleared along with the fight; otherwise renderGame would build a new one while the old
        // gameState is still there.
        hostIsFighting_ = false;
        fight_.reset();
        if (GameCtrl::I().gameState) GameCtrl::I().fightFinish();
    }
}

// ---- the game

void LANClientCtrl::gameStart()
{
    state_ = PLAYING;
    joinBack_ = nullptr;
    Stage::I().add(delayLabel_ = makeRef<DelayLabel>());
    selectLogic_.emplace(*this);
    // The match must not start by itself: LANClientFight starts it when the host is fighting too.
    GameCtrl::I().autoStartAble = false;
    LANGameCtrl::I().gameStart(host_, *this, 2);
}

bool LANClientCtrl::renderGame()
{
    if (!fight_ && GameCtrl::I().gameState) {
        if (!hostIsFighting_) return false;
        fight_.emplace(*this, *delayLabel_);
    }
    if (fight_) return fight_->render();
    InputManager::I().socket_input_p2->freeRender();
    return true;
}
