#pragma once
#include "platform/display/Node.h"

class Clip;
namespace file {
struct Child;
}

/// The cut-out fighter that stands on a clip's timeline, posed as the clip's acts say for its current frame.
/// The clip owns it; once another parent has it, it keeps the last pose.
Ref<Node> makeFigure(const Clip& clip, const file::Child& child);
