#include "platform/figure/FigureNode.h"
#include "platform/display/Clip.h"
#include "platform/display/Stage.h"
#include "platform/figure/Figure.h"
#include <cmath>
#include <utility>

namespace {
/// Takes the short way round from one pose to the next: a somersault is not undone.
Pose towards(Pose from, const Pose& to, double share)
{
    const auto unwind = [](double& angle, double goal) { angle = goal + std::remainder(angle - goal, 360); };
    unwind(from.rotation, to.rotation), unwind(from.spin, to.spin), unwind(from.weapon, to.weapon);
    for (const auto arm : {&Pose::nearArm, &Pose::farArm}) {
        const double bend = (from.*arm).lower - (from.*arm).upper;
        unwind((from.*arm).upper, (to.*arm).upper);
        (from.*arm).lower = (from.*arm).upper + bend;
    }
    return mix(from, to, share);
}

/// Whether he was knocked over: a somersault or a dive of his own is no fall.
bool isFelled(const Pose& pose)
{
    return pose.mood == Pose::Mood::Pain && std::abs(std::remainder(pose.rotation, 360)) > 45;
}

/// The poses that are shown. They follow the timeline, and glide for a moment where it jumps or an act begins.
/// Nothing else depends on them.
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

    bool onGround = false;
    int further = 0;                            ///< frames from those that play to those that are shown

    Rect bounds() const override { return {-15, -55, 30, 55}; }
    double ahead() const
    {
        if (clip_ && parent() == clip_) follow(movie_->figure(figure_)), followed_ = true;     // his shadow is drawn before him
        return shown_.hipX / 4 * movie_->figure(figure_).size();
    }

protected:
    void draw(Canvas& canvas, const Canvas::State& state) const override
    {
        const FigurePainter& painter = movie_->figure(figure_);
        if (clip_ && parent() == clip_) {
            if (!std::exchange(followed_, false)) follow(painter);
            painter.drawStreaks(canvas, state, *clip_->symbol().data, frame_, landed_);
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
        const int frame = clip_->currentFrame() + further;
        const std::optional<double> share = held();
        const file::Symbol& timeline = *clip_->symbol().data;
        const file::Act* const act = actOn(timeline, frame);
        const bool lands = onGround && act && act->air();
        if (std::exchange(landed_, lands) != lands) gliding_ = 2, glide_ = .6;
        if (frame == frame_ && share == share_ && gliding_ < 0) return;
        Pose wanted = painter.pose(timeline, frame, share);
        if (lands) painter.land(wanted, *act);
        if (frame != frame_ && (frame != frame_ + 1 || act != actOn(timeline, frame_))) {
            const bool settles = share && wanted.mood != Pose::Mood::Pain;      // into a stance, say: there is no hurry
            gliding_ = settles ? 4 : 2, glide_ = settles ? .45 : .6;
            if (isFelled(shown_) != isFelled(wanted) && (isFelled(wanted) || wanted.mood != Pose::Mood::Pain)) {
                const double pictures = Stage::I().frameRate / 30;              // who falls over or gets up takes his time
                gliding_ = int(5 * pictures), glide_ = 1 - std::pow(.6, 1 / pictures);
            }
        }
        before_ = towards(before_, shown_, .6);
        shown_ = gliding_ > 0 ? towards(shown_, wanted, glide_) : wanted;
        if (gliding_ >= 0) --gliding_;
        frame_ = frame, share_ = share;
    }

    const Ref<const Movie> movie_;
    const int figure_;
    const Clip* const clip_ = nullptr;          // looked at only while it is the parent
    mutable Pose shown_, before_;
    mutable int frame_, gliding_ = -1;          // pictures before the pose is reached; -1: it is shown
    mutable double glide_ = 0;                  // the share of the way that each of them takes
    mutable std::optional<double> share_;
    mutable bool followed_ = false;             // for this picture
    mutable bool landed_ = false;               // in an act of the air
};
}

Ref<Node> makeFigure(const Clip& clip, const file::Child& child) { return makeRef<FigureNode>(clip, child.target()); }

/// The first that is to be seen, however deep it lies, or null.
static FigureNode* figureIn(const Container& clip)
{
    for (int i = 0; i < clip.count(); ++i) {
        Node* const child = clip.at(i);
        if (!child->visible) continue;
        if (auto* const figure = dynamic_cast<FigureNode*>(child)) return figure;
        const auto* const inner = dynamic_cast<const Container*>(child);
        if (FigureNode* const figure = inner ? figureIn(*inner) : nullptr) return figure;
    }
    return nullptr;
}

std::optional<double> figureAhead(const Container& clip)
{
    const FigureNode* const figure = figureIn(clip);
    return figure ? std::optional(figure->ahead()) : std::nullopt;
}

void poseFigure(const Clip& clip, bool onGround, std::string_view sequence)
{
    FigureNode* const figure = figureIn(clip);
    if (!figure) return;
    const Symbol& timeline = clip.symbol();
    const int shown = sequence.empty() ? 0 : timeline.frameOf(sequence);
    figure->onGround = onGround;
    figure->further = shown ? shown - timeline.frameOf(clip.currentLabel()) : 0;
}
