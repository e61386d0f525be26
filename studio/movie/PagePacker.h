#pragma once
#include "platform/movie/Packing.h"
#include <vector>

/// Lays pictures side by side on as few pages as they fit, with room between them so that none bleeds into another.
class PagePacker {
public:
    struct Spot {
        int page, x, y;
    };
    /// Where each picture stands, in the order given.
    std::vector<Spot> pack(const std::vector<const Pixels*>& pictures);

    std::vector<Pixels> pages;
    std::vector<std::vector<Tile>> tiles;           ///< of each page

private:
    void copy(const Pixels& picture, const Spot& spot);
};
