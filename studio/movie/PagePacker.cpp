/*
 * Arranges pictures on as few pages as it can and copies their pixels there. pack() sorts them
 * from tall to short, lays them out for several page widths and keeps the cheapest layout; only
 * then are pages made and filled. Each layout sets a picture at the highest spot free under the
 * skyline of a page, and opens another page when none has room. Pages, tiles and spots add up over
 * calls, and spots are keyed by the address of the pixels, so those must stay in place while spots
 * are in use.
 */
#include "studio/movie/PagePacker.h"
#include <algorithm>
#include <cmath>
#include <numeric>
#include <optional>
#include <stdexcept>
#include <utility>

// Views a quarter as large mix pixels that lie so far apart.
static constexpr int GAP = 8, REPEATED = 3, WIDEST = 4096, USUAL = 2048;
// Counted with gaps, about 346 by 346 pixels; packSmall() starts a new group before going over it.
static constexpr int SMALL_AREA = 120'000;

namespace {
struct Point {
    int x, y;
};

/// The lower edge of all that stands on a page so far, from left to right.
class Skyline {
public:
    explicit Skyline(int width)
        : width_(width)
        , steps_{{0, 0}}
    {
    }

    /// The highest free spot, if there is one above `lowest`; it is taken at once.
    std::optional<Point> place(int width, int height, int lowest)
    {
        std::optional<Point> best;
        // The width already holds the gap on the box's left; the one added here keeps the page's
        // right edge free.
        for (size_t i = 0; i < steps_.size() && steps_[i].x + width + GAP <= width_; ++i) {
            int y = 0;
            // A box must lie below the deepest step it spans: over steps (0, 50) and (30, 20), one
            // 40 wide at x 0 starts at y 50.
            for (size_t j = i; j < steps_.size() && steps_[j].x < steps_[i].x + width; ++j) y = std::max(y, steps_[j].y);
            // Only a strictly higher spot wins, so the leftmost is kept among equals.
            if (y + height + GAP <= lowest && (!best || y < best->y)) best = {steps_[i].x, y};
        }
        if (best) raise(best->x, best->x + width, best->y + height);
        return best;
    }
    int height() const
    {
        return std::max_element(steps_.begin(), steps_.end(), [](Point a, Point b) { return a.y < b.y; })->y;
    }

private:
    void raise(int left, int right, int y)
    {
        // `next` is the first step beyond the box, so the one before it tells the depth at the
        // right edge. That is read before the erase removes it. From the single step (0, 0) on a
        // page 100 wide, a box from 0 to 40 reaching down to 30 leaves (0, 30) and (40, 0).
        auto next = std::find_if(steps_.begin(), steps_.end(), [&](Point step) { return step.x > right; });
        const int after = std::prev(next)->y; // what goes on to the right of the box
        auto first = std::find_if(steps_.begin(), steps_.end(), [&](Point step) { return step.x >= left; });
        next = steps_.erase(first, next);
        next = steps_.insert(next, {left, y});
        // A box that ends at the page's edge has nothing to its right, so no step follows it.
        if (right < width_) steps_.insert(std::next(next), {right, after});
    }

    int width_;
    std::vector<Point> steps_; // where each step begins, and how far down it reaches
};
/// Where everything stands on pages of one width.
struct Layout {
    int width;
    std::vector<PagePacker::Spot> spots;
    std::vector<Skyline> pages;

    Layout(const std::vector<const Pixels*>& pictures, const std::vector<size_t>& order, int width, int tallest)
        : width(width)
        , spots(pictures.size())
    {
        for (const size_t i : order) {
            // The box has its gap on the left and on top, hence the shift of the spot below.
            // Neighbours end up at least 8 pixels apart.
            const int boxWidth = pictures[i]->width + GAP, boxHeight = pictures[i]->height + GAP;
            std::optional<Point> spot;
            size_t page = 0;
            while (page < pages.size() && !(spot = pages[page].place(boxWidth, boxHeight, tallest))) ++page;
            // An empty page takes any picture, because pack() makes width and height at least the
            // largest picture plus a gap on both sides.
            if (!spot) spot = pages.emplace_back(width).place(boxWidth, boxHeight, tallest);
            spots[i] = {int(page), spot->x + GAP, spot->y + GAP};
        }
    }
    long area() const
    {
        return std::accumulate(
            pages.begin(), pages.end(), 0L, [&](long sum, const Skyline& page) { return sum + long(width) * page.height(); });
    }
};

int roomFor(const Pixels& picture) { return (picture.width + GAP) * (picture.height + GAP); }
}

