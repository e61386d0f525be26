#pragma once
#include "platform/display/Node.h"
#include <optional>

class Clip;
class Container;
namespace file {
struct Child;
}

/// The cut-out fighter that stands on a clip's timeline, posed as the clip's acts say for its current frame.
/// The clip owns it; once another parent has it, it keeps the last pose.
Ref<Node> makeFigure(const Clip& clip, const file::Child& child);
/// How far ahead of its middle a clip shows its fighter, who walks in, say; nothing if he isn't to be seen.
std::optional<double> figureAhead(const Container& clip);
/// Whether the ground holds him. Then he is shown on it, also by an act that is made for the air.
void groundFigure(const Container& clip, bool onGround);
