/*
 * Gives cues their view of the fight by walking from the clip up to its movie's root, and from
 * there to the handles and the opponent. Tests of overlap bring both boxes into the space of the
 * opponent's parent before comparing them. Lasting effects sit elsewhere: in the root's fields, or
 * in a named frame listener.
 */
#include "fighter/script/FighterScript.h"

FighterRoot& FighterScript::root() const
{
    // The search starts at the parent, so the clip itself is not considered, and the nearest root
    // above wins.
    for (Node* node = clip().parent(); node; node = node->parent())
        if (const Clip* const above = dynamic_cast<Clip*>(node))
            if (FighterRoot* const root = above->script<FighterRoot>()) return *root;
    throw ScriptError("the clip has left its movie");
}

FighterRoot& FighterScript::target() const { return *ScriptRef(fighter().target()->script<FighterRoot>()); }

/// Where a named area of a clip stands in `space`.
static Rect drawn(const Clip& clip, std::string_view name, const Node* space)
{
    if (const auto area = clip.area(name)) return clip.matrixTo(space) * *area;
    throw ScriptError("no " + std::string(name) + " here");
}

bool FighterScript::overlapsTarget(Checker name) const
{
    // Fighters often stand edge to edge: in the pixels of a window, rounding would decide, on each device in its own way
    const Node* const ground = target().clip().parent();
    return drawn(clip(), name, ground).intersects(target().clip().boundsIn(ground));
}

bool FighterScript::overlapsTargetBody(Checker name) const
{
    // A missing opponent or a form without a body means no overlap, whereas a missing area on this
    // clip still throws.
    if (!fighter().getTargetSP() || !target().form().area("bdmn")) return false;
    const Node* const ground = target().clip().parent();
    return drawn(clip(), name, ground).intersects(drawn(target().form(), "bdmn", ground));
}

bool FighterScript::targetIsHurt() const { return fighter().getTargetState() == FighterActionState::HURT_ING; }

bool FighterScript::canBeCalled(bool fromGuard) const
{
    const FighterAction& action = mc().getAction();
    return !action.isHurting && !action.isHurtFlying && (fromGuard || !action.isDefensing) && !action.isJumping
        && root().form().currentLabel() != "胜利";
}

void FighterScript::showTarget(bool shown)
{
    // An opponent in his winning state stays visible even when asked to hide.
    const bool poses = fighter().getTargetState() == FighterActionState::WIN;
    if (Clip* const other = fighter().target()) other->visible = shown || poses;
}

void FighterScript::hitsUp(bool on)
{
    if (!on) return unlisten("hitsUp");
    // The permission is granted anew on each call, for as long as he stands on that label.
    listen("hitsUp", [this] {
        FighterMain* const other = fighter().getTargetSP();
        if (other && other->getMC()->clip()->currentLabel() == "被打") other->isAllowBeHit = true;
    });
}

void FighterScript::mirror() { root().clip().scaleX *= -1; }
void FighterScript::tellAttacker(std::string_view name, std::string_view frame) { mc().getAttacker(name)->gotoAndPlay(frame); }
// Reading through [] creates a missing field as 0, so remembers(field, 0) holds for one that was
// never written.
void FighterScript::remember(const std::string& field, double value) { root().fields[field] = value; }
bool FighterScript::remembers(const std::string& field, double value) const { return root().fields[field] == value; }
