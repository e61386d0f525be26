#include "fighter/script/FighterScript.h"

FighterRoot& FighterScript::root() const
{
    for (Node* node = clip().parent(); node; node = node->parent())
        if (const Clip* const above = dynamic_cast<Clip*>(node))
            if (FighterRoot* const root = above->script<FighterRoot>()) return *root;
    throw ScriptError("the clip has left its movie");
}

FighterRoot& FighterScript::target() const { return *ScriptRef(fighter().target()->script<FighterRoot>()); }

/// Where a named area of a clip stands on the screen.
static Rect drawn(const Clip& clip, std::string_view name)
{
    if (const auto area = clip.area(name)) return clip.matrixTo(nullptr) * *area;
    throw ScriptError("no " + std::string(name) + " here");
}

bool FighterScript::overlapsTarget(std::string_view name) const
{
    return drawn(clip(), name).intersects(target().clip().boundsIn(nullptr));
}

bool FighterScript::overlapsTargetBody(std::string_view name) const
{
    return drawn(clip(), name).intersects(drawn(target().form(), "bdmn"));
}
