/*
 * Looks up blends by their exact names and joins colour transforms into one.
 */
#include "platform/display/Colour.h"
#include <utility>

Blend blendNamed(std::string_view name)
{
    constexpr std::pair<std::string_view, Blend> names[]{{"add", Blend::Add}, {"lighten", Blend::Lighten},
        {"darken", Blend::Darken}, {"hardlight", Blend::Hardlight}, {"screen", Blend::Screen}};
    for (auto& [known, blend] : names)
        if (known == name) return blend;
    return Blend::Normal;
}

ColourTransform ColourTransform::operator*(const ColourTransform& inner) const
{
    ColourTransform both;
    for (int i = 0; i < 4; ++i) {
        both.factor[i] = factor[i] * inner.factor[i];
        // An outer 0.5 and +10 round an inner 2 and +20 gives factor 1 and offset 0.5 * 20 + 10 =
        // 20: 100 becomes 120, as it does in two steps (220, then 120).
        both.offset[i] = factor[i] * inner.offset[i] + offset[i];
    }
    both.saturation = saturation * inner.saturation;
    return both;
}

ColourTransform ColourTransform::tint(uint32_t colour)
{
    // 0xFF8000 gives the offsets 255, 128 and 0.
    return {{0, 0, 0, 1}, {float(colour >> 16 & 255), float(colour >> 8 & 255), float(colour & 255), 0}};
}
