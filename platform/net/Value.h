#pragma once
#include "platform/net/Bytes.h"
#include <optional>
#include <variant>

/// What a message is made of: nothing, yes or no, a whole number, a text, or a list, which may hold plain lists.
struct Value : std::variant<std::monostate, bool, int, std::string, std::vector<Value>> {
    using List = std::vector<Value>;
    using variant::variant;

    /// Null when it is of another kind.
    template <class Kind> const Kind* as() const { return std::get_if<Kind>(this); }
    /// The elements of a list; anything else has none.
    std::span<const Value> elements() const { return as<List>() ? *as<List>() : std::span<const Value>(); }
};

/// Texts and lists have to be shorter than 65536.
Bytes encode(const Value& value);
/// Nothing, unless the bytes are one whole value.
std::optional<Value> decode(std::span<const std::byte> bytes);
