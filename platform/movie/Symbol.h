#pragma once
#include "platform/display/Colour.h"
#include "platform/display/Image.h"
#include "platform/movie/Scripts.h"
#include <cstdint>
#include <deque>
#include <span>
#include <string_view>
#include <vector>

struct Symbol;
namespace file {                        // the tables of the file; their header is a heavy one
struct Action;
struct Child;
struct Symbol;
}

/// A named rectangle of a timeline that nobody sees: a body, a blow, a reach.
struct Area {
    std::string_view name;
    int first, last;
    Rect rect;
};

/// Where a timeline puts a child.
struct Placement {
    float x, y, scaleX, scaleY, rotation, alpha;
};

/// One object that stands on a timeline from frame first to frame last.
struct TimelineChild {
    const file::Child* data;
    std::string_view name;
    int first, last;
    const Symbol* symbol = nullptr;                 ///< of a clip
    const Cutout* picture = nullptr;
    std::vector<const Cutout*> film;
    std::vector<TimelineChild> children;            ///< of a container
    Blend blend = Blend::Normal;
};

/// A timeline as the file holds it, ready for use. Frames count from 1.
struct Symbol {
    std::string_view name;
    int frames = 1;
    const file::Symbol* data = nullptr;
    std::vector<TimelineChild> children;            ///< from back to front

    struct Label {
        std::string_view name;
        int frame;
    };
    std::vector<Label> labels;                      ///< in order of frames
    /// The number of the label in force on each frame, -1 for none.
    std::vector<int16_t> labelInForce;
    /// Where a step from the frame before changes nothing but the number.
    std::vector<bool> still;
    std::vector<const file::Action*> actions;       ///< by frame, null for none
    std::unique_ptr<const ReadyCues> cues;          ///< null for none

    std::span<const Area* const> areasOn(int frame) const
    {
        return {areas.data() + areaStart[frame], areas.data() + areaStart[frame + 1]};
    }
    /// 0 when there is no such label.
    int frameOf(std::string_view label) const;

    std::deque<Area> allAreas;
    std::vector<const Area*> areas;                 ///< those of frame 1, then of frame 2 ...
    std::vector<uint32_t> areaStart;
};
