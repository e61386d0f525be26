#include "platform/display/Image.h"

Image::Image(int width, int height, std::vector<uint32_t> pixels) : width(width), height(height), pixels_(std::move(pixels)) {}

Image::Image(int width, int height, std::function<std::vector<uint32_t>()> unpack)
    : width(width), height(height), unpack_(std::move(unpack))
{
}

Image::~Image()
{
    if (texture && freeTexture) freeTexture(texture);
}

const std::vector<uint32_t>& Image::pixels() const
{
    if (pixels_.empty() && unpack_) pixels_ = unpack_();
    return pixels_;
}
