/*
 * Measures letters and makes pictures of them through SDL_ttf. A Face wraps one font file, whose
 * size and outline are set before each measuring or drawing of a letter; a Font is an ordered list
 * of faces and asks the first that has the letter. Advances and pictures are kept in each Font, so
 * the library works only for what is new there. The first call of Font::named opens all the faces
 * and throws when one cannot be read.
 */
#include "platform/draw/Fonts.h"
#include "platform/core/Log.h"
#include "platform/files/Files.h"
#include <SDL_ttf.h>
#include <algorithm>
#include <memory>
#include <stdexcept>
#include <string>

static constexpr const char* openSans = "/usr/share/fonts/truetype/open-sans/OpenSans-Regular.ttf";
static constexpr const char* droid = "/usr/share/fonts/truetype/droid/DroidSansFallbackFull.ttf";
static constexpr const char* smileySans = "/usr/share/fonts/truetype/smiley-sans/SmileySans-Oblique.ttf";
static constexpr const char* bebasNeue = "/usr/share/fonts/opentype/bebas-neue/BebasNeue-Bold.otf";
std::vector<std::filesystem::path> fontFiles() { return {openSans, droid, smileySans, bebasNeue}; }

// The library measures in whole pixels. Taken at 200 and divided by 200, an advance of 113 counts
// as 0.565, which is 11.3 at size 20.
static constexpr int measuringSize = 200;
static constexpr size_t mostGlyphs = 4000;              // sizes that are no longer shown go in the end

/// One font file, from the game's own folder or else from the system's.
class Face {
public:
    explicit Face(const std::filesystem::path& systemFile)
    {
        if (TTF_Init() != 0) throw std::runtime_error(std::string("No fonts: ") + TTF_GetError());
        const auto own = programFolder() / "assets/fonts" / systemFile.filename();
        const auto path = std::filesystem::exists(own) ? own : systemFile;
        font_ = TTF_OpenFont(path.c_str(), measuringSize);
        if (!font_) throw std::runtime_error("The font " + path.string() + " cannot be read: " + TTF_GetError());
        TTF_SetFontHinting(font_, TTF_HINTING_LIGHT);
        lineHeight = double(TTF_FontLineSkip(font_)) / measuringSize;
        ascent = double(TTF_FontAscent(font_)) / measuringSize;
    }

    bool has(char32_t letter) const { return TTF_GlyphIsProvided32(font_, letter); }

    double advance(char32_t letter) const
    {
        int advance = 0;
        // draw leaves the font at another size and perhaps with an outline, so both are set again.
        setSize(measuringSize, 0);
        TTF_GlyphMetrics32(font_, letter, nullptr, nullptr, nullptr, nullptr, &advance);
        return double(advance) / measuringSize;
    }

    Font::Glyph draw(char32_t letter, int size, int rim) const
    {
        setSize(size, rim);
        int left = 0, top = 0;
        TTF_GlyphMetrics32(font_, letter, &left, nullptr, nullptr, &top, nullptr);
        const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
            TTF_RenderGlyph32_Blended(font_, letter, {255, 255, 255, 255}), SDL_FreeSurface);
        // A letter that yields no picture gives an empty Glyph, which TextField passes over.
        if (!surface || surface->w == 0) return {};
        std::vector<uint32_t> pixels;
        pixels.reserve(size_t(surface->w) * surface->h);
        for (int y = 0; y < surface->h; ++y) {
            // Rows may be padded, so each is found by the pitch, which counts bytes.
            const auto* row = reinterpret_cast<const uint32_t*>(static_cast<const char*>(surface->pixels) + y * surface->pitch);
            // The top byte is the coverage. Put into all four bytes it is white multiplied by its
            // alpha: 0x80 becomes 0x80808080.
            for (int x = 0; x < surface->w; ++x) pixels.push_back((row[x] >> 24) * 0x01010101u);
        }
        // The surface begins at the pen and the line's top, or further out where the letter does.
        // The library's measures have the whole rim, of both sides, above the letter.
        const int ascent = TTF_FontAscent(font_) - 2 * rim, height = top - 2 * rim;
        // With a font ascent of 50, a rim of 3 and a letter top of 40, ascent is 44 and height 34,
        // so the picture starts 47 above the baseline.
        return {
            makeRef<Image>(surface->w, surface->h, std::move(pixels)), std::min(0, left) - rim, -std::max(ascent, height) - rim};
    }

    double lineHeight, ascent;

private:
    void setSize(int size, int rim) const
    {
        TTF_SetFontSize(font_, size);
        TTF_SetFontOutline(font_, rim);
    }

    TTF_Font* font_;
};

Font& Font::named(std::string_view name)
{
    static Face letters(openSans), chinese(droid), smiley(smileySans), bebas(bebasNeue);
    // The order is the order of asking: a heading's letter comes from smiley if it is there, then
    // from chinese, then from letters.
    static Font running({&chinese, &letters}), headings({&smiley, &chinese, &letters}),
        capitals({&bebas, &smiley, &chinese, &letters});
    if (name == "Smiley Sans") return headings;
    if (name == "Bebas Neue") return capitals;
    return running;
}

// The first face alone sets the line, so letters borrowed from the others do not change the
// distance between lines.
double Font::lineHeight() const { return faces_.front()->lineHeight; }
double Font::ascent() const { return faces_.front()->ascent; }

const Face& Font::faceOf(char32_t letter) const
{
    const auto face = std::find_if(faces_.begin(), faces_.end(), [letter](const Face* face) { return face->has(letter); });
    // A letter that no face has goes to the first, so there is always a face to ask.
    return face == faces_.end() ? *faces_.front() : **face;
}

double Font::advance(char32_t letter)
{
    const auto [known, fresh] = advances_.try_emplace(letter);
    if (fresh) known->second = faceOf(letter).advance(letter);
    return known->second;
}

const Font::Glyph& Font::glyph(char32_t letter, int size, int rim)
{
    // Clearing comes before the search, so the reference returned now is good; one kept from an
    // earlier call may not be.
    if (glyphs_.size() > mostGlyphs) glyphs_.clear();
    // Rim, size and letter share one key: rim 2, size 40 and the letter A give 0x0002002800000041.
    // The size must stay below 65536, or it would run into the rim.
    const auto [known, fresh] = glyphs_.try_emplace(uint64_t(rim) << 48 | uint64_t(size) << 32 | letter);
    if (fresh) known->second = faceOf(letter).draw(letter, size, rim);
    return known->second;
}
