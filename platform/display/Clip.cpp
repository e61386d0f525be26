/*
 * Moves a clip's playhead and runs what the frame it lands on asks for. The goto calls, nextFrame
 * and playOn lead to enter, which settles the frame number, has placeChildren bring the children
 * up to date and hands over to runScripts. That loops over runFrame while scripts ask for further
 * frames, then starts the new child clips. The list unstarted is shared by the clips as a stack: a
 * caller notes its size before placing children, and runScripts empties it down to that mark.
 */
#include "platform/display/Clip.h"
#include "platform/core/Guard.h"
#include "platform/movie/movie_generated.h"
#include <algorithm>
#include <charconv>

std::vector<Ref<Clip>> Clip::unstarted;

Clip::Clip(const Movie* movie, const Symbol& symbol) : movie_(movie), symbol_(symbol), slots_(symbol.children.size())
{
    if (!symbol.data->script()) return;
    const std::string_view name = symbol.data->script()->string_view();
    // An unknown script name is only traced: script_ stays null and the clip plays without it.
    if (const ScriptClass* const known = ScriptClass::named(name)) script_ = known->make(*this);
    else trace("No script class " + std::string(name) + " for \"" + std::string(symbol.name) + "\" of " + movie->name());
}

Clip::~Clip() = default;

std::string_view Clip::frameLabel() const
{
    // With a label on frame 5 and none after it, frame 7 gives an empty text here, while
    // currentLabel still gives that label.
    const int label = symbol_.labelInForce[frame_];
    return label >= 0 && symbol_.labels[label].frame == frame_ ? symbol_.labels[label].name : std::string_view();
}

std::string_view Clip::currentLabel() const
{
    const int label = symbol_.labelInForce[frame_];
    return label >= 0 ? symbol_.labels[label].name : std::string_view();
}

int Clip::frameNamed(std::string_view label) const
{
    // frameOf gives 0 for an unknown label, so a label made of digits wins over the frame of that
    // number.
    if (const int frame = symbol_.frameOf(label)) return frame;
    int number = 0;
    const auto [end, error] = std::from_chars(label.data(), label.data() + label.size(), number);
    // The whole text must be a number of at least 1: "12" gives 12, while "12a", "0" and a number
    // too large for an int throw. There is no upper bound here, as enter clamps.
    if (error == std::errc() && end == label.data() + label.size() && number >= 1) return number;
    throw ScriptError(movie_->name() + ": \"" + std::string(symbol_.name) + "\" has no label \"" + std::string(label) + "\"");
}

void Clip::gotoAndPlay(int frame)
{
    // Set before the move, so that a stop() in the script of the entered frame has the last word.
    playing_ = true;
    enter(frame);
}

void Clip::gotoAndStop(int frame)
{
    playing_ = false;
    enter(frame);
}

void Clip::gotoAndPlay(std::string_view label) { gotoAndPlay(frameNamed(label)); }
void Clip::gotoAndStop(std::string_view label) { gotoAndStop(frameNamed(label)); }

void Clip::nextFrame()
{
    playing_ = false;
    enter(frame_ + 1);
}

void Clip::playOn() { enter(frame_ == symbol_.frames ? 1 : frame_ + 1); }

void Clip::enter(int frame)
{
    // A script may drop the last other reference to this clip; this one keeps it alive until the
    // call ends.
    const Ref<Clip> kept(this);
    if (!started_) start();                             // a child that is moved before its parent's script has ended
    frame = std::clamp(frame, 1, symbol_.frames);
    // Comes after the clamp, so nextFrame on the last frame ends here.
    if (frame == frame_) return;
    const bool step = frame == frame_ + 1;
    const size_t firstNew = unstarted.size();
    frame_ = frame;
    // still[frame] counts only for a step from the frame before; a jump may have passed children
    // that come or go.
    if (!step || !symbol_.still[frame]) placeChildren();
    runScripts(firstNew);
}

void Clip::start()
{
    // Set first, or a jump made by the script of frame 1 would start the clip again.
    started_ = true;
    const size_t firstNew = unstarted.size();
    placeChildren();
    runScripts(firstNew);
}

void Clip::runScripts(size_t firstNew)
{
    // Set before the test below: a jump from the clip's own script leaves its request here and
    // returns, and the outer call's loop picks it up. If a script jumps to 5 and then to 8,
    // children are placed for both, but only the script of 8 runs.
    waiting_ = true;
    if (running_) return;
    // A clip that had no parent to begin with must run too; only the loss of one ends the loop.
    const Container* const home = parent();
    running_ = true;
    while (waiting_ && !(home && !parent())) {          // a clip that its script has removed runs nothing more
        waiting_ = false;
        runFrame();
    }
    running_ = waiting_ = false;
    for (size_t i = firstNew; i < unstarted.size(); ++i) {
        // A copy, and an index instead of an iterator: start() can push grandchildren and so move
        // the list's storage. It takes them off again before it returns.
        const Ref<Clip> child = unstarted[i];
        // Code may already have started the child by moving it, or have removed it from its
        // parent.
        if (!child->started_ && child->parent()) child->start();
    }
    unstarted.resize(firstNew);
}

void Clip::runFrame()
{
    // Kept because the action's jump changes frame_ at once, while the script below still belongs
    // to the frame that was entered.
    const int frame = frame_;
    if (const file::Action* action = symbol_.actions[frame]) {
        if (action->stop()) playing_ = false;
        if (action->go()) gotoAndPlay(action->go()->string_view());
        if (action->complete()) guarded("complete", [&] { complete(); });
    }
    for (auto& [at, script] : frameScripts_)
        if (at == frame) {
            // A copy, since the script may call setFrameScript and erase the entry it is running
            // from.
            const auto call = script;
            return guarded("Frame script", call);
        }
    if (script_) guarded("Frame script", [&] { script_->frame(frame); });
}

void Clip::setFrameScript(int frame, std::function<void()> script)
{
    // Leaves at most one entry per frame; an empty script thus brings the frame's own one back.
    std::erase_if(frameScripts_, [&](auto& known) { return known.first == frame; });
    if (script) frameScripts_.push_back({frame, std::move(script)});
}

std::optional<Rect> Clip::area(std::string_view name) const
{
    for (const Area* area : areas())
        if (area->name == name) return area->rect;
    if (const Node* found = child(name)) return found->matrix() * found->bounds();
    return {};
}

void Clip::collectPlaying(std::vector<Ref<Clip>>& clips) const
{
    // A clip of one frame has nowhere to go, but its children are still asked.
    if (playing_ && symbol_.frames > 1) clips.push_back(const_cast<Clip*>(this));
    Container::collectPlaying(clips);
}
