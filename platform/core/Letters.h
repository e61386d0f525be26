#pragma once
#include <string>
#include <string_view>

/// The letters of a UTF-8 text; a byte that belongs to none is taken for a letter of its own.
inline std::u32string lettersOf(std::string_view text)
{
    std::u32string letters;
    for (size_t i = 0; i < text.size();) {
        const auto head = static_cast<unsigned char>(text[i]);
        const size_t length = head >= 0xf0 ? 4 : head >= 0xe0 ? 3 : head >= 0xc0 ? 2 : 1;
        char32_t letter = length == 1 ? head : head & (0x7f >> length);
        for (size_t k = 1; k < length; ++k) letter = letter << 6 | (i + k < text.size() ? text[i + k] & 0x3f : 0);
        letters += letter;
        i += length;
    }
    return letters;
}
