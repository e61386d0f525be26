/*
 * Prepares pictures for textures and sends them to OpenGL ES in the byte order that suits the
 * driver. upload and makeTexture ask for the same order, so that pixels and texture agree. Both
 * need a current context, and makeTexture leaves its texture bound, ready for upload.
 */
#include "platform/draw/Pixels.h"
#include <GLES3/gl3.h>
#include <GLES2/gl2ext.h>
#include <algorithm>
#include <cstring>

Pixels extended(const Pixels& picture, int margin, int width, int height)
{
    Pixels wider{width, height, {}};
    wider.data.reserve(size_t(width) * height);
    // Rows outside the picture repeat its first or last one: 2 rows with margin 1 and height 4
    // come out as 0, 0, 1, 1. Margin and picture together must fit into the width.
    for (int y = 0; y < height; ++y) {
        const uint32_t* row = &picture.data[size_t(std::clamp(y - margin, 0, picture.height - 1)) * picture.width];
        wider.data.insert(wider.data.end(), margin, row[0]);
        wider.data.insert(wider.data.end(), row, row + picture.width);
        wider.data.insert(wider.data.end(), width - margin - picture.width, row[picture.width - 1]);
    }
    return wider;
}

bool drawsInSoftware()
{
    // Asked once and kept, so a context must be current at the first call.
    static const auto* driver = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    static const bool software = driver && std::strstr(driver, "llvmpipe");
    return software;
}

/// The software renderer takes a much shorter way to draw upright pictures when blue comes first, as in its window.
static GLenum order() { return drawsInSoftware() ? GL_BGRA_EXT : GL_RGBA; }

void upload(Pixels pixels, int x, int y)
{
    // Red and blue change places while alpha and green stay: 0x80112233 becomes 0x80332211.
    if (order() == GL_BGRA_EXT)
        for (uint32_t& pixel : pixels.data) pixel = (pixel & 0xff00ff00) | (pixel >> 16 & 255) | (pixel & 255) << 16;
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, pixels.width, pixels.height, order(), GL_UNSIGNED_BYTE, pixels.data.data());
}

unsigned makeTexture(int width, int height)
{
    unsigned texture;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GLint(order()), width, height, 0, order(), GL_UNSIGNED_BYTE, nullptr);
    return texture;
}
