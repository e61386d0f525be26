/*
 * Turns a Value into bytes and back, each value as a tag followed by what its kind needs. write
 * and read call themselves for the elements of a list and have to agree on the tags, whose numbers
 * are what travels. The text hi, for example, becomes 4, 0, 2 and its two letters.
 */
#include "platform/net/Value.h"

namespace {
/// The first byte of a value. Four bytes follow for a number, a length of two for a text or a list.
enum Tag : uint8_t { NOTHING, NO, YES, NUMBER, TEXT, LIST };
// The outermost value has depth 0, so lists are read at depths 0 and 1 and refused at 2. This also
// bounds how deep read can call itself.
constexpr int DEEPEST_LIST = 2;

void write(Bytes& bytes, const Value& value)
{
    if (const auto* yes = value.as<bool>()) {
        append(bytes, *yes ? YES : NO);
    } else if (const auto* number = value.as<int>()) {
        append(bytes, NUMBER, int32_t(*number));
    } else if (const auto* text = value.as<std::string>()) {
        append(bytes, TEXT, uint16_t(text->size()));
        appendText(bytes, *text);
    } else if (const auto* list = value.as<Value::List>()) {
        append(bytes, LIST, uint16_t(list->size()));
        for (const Value& element : *list) write(bytes, element);
    } else {
        append(bytes, NOTHING);
    }
}

std::optional<Value> read(ByteReader& reader, int depth)
{
    switch (reader.number<uint8_t>()) {
    case NOTHING: return Value();
    case NO: return Value(false);
    case YES: return Value(true);
    case NUMBER: return Value(reader.number<int32_t>());
    case TEXT: return Value(reader.text(reader.number<uint16_t>()));
    case LIST: {
        if (depth == DEEPEST_LIST) return {};
        Value::List list;
        for (int count = reader.number<uint16_t>(); count > 0; --count) {
            auto element = read(reader, depth + 1);
            // Past the end the reader gives zeros, which read as NOTHING. Without asking it here,
            // a count of 65535 with no data behind it would fill the list with empty values.
            if (!element || reader.failed()) return {};
            list.push_back(std::move(*element));
        }
        return Value(std::move(list));
    }
    default: return {};
    }
}
}

Bytes encode(const Value& value)
{
    Bytes bytes;
    write(bytes, value);
    return bytes;
}

std::optional<Value> decode(std::span<const std::byte> bytes)
{
    ByteReader reader(bytes);
    auto value = read(reader, 0);
    // Refuses bytes left over as well as a number or text cut short, which read itself lets pass.
    return reader.done() ? value : std::nullopt;
}
