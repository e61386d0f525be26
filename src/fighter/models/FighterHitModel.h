#pragma once
#include "fighter/models/HitVO.h"
#include <string_view>
#include <vector>

/// The hit definitions of one fighter or assist.
class FighterHitModel {
public:
    explicit FighterHitModel(IGameSprite* fighter) : fighter_(fighter) {}
    ~FighterHitModel() { destory(); }

    /// Replaces a definition of the same id.
    void addHitVO(const std::string& id, const HitRecord& record);
    /// Null when there is none.
    HitVO* getHitVO(std::string_view id) const;
    /// The definition for a named area or child: "k1" and "k1atm" both stand for "k1". Null when there is none.
    HitVO* getHitVOByDisplayName(std::string_view name) const;
    /// All definitions whose id holds the text.
    std::vector<HitVO*> getHitVOLike(std::string_view likeId) const;
    /// Of all definitions so far; later ones start at 1.
    void setPowerRate(double rate);
    void clear();
    void destory();

private:
    IGameSprite* fighter_;
    std::vector<Ref<HitVO>> hits_;
};
