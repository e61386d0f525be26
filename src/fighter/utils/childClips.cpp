/*
 * Advances child clips by one frame, going from the last back to 1.
 */
#include "fighter/utils/childClips.h"

bool isHitSprite(const Node& child) { return child.name.find("atm") != std::string::npos; }

void stepChildClips(const Clip& clip)
{
    // Children added meanwhile wait for the next call; the live count covers removals.
    for (int i = 0, count = clip.count(); i < count && i < clip.count(); ++i) {
        const Ref<Clip> child(dynamic_cast<Clip*>(clip.at(i)));
        if (!child || child->totalFrames() < 2 || isHitSprite(*child) || child->frameLabel() == "stop") continue;
        if (child->currentFrame() == child->totalFrames()) child->gotoAndStop(1);
        else child->nextFrame();
    }
}
