#pragma once
#include "studio/draw/Look.h"
#include "studio/fighter/Drawing.h"
#include "studio/movie/MovieBuilder.h"

namespace drawings {
class Showing;
}

/// Puts the drawings of one form on its clips: what it raises, and what it sends off.
class Shots {
public:
    Shots(MovieBuilder& movie, const Look& look, const Fighter& fighter) : movie_(movie), look_(look), fighter_(fighter) { }

    /// What fits to the theme of a fighter: something that flies, or something that rises where the opponent stands.
    static std::string flying(const std::string& theme);
    static std::string rising(const std::string& theme);

    struct Raised {
        Drawing drawing;
        double power;
        Point place;
        int first, last; ///< the frames on which it hits
        bool hits = true; ///< else these frames are all its life
        int until = 0; ///< while it travels on after them, its front also hits, up to this frame
    };
    /// Returns the boxes that hit, without names: one, or one a frame while it travels. It shows after `finish`.
    std::vector<ClipBuilder::Area> raise(ClipBuilder& clip, const Raised& raised);
    /// Shows all that was raised. By now the clips have their labels, which tell how early it can come and how late go.
    void finish();

    /// Shows a bullet from the first frame to `last`, turned by degrees; returns its box before the turn. What `hovers` beside
    /// a fighter looks the same, but leaves no trail.
    Rect fly(ClipBuilder& clip, const Drawing& drawing, double power, double angle, int last, bool hovers = false);
    /// Shows how it ends.
    void burst(ClipBuilder& clip, const Drawing& drawing, double power, int first, int last);

private:
    drawings::Showing showing(const Drawing& drawing, double size) const;
    void show(ClipBuilder& clip, const Raised& raised);

    MovieBuilder& movie_;
    const Look& look_;
    const Fighter& fighter_;
    std::vector<std::pair<ClipBuilder*, Raised>> raised_;
};
