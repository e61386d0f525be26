#include "studio/movie/PagePacker.h"
#include <algorithm>
#include <cmath>
#include <numeric>
#include <stdexcept>

static constexpr int GAP = 2, WIDEST = 4096, USUAL = 2048;

std::vector<PagePacker::Spot> PagePacker::pack(const std::vector<const Pixels*>& pictures)
{
    std::vector<size_t> order(pictures.size());
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.end(), [&](size_t a, size_t b) { return pictures[a]->height > pictures[b]->height; });

    double area = 0;
    int widest = 0;
    for (const Pixels* picture : pictures) {
        area += double(picture->width + GAP) * (picture->height + GAP);
        widest = std::max({widest, picture->width + 2 * GAP, picture->height + 2 * GAP});
    }
    if (widest > WIDEST) throw std::runtime_error("A picture of " + std::to_string(widest) + " pixels is too large for a page");
    const int width = std::max(widest, std::min(USUAL, int(std::sqrt(area * 1.1)) + GAP)), tallest = std::max(widest, USUAL);

    std::vector<Spot> spots(pictures.size());
    int x = 0, y = 0, row = 0, page = -1;                       // rows of falling height
    std::vector<int> heights;
    for (const size_t i : order) {
        const Pixels& picture = *pictures[i];
        if (page >= 0 && x + picture.width + GAP > width) x = GAP, y += row + GAP, row = 0;
        if (page < 0 || y + picture.height + GAP > tallest) ++page, heights.push_back(0), x = y = GAP, row = 0;
        spots[i] = {page, x, y};
        x += picture.width + GAP;
        row = std::max(row, picture.height);
        heights[page] = std::max(heights[page], y + picture.height + GAP);
    }
    for (const int height : heights) pages.push_back({width, height, std::vector<uint32_t>(size_t(width) * height)});
    for (size_t i = 0; i < pictures.size(); ++i) copy(*pictures[i], spots[i]);
    return spots;
}

void PagePacker::copy(const Pixels& picture, const Spot& spot)
{
    Pixels& page = pages[spot.page];
    for (int y = -1; y <= picture.height; ++y)                  // its edge once more round it: smooth scaling looks one pixel further
        for (int x = -1; x <= picture.width; ++x) {
            const int fromX = std::clamp(x, 0, picture.width - 1), fromY = std::clamp(y, 0, picture.height - 1);
            page.data[size_t(spot.y + y) * page.width + spot.x + x] = picture.data[size_t(fromY) * picture.width + fromX];
        }
}
