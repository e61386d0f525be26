#pragma once
#include "platform/movie/Packing.h"
#include <map>
#include <vector>

/// Lays pictures side by side on pages, with room between them so that none bleeds into another.
class PagePacker {
public:
    struct Spot {
        int page, x, y;
    };
    /// On as few new pages as they fit.
    void pack(const std::vector<const Pixels*>& pictures);
    /// In the order given, on new pages so small that unpacking one does not hold up a frame.
    void packSmall(const std::vector<const Pixels*>& pictures);

    std::vector<Pixels> pages;
    std::vector<std::vector<Tile>> tiles;           ///< of each page
    std::map<const Pixels*, Spot> spots;

private:
    void copy(const Pixels& picture, const Spot& spot);
};
