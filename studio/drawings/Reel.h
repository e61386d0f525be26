#pragma once
#include "studio/drawings/Easel.h"

namespace drawings {

/// Collects sprites frame by frame, and puts them on a clip with as few children as are seen at once.
class Reel {
public:
    /// Before those that the frame has. `whole` places the drawing: scaleX is its radius in game units, and scaleY how much
    /// taller it is drawn than that.
    void add(int frame, const Sprites& sprites, const Place& whole);
    /// Behind all that the clip has, so that no drawing hides the fighter. Those called "ground" stay there, and
    /// like "scenery" they don't hide his opponent either; the names of sprites in front end with that word.
    void putOn(ClipBuilder& clip, const std::string& name = {}) const;

private:
    std::map<int, Sprites> frames_; // in the clip's measure
};
}
