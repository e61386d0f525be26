/*
 * Packs pictures into one texture by first fit: rows keep the height they were opened with, and
 * only a picture of exactly that rounded height joins them. Removing one frees its span but leaves
 * its pixels until another upload covers them.
 */
#include "platform/draw/Sheet.h"
#include <GLES3/gl3.h>

// Round each picture its edge goes on, as it would in a texture of its own. Sizes go in steps, so that places can be used again.
static constexpr int margin = 1, grid = 8;

static int onGrid(int length) { return (length + grid - 1) / grid * grid; }

Sheet::Sheet() : texture_(makeTexture(size, size)) {}

Sheet::~Sheet() { glDeleteTextures(1, &texture_); }

std::optional<Sheet::Corner> Sheet::add(const Pixels& picture)
{
    // The margin counts on both sides: 30 pixels need 32 and stay 32, while 31 need 33 and take
    // 40.
    const int width = onGrid(picture.width + 2 * margin), height = onGrid(picture.height + 2 * margin);
    const auto place = reserve(width, height);
    if (!place) return {};
    glBindTexture(GL_TEXTURE_2D, texture_);
    upload(extended(picture, margin, width, height), place->x, place->y);
    return Corner{place->x + margin, place->y + margin};
}

std::optional<Sheet::Corner> Sheet::reserve(int width, int height)
{
    for (Row& row : rows_) {
        if (row.height != height) continue;
        int x = 0;
        // Spans come sorted, so x is the end of the last one passed. With 0 to 40 and 64 to 100
        // taken, a width of 24 fits at 40.
        for (auto& [from, to] : row.used) {
            if (from - x >= width) break;
            x = to;
        }
        if (x + width > size) continue;
        row.used[x] = x + width;
        return Corner{x, row.top};
    }
    const int top = rows_.empty() ? 0 : rows_.back().top + rows_.back().height;
    if (top + height > size) return {};
    rows_.push_back({top, height, {{0, width}}});
    return Corner{0, top};
}

void Sheet::remove(Corner corner)
{
    for (Row& row : rows_)
        if (row.top == corner.y - margin) row.used.erase(corner.x - margin);
}
