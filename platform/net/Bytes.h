#pragma once
#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <span>
#include <string>
#include <vector>

/// What travels on the network. Numbers in it have their high byte first.
using Bytes = std::vector<std::byte>;

/// Adds numbers, each as wide as its type.
template <class... Numbers> void append(Bytes& bytes, Numbers... numbers)
{
    const auto one = [&bytes](auto number) {
        for (size_t place = sizeof number; place-- > 0;) bytes.push_back(std::byte(number >> 8 * place));
    };
    (one(numbers), ...);
}

template <class... Numbers> Bytes bytesOf(Numbers... numbers)
{
    Bytes bytes;
    append(bytes, numbers...);
    return bytes;
}

inline void appendBytes(Bytes& bytes, std::span<const std::byte> more) { std::ranges::copy(more, std::back_inserter(bytes)); }
inline void appendText(Bytes& bytes, const std::string& text) { appendBytes(bytes, std::as_bytes(std::span(text))); }

/// Reads what anybody may have sent: beyond the end there is nothing, and the reader remembers that it was asked for.
class ByteReader {
public:
    explicit ByteReader(std::span<const std::byte> bytes) : rest_(bytes) {}

    std::span<const std::byte> bytes(size_t count)
    {
        failed_ |= count > rest_.size();
        if (failed_) return {};
        const auto taken = rest_.first(count);
        rest_ = rest_.subspan(count);
        return taken;
    }
    template <class Number> Number number()
    {
        uint32_t value = 0;
        for (const std::byte part : bytes(sizeof(Number))) value = value << 8 | uint32_t(part);
        return Number(value);
    }
    std::string text(size_t length)
    {
        const auto letters = bytes(length);
        return {reinterpret_cast<const char*>(letters.data()), letters.size()};
    }

    size_t left() const { return rest_.size(); }
    bool failed() const { return failed_; }
    /// There was exactly as much as has been read.
    bool done() const { return !failed_ && rest_.empty(); }

private:
    std::span<const std::byte> rest_;
    bool failed_ = false;
};
