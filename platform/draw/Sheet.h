#pragma once
#include "platform/draw/Pixels.h"
#include <map>
#include <optional>
#include <vector>

/// A texture that many small pictures share. They stand in rows; a place that becomes free is used again.
class Sheet {
public:
    static constexpr int size = 1016, largest = 256;        // no power of two: see Textures::load

    Sheet();
    ~Sheet();
    Sheet(const Sheet&) = delete;
    Sheet& operator=(const Sheet&) = delete;

    struct Corner {
        int x, y;
    };
    /// Where the first pixel lies, or nothing when there is no room.
    std::optional<Corner> add(const Pixels& picture);
    void remove(Corner corner);

    unsigned texture() const { return texture_; }

private:
    struct Row {
        int top, height;
        std::map<int, int> used;                // from x to x
    };
    std::optional<Corner> reserve(int width, int height);

    unsigned texture_ = 0;
    std::vector<Row> rows_;
};
