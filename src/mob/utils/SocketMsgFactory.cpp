/*
 * Turns the lobby's requests and answers into messages, and back. A search message is raw bytes
 * led by its kind, and a host's answer carries his offer right behind that byte. The other
 * messages are JSON objects told apart by their "type", which `read` reduces to plain fields.
 */
#include "mob/utils/SocketMsgFactory.h"
#include "mob/utils/MsgType.h"

using nlohmann::json;

Bytes SocketMsgFactory::createFindHostMsg() { return bytesOf(MsgType::FIND_HOST); }

Bytes SocketMsgFactory::createFindHostBackMsg(const HostVO& host)
{
    Bytes message = bytesOf(MsgType::FIND_HOST_BACK);
    appendBytes(message, host.toByteArray());
    return message;
}

std::optional<HostVO> SocketMsgFactory::readFindHostBackMsg(const Bytes& message)
{
    ByteReader reader(message);
    // Reading the kind moves the reader on, so that `readByteArray` begins at the offer.
    return reader.number<uint8_t>() == MsgType::FIND_HOST_BACK ? HostVO::readByteArray(reader) : std::nullopt;
}

json SocketMsgFactory::createJoinMsg() { return {{"type", MsgType::JOIN}, {"name", "mobile_user"}}; }
json SocketMsgFactory::createJoinSuccMsg() { return {{"type", MsgType::JOIN_BACK}, {"success", true}}; }
json SocketMsgFactory::createStartGame() { return {{"type", MsgType::START_GAME}}; }

json SocketMsgFactory::createJoinFailMsg(const std::string& msg)
{
    return {{"type", MsgType::JOIN_BACK}, {"success", false}, {"msg", msg}};
}

SocketMsgFactory::LobbyMessage SocketMsgFactory::read(const Value& message)
{
    const auto* const text = message.as<std::string>();
    // With exceptions off, a text that is no JSON yields a discarded value, which fails the object
    // test below like any other wrong kind.
    json object = text ? json::parse(*text, nullptr, false) : json();
    if (!object.is_object()) return {};
    // On a missing key `object[key]` adds a null instead of throwing, and null is no string.
    const auto textOf = [&object](const char* key) { return object[key].is_string() ? object[key].get<std::string>() : ""; };
    return {textOf("type"), textOf("name"), object["success"] == true};
}
