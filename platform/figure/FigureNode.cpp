#include "platform/figure/FigureNode.h"
#include "platform/display/Clip.h"
#include "platform/figure/Figure.h"

namespace {
class FigureNode : public Node {
public:
    FigureNode(const Movie* movie, const Symbol& timeline, int figure, const Clip* clip, int frame)
        : movie_(movie), timeline_(timeline), figure_(figure), clip_(clip), frame_(frame)
    {
    }

    Rect bounds() const override { return {-15, -55, 30, 55}; }

protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override
    {
        movie_->figure(figure_).draw(canvas, state, *timeline_.data, frame());
    }
    Ref<Node> copyLook() const override { return makeRef<FigureNode>(movie_, timeline_, figure_, nullptr, frame()); }

private:
    int frame() const
    {
        if (clip_ && parent() == clip_) frame_ = clip_->currentFrame();
        return frame_;
    }

    const Ref<const Movie> movie_;
    const Symbol& timeline_;
    const int figure_;
    const Clip* const clip_;            // looked at only while it is the parent
    mutable int frame_;
};
}

Ref<Node> makeFigure(const Clip& clip, const file::Child& child)
{
    return makeRef<FigureNode>(&clip.movie(), clip.symbol(), child.target(), &clip, clip.currentFrame());
}
