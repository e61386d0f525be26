#include "platform/draw/Pixels.h"
#include <GLES3/gl3.h>
#include <algorithm>

Pixels halved(const Pixels& pixels)
{
    Pixels half{std::max(1, pixels.width / 2), std::max(1, pixels.height / 2), {}};
    half.data.resize(size_t(half.width) * half.height);
    const size_t right = pixels.width > 1 ? 1 : 0, below = pixels.height > 1 ? pixels.width : 0;
    uint32_t* target = half.data.data();
    for (int y = 0; y < half.height; ++y) {
        const uint32_t* source = &pixels.data[size_t(y) * 2 * pixels.width];
        for (int x = 0; x < half.width; ++x, source += 2) {
            const uint32_t four[]{source[0], source[right], source[below], source[below + right]};
            uint32_t even = 0x00020002, odd = 0x00020002;           // two channels at a time, rounded
            for (const uint32_t pixel : four) even += pixel & 0x00ff00ff, odd += pixel >> 8 & 0x00ff00ff;
            *target++ = (even >> 2 & 0x00ff00ff) | (odd >> 2 & 0x00ff00ff) << 8;
        }
    }
    return half;
}

void upload(const Pixels& pixels, int level, int x, int y)
{
    glTexSubImage2D(GL_TEXTURE_2D, level, x, y, pixels.width, pixels.height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data.data());
}

unsigned makeTexture(int width, int height, int levels)
{
    unsigned texture;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexStorage2D(GL_TEXTURE_2D, levels, GL_RGBA8, width, height);
    return texture;
}
