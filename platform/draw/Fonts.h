#pragma once
#include "platform/display/Image.h"
#include <cstdint>
#include <filesystem>
#include <string_view>
#include <unordered_map>
#include <vector>

class Face;

/// The files of all fonts, as the system has them. The game has copies in assets/fonts/.
std::vector<std::filesystem::path> fontFiles();

/// A font, with others that stand in for the letters that it lacks. Works without a window.
class Font {
public:
    /// "Smiley Sans" or "Bebas Neue"; any other name is the font of running text.
    static Font& named(std::string_view name);

    /// From one baseline to the next, from the line's top to its baseline, and from one letter to the next, all for size 1.
    double lineHeight() const;
    double ascent() const;
    double advance(char32_t letter);

    /// A letter in white. Its first pixel stands at (left, top) from the pen on the baseline; no image for a blank.
    struct Glyph {
        Ref<Image> image;
        int left = 0, top = 0;
    };
    /// `size` and `rim` in pixels; with a rim it is only the outline.
    const Glyph& glyph(char32_t letter, int size, int rim);

private:
    explicit Font(std::vector<Face*> faces) : faces_(std::move(faces)) {}
    const Face& faceOf(char32_t letter) const;

    const std::vector<Face*> faces_;
    std::unordered_map<char32_t, double> advances_;
    std::unordered_map<uint64_t, Glyph> glyphs_;
};
