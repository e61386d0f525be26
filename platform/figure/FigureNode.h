#pragma once
#include "platform/display/Node.h"
#include <optional>
#include <string_view>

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
/// Shows the clip's fighter otherwise than its timeline says. Whom the ground holds is seen on it, also in an act that is made
/// for the air. A sequence of that label is seen in place of the one that plays, picture by picture; none, or one that the clip
/// lacks: the one that plays.
void poseFigure(const Clip& clip, bool onGround, std::string_view sequence);
