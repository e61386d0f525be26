/*
 * Holds pixels that were handed over or are unpacked on demand, and makes smaller copies from
 * them. pixels() fills a cache, which takePixels() gives away if it can be filled again.
 */
#include "platform/display/Image.h"
#include <utility>

Image::Image(int width, int height, std::vector<uint32_t> pixels) : width(width), height(height), pixels_(std::move(pixels)) {}

Image::Image(int width, int height, std::function<std::vector<uint32_t>()> unpack, bool fleeting)
    : width(width), height(height), fleeting(fleeting), unpack_(std::move(unpack))
{
}

Image::~Image()
{
    if (texture && freeTexture) freeTexture(texture);
}

const std::vector<uint32_t>& Image::pixels() const
{
    // An empty cache means not unpacked yet. The reference returned is to the cache itself, which
    // a later takePixels can empty.
    if (pixels_.empty() && unpack_) pixels_ = unpack_();
    return pixels_;
}

std::vector<uint32_t> Image::takePixels() const
{
    pixels();
    // Without unpack_ the pixels could not be had again, so the caller gets a copy.
    return unpack_ ? std::exchange(pixels_, {}) : pixels_;
}

/// Each pixel the mean of four.
static std::vector<uint32_t> halved(const std::vector<uint32_t>& pixels, int width, int height)
{
    std::vector<uint32_t> half;
    half.reserve(size_t(width + 1) / 2 * ((height + 1) / 2));
    for (int y = 0; y < height; y += 2) {
        const uint32_t* const row = &pixels[size_t(y) * width];
        // At an odd edge the last row or column counts twice: 5 by 3 becomes 3 by 2.
        const uint32_t* const below = y + 1 < height ? row + width : row;
        for (int x = 0; x < width; x += 2) {
            const int right = x + 1 < width ? x + 1 : x;
            // Each channel has 16 bits to itself, and four times 255 plus 2 is 1022, so no sum
            // runs into its neighbour. The 2 rounds: 10, 10, 11, 11 gives 44 >> 2 = 11.
            uint32_t even = 0x00020002, odd = 0x00020002;           // two channels at a time, rounded
            for (const uint32_t pixel : {row[x], row[right], below[x], below[right]})
                even += pixel & 0x00ff00ff, odd += pixel >> 8 & 0x00ff00ff;
            half.push_back((even >> 2 & 0x00ff00ff) | (odd >> 2 & 0x00ff00ff) << 8);
        }
    }
    return half;
}

const Image& Image::half() const
{
    // Holds a bare pointer to this image, so the half can unpack only while this image lives.
    const auto unpack = [this] { return halved(takePixels(), width, height); };
    if (!half_) half_ = makeRef<Image>((width + 1) / 2, (height + 1) / 2, unpack, fleeting);
    return *half_;
}
