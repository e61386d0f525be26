/*
 * Keeps hit definitions in a list that is searched from the front by id. addHitVO replaces an
 * entry of equal id, so an exact lookup has one answer. The lookups hand out raw pointers, which
 * last only as long as the list or some other Ref holds the definition.
 */
#include "fighter/models/FighterHitModel.h"

void FighterHitModel::addHitVO(const std::string& id, const HitRecord& record)
{
    const auto hit = makeRef<HitVO>(record);
    hit->id = id;
    hit->owner = fighter_;
    for (Ref<HitVO>& known : hits_)
        if (known->id == id) {
            // Swaps the reference and not the contents: whoever holds a Ref to the former
            // definition keeps it unchanged.
            known = hit;
            return;
        }
    hits_.push_back(hit);
}

HitVO* FighterHitModel::getHitVO(std::string_view id) const
{
    for (const Ref<HitVO>& hit : hits_)
        if (hit->id == id) return hit;
    return nullptr;
}

HitVO* FighterHitModel::getHitVOByDisplayName(std::string_view name) const
{
    if (HitVO* const exact = getHitVO(name)) return exact;
    const size_t mark = name.find("atm");
    if (mark == name.npos) return nullptr;
    // Cuts out the first `atm` wherever it stands: `k1atm` becomes `k1`, and `zh1atm2` would
    // become `zh12`.
    return getHitVO(std::string(name.substr(0, mark)).append(name.substr(mark + 3)));
}

std::vector<HitVO*> FighterHitModel::getHitVOLike(std::string_view likeId) const
{
    std::vector<HitVO*> found;
    for (const Ref<HitVO>& hit : hits_)
        if (hit->id.find(likeId) != std::string::npos) found.push_back(hit);
    return found;
}

void FighterHitModel::setPowerRate(double rate)
{
    for (const Ref<HitVO>& hit : hits_) hit->powerRate = rate;
}

void FighterHitModel::clear() { hits_.clear(); }

void FighterHitModel::destory()
{
    for (const Ref<HitVO>& hit : hits_) hit->owner = nullptr;       // the one hit last may still hold it
    hits_.clear();
    fighter_ = nullptr;
}