void PagePacker::pack(const std::vector<const Pixels*>& pictures)
{
    std::vector<size_t> order(pictures.size());
    std::iota(order.begin(), order.end(), 0);
    // Equal heights keep their given order, so the same input gives the same layout.
    std::stable_sort(order.begin(), order.end(), [&](size_t a, size_t b) { return pictures[a]->height > pictures[b]->height; });

    double area = 0;
    // Pages may grow 2048 high, and higher only if a single picture needs it.
    int widest = 1, tallest = USUAL;
    for (const Pixels* picture : pictures) {
        area += roomFor(*picture);
        widest = std::max(widest, picture->width + 2 * GAP);
        tallest = std::max(tallest, picture->height + 2 * GAP);
    }
    if (std::max(widest, tallest) > WIDEST)
        throw std::runtime_error("A picture of " + std::to_string(std::max(widest, tallest)) + " pixels is too large for a page");

    std::optional<Layout> best;
    const auto cost = [](const Layout& layout) { return std::pair(layout.pages.size(), layout.area()); };
    for (const double share : {.6, .7, .8, .9, 1., 1.1, 1.25, 1.4}) { // of a square page: fewest pages, then the least empty
        // With an area of 1,000,000 and a share of 1, the width is 1000 + 16 = 1016. It is capped
        // at 2048 but never goes below the widest picture with its gaps.
        Layout layout(pictures, order, std::max(widest, std::min(USUAL, int(std::sqrt(area) * share) + 2 * GAP)), tallest);
        if (!best || cost(layout) < cost(*best)) best = std::move(layout);
    }
    // A layout counts its pages from 0; this shifts them behind the pages of earlier calls.
    const int firstPage = int(pages.size());
    for (const Skyline& page : best->pages) {
        // The skyline ends at the lowest picture, so the gap below it is added here. The page
        // starts out transparent.
        const int height = page.height() + GAP;
        pages.push_back({best->width, height, std::vector<uint32_t>(size_t(best->width) * height)});
    }
    tiles.resize(pages.size());
    for (size_t i = 0; i < pictures.size(); ++i) {
        const auto [page, x, y] = best->spots[i];
        copy(*pictures[i], spots[pictures[i]] = {firstPage + page, x, y});
    }
}

void PagePacker::packSmall(const std::vector<const Pixels*>& pictures)
{
    std::vector<const Pixels*> together;
    int area = 0;
    for (const Pixels* picture : pictures) {
        // Two pictures of 300 by 300 count 94,864 each and so go into separate groups. A picture
        // over the limit gets a group of its own; packing an empty group adds no page.
        if (area + roomFor(*picture) > SMALL_AREA) pack(std::exchange(together, {})), area = 0;
        together.push_back(picture);
        area += roomFor(*picture);
    }
    pack(together);
}

void PagePacker::copy(const Pixels& picture, const Spot& spot)
{
    Pixels& page = pages[spot.page];
    // The tile takes in the repeated edge: a picture of 10 by 10 at (8, 8) gives a tile of 16 by
    // 16 at (5, 5).
    tiles[spot.page].push_back({uint16_t(spot.x - REPEATED), uint16_t(spot.y - REPEATED), uint16_t(picture.width + 2 * REPEATED),
        uint16_t(picture.height + 2 * REPEATED)});
    for (int y = -REPEATED; y < picture.height + REPEATED; ++y) // its edge goes on round it: smooth scaling looks further
        for (int x = -REPEATED; x < picture.width + REPEATED; ++x) {
            // Positions outside the picture read its nearest edge pixel, so columns -3 to -1
            // repeat column 0. Three pixels on each side fit into the gap of 8 without touching a
            // neighbour's.
            const int fromX = std::clamp(x, 0, picture.width - 1), fromY = std::clamp(y, 0, picture.height - 1);
            page.data[size_t(spot.y + y) * page.width + spot.x + x] = picture.data[size_t(fromY) * picture.width + fromX];
        }
}
