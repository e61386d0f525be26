#include "platform/figure/FigureNode.h"
#include "platform/display/Clip.h"
#include "platform/figure/Figure.h"
#include <cmath>

namespace {
/// Takes the short way round from one pose to the next: a somersault is not undone.
Pose towards(Pose from, const Pose& to, double share)
{
    from.rotation = to.rotation + std::remainder(from.rotation - to.rotation, 360);
    from.weapon = to.weapon + std::remainder(from.weapon - to.weapon, 360);
    return mix(from, to, share);
}

/// The poses that are shown. They follow the timeline, and glide for a moment where it jumps; nothing else depends on them.
class FigureNode : public Node {
public:
    FigureNode(const Clip& clip, int figure) : movie_(&clip.movie()), figure_(figure), clip_(&clip)
    {
        frame_ = clip.currentFrame();
        shown_ = before_ = movie_->figure(figure).pose(*clip.symbol().data, frame_, held());
    }
    FigureNode(const FigureNode& other)
        : Node(), movie_(other.movie_), figure_(other.figure_), shown_(other.shown_), before_(other.before_), frame_(other.frame_)
    {
    }

    Rect bounds() const override { return {-15, -55, 30, 55}; }

protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override
    {
        const FigurePainter& painter = movie_->figure(figure_);
        if (clip_ && parent() == clip_) {
            follow(painter);
            painter.drawStreak(canvas, state, *clip_->symbol().data, frame_);
        }
        painter.draw(canvas, state, shown_, before_);
    }
    Ref<Node> copyLook() const override { return makeRef<FigureNode>(*this); }

private:
    /// How far the movement has come that runs while the timeline stands.
    std::optional<double> held() const
    {
        const Clip* pace = clip_->child<Clip>("pace");
        if (!pace || pace->totalFrames() < 2) return {};
        return double(pace->currentFrame() - 1) / (pace->totalFrames() - 1);
    }
    void follow(const FigurePainter& painter) const
    {
        const int frame = clip_->currentFrame();
        const std::optional<double> share = held();
        if (frame == frame_ && share == share_ && gliding_ < 0) return;
        if (frame != frame_ && frame != frame_ + 1) gliding_ = 2;
        before_ = towards(before_, shown_, .6);
        const Pose wanted = painter.pose(*clip_->symbol().data, frame, share);
        shown_ = gliding_ > 0 ? towards(shown_, wanted, .6) : wanted;
        if (gliding_ >= 0) --gliding_;
        frame_ = frame, share_ = share;
    }

    const Ref<const Movie> movie_;
    const int figure_;
    const Clip* const clip_ = nullptr;          // looked at only while it is the parent
    mutable Pose shown_, before_;
    mutable int frame_, gliding_ = -1;          // pictures before the pose is reached; -1: it is shown
    mutable std::optional<double> share_;
};
}

Ref<Node> makeFigure(const Clip& clip, const file::Child& child) { return makeRef<FigureNode>(clip, child.target()); }
