/*
 * Cuts a large picture into rectangles that leave out its empty areas and tell opaque ones from
 * the rest. It walks a grid of 32-pixel cells, joins equal neighbours in a row, then lengthens a
 * rectangle above that has the same sides and kind.
 */
#include "studio/movie/Pieces.h"
#include <algorithm>

static constexpr int side = 32, large = 40'000;
static constexpr int reach = 4;                     // so far apart are pixels that small views mix

namespace {
enum class Cell { Empty, Mixed, Opaque };

Cell cellAt(const Pixels& picture, int left, int top)
{
    // The cell is judged with 4 pixels around it: the one at left 32 looks at columns 28 to 67. So
    // a cell close to something visible is kept, and one close to a half-transparent pixel does
    // not count as opaque.
    const int right = std::min(left + side + reach, picture.width), bottom = std::min(top + side + reach, picture.height);
    uint32_t any = 0, all = 255;
    for (int y = std::max(0, top - reach); y < bottom; ++y)
        for (int x = std::max(0, left - reach); x < right; ++x) {
            const uint32_t alpha = picture.data[size_t(y) * picture.width + x] >> 24;
            any |= alpha, all &= alpha;
        }
    return any == 0 ? Cell::Empty : all == 255 ? Cell::Opaque : Cell::Mixed;
}

struct Piece {
    int left, top, right, bottom;
    bool opaque;
};
}

std::vector<file::Piece> piecesOf(const Pixels& picture)
{
    if (picture.width * picture.height < large) return {};
    std::vector<Piece> pieces;
    for (int top = 0; top < picture.height; top += side) {
        const int bottom = std::min(top + side, picture.height);
        for (int left = 0, right; left < picture.width; left = right) {
            const Cell cell = cellAt(picture, left, top);
            for (right = left + side; right < picture.width && cellAt(picture, right, top) == cell;) right += side;
            // The last cell may stick out: 224 + 32 is 256, cut to a width of 250.
            right = std::min(right, picture.width);
            if (cell == Cell::Empty) continue;
            const bool opaque = cell == Cell::Opaque;
            const auto above = std::find_if(pieces.begin(), pieces.end(), [&](const Piece& piece) {
                return piece.left == left && piece.right == right && piece.bottom == top && piece.opaque == opaque;
            });
            if (above == pieces.end()) {
                pieces.push_back({left, top, right, bottom, opaque});
            } else {
                above->bottom = bottom;
            }
        }
    }
    // A single opaque piece is still returned, since its flag says more than the bare picture
    // does.
    if (pieces.size() == 1 && !pieces[0].opaque) return {};
    std::vector<file::Piece> found;
    for (const auto& [left, top, right, bottom, opaque] : pieces)
        found.emplace_back(left, top, right - left, bottom - top, opaque);
    return found;
}
