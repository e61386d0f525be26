/*
 * Gathers the boxes that the look-up accepts, from the clip's areas first and then from its named
 * children.
 */
#include "fighter/utils/McAreaCacher.h"
#include "fighter/models/FighterHitModel.h"

std::vector<HitArea> findHitAreas(const Clip& clip, const FighterHitModel& hitModel, HitLookUp lookUp)
{
    std::vector<HitArea> found;
    for (const Area* area : clip.areas())
        if (HitVO* const hit = (hitModel.*lookUp)(area->name)) found.push_back({area->rect, hit});
    for (int i = 0; i < clip.count(); ++i) {
        const Node* const child = clip.at(i);
        if (child->name.empty()) continue;
        // A child's bounds are in its own space; its matrix brings them into the clip's, where
        // areas already are.
        if (HitVO* const hit = (hitModel.*lookUp)(child->name)) found.push_back({child->matrix() * child->bounds(), hit});
    }
    return found;
}
