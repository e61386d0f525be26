#pragma once
#include <array>
#include <cstdint>
#include <string_view>

enum class Blend : uint8_t { Normal, Add, Lighten, Darken, Hardlight, Screen };
/// "normal", "add", "lighten", "darken", "hardlight", "screen"; anything else is Normal.
Blend blendNamed(std::string_view name);

/// What happens to every pixel of a node and all that it holds: channel = channel * factor + offset (-255 to 255), then cut.
struct ColourTransform {
    std::array<float, 4> factor{1, 1, 1, 1};        ///< red, green, blue, alpha
    std::array<float, 4> offset{0, 0, 0, 0};
    float saturation = 1;                           ///< 0 is grey

    bool operator==(const ColourTransform&) const = default;
    /// First inner, then this one.
    ColourTransform operator*(const ColourTransform& inner) const;
    /// Everything in one colour, 0xRRGGBB, keeping alpha.
    static ColourTransform tint(uint32_t colour);
};
