/*
 * Turns the datagrams of a fight into bytes and back, and links them to the running match. Each
 * read() checks the kind first, then takes the fields in the order in which toBytes() wrote them.
 * The host's keys reach the two sides through press(); the state of the fight is copied out by
 * take() and put back by apply().
 */
#include "mob/data/LockFramePackets.h"
#include "ctrl/game_ctrls/GameCtrl.h"
#include "fighter/FighterMain.h"
#include "mob/input/InputManager.h"
#include "mob/utils/MsgType.h"
#include <algorithm>

namespace {
constexpr int FULL_QI = FighterMain::qiMax;

// The difference is cut to a signed 16 bit number, which picks the nearest match: with `near`
// 65530 and 4 read, 4 - 65530 wraps to 10, so the frame is 65540. It holds while the true frame is
// less than 32768 away.
long readFrame(ByteReader& reader, long near) { return near + int16_t(reader.number<uint16_t>() - near); }
bool areKeys(int mask) { return mask <= GameSocketInput::ALL_KEYS; }
// Clamps before the cast, because converting a double that does not fit is undefined. Fractions
// are dropped: 0.6 becomes 0.
int16_t cut(double value, double least = INT16_MIN, double most = INT16_MAX) { return int16_t(std::clamp(value, least, most)); }

FighterMain& fighterOf(size_t index)
{
    const GameRunDataVO& data = GameCtrl::I().gameRunData;
    return *(index == 0 ? data.p1FighterGroup : data.p2FighterGroup).currentFighter;
}
}

Bytes InputSend::toBytes() const { return bytesOf(MsgType::INPUT_SEND, uint16_t(frame), uint16_t(keys)); }

std::optional<InputSend> InputSend::read(const Bytes& bytes, long nearFrame)
{
    ByteReader reader(bytes);
    if (reader.number<uint8_t>() != MsgType::INPUT_SEND) return {};
    // Braces evaluate from left to right, so the frame is read before the keys; parentheses would
    // not promise that.
    const InputSend sent{readFrame(reader, nearFrame), reader.number<uint16_t>()};
    return reader.done() && areKeys(sent.keys) ? std::optional(sent) : std::nullopt;
}

Bytes InputUpdate::toBytes() const
{
    return bytesOf(MsgType::INPUT_UPDATE, uint16_t(frame), uint16_t(serverKeys), uint16_t(clientKeys));
}

std::optional<InputUpdate> InputUpdate::read(const Bytes& bytes, long nearFrame)
{
    ByteReader reader(bytes);
    if (reader.number<uint8_t>() != MsgType::INPUT_UPDATE) return {};
    const InputUpdate update{readFrame(reader, nearFrame), reader.number<uint16_t>(), reader.number<uint16_t>()};
    return reader.done() && areKeys(update.serverKeys) && areKeys(update.clientKeys) ? std::optional(update) : std::nullopt;
}

void InputUpdate::press() const
{
    InputManager::I().socket_input_p1->setSocketData(serverKeys);
    InputManager::I().socket_input_p2->setSocketData(clientKeys);
}

Bytes InputSync::toBytes() const
{
    Bytes bytes = bytesOf(MsgType::INPUT_SYNC, uint16_t(frame), round, gameTime);
    for (const Side& side : sides) append(bytes, side.hp, side.qi, side.x, side.y);
    return bytes;
}

std::optional<InputSync> InputSync::read(const Bytes& bytes, long nearFrame)
{
    ByteReader reader(bytes);
    if (reader.number<uint8_t>() != MsgType::INPUT_SYNC) return {};
    InputSync sync{readFrame(reader, nearFrame), reader.number<int8_t>(), reader.number<int8_t>()};
    for (Side& side : sync.sides) {
        for (int16_t* field : {&side.hp, &side.qi, &side.x, &side.y}) *field = reader.number<int16_t>();
        // Places may be negative, hit points and qi may not.
        if (side.hp < 0 || side.qi < 0 || side.qi > FULL_QI) return {};
    }
    return reader.done() && sync.gameTime > 0 ? std::optional(sync) : std::nullopt;
}

InputSync InputSync::take(long frame)
{
    const GameRunDataVO& data = GameCtrl::I().gameRunData;
    InputSync sync{frame, int8_t(data.round), int8_t(data.gameTime)};
    for (size_t i = 0; i < sync.sides.size(); ++i) {
        const FighterMain& fighter = fighterOf(i);
        // These limits match what read() accepts, so what is taken here is not refused there for
        // its hp or qi.
        sync.sides[i] = {cut(fighter.hp, 0), cut(fighter.qi, 0, FULL_QI), cut(fighter.x), cut(fighter.y)};
    }
    return sync;
}

void InputSync::apply() const
{
    GameRunDataVO& data = GameCtrl::I().gameRunData;
    data.gameTime = std::min<int>(gameTime, data.gameTimeMax);
    for (size_t i = 0; i < sides.size(); ++i) {
        FighterMain& fighter = fighterOf(i);
        // Set before the test for life below, so a fighter who is down here but has points in the
        // packet gets up again. One with 0 points is not made to fall here.
        fighter.hp = std::min<double>(sides[i].hp, fighter.hpMax);
        fighter.qi = sides[i].qi;
        fighter.x = sides[i].x;
        fighter.y = sides[i].y;
        if (fighter.hp > 0 && !fighter.isAlive) fighter.relive();
    }
}
