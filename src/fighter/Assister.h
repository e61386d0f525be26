#pragma once
#include "data/FighterVO.h"
#include "fighter/OwnedSprite.h"
#include <memory>

class AssisiterCtrler;

/// A support character that comes for one attack: its movie's root is the whole appearance, frame 1 its rest.
class Assister : public OwnedSprite {
public:
    /// Throws std::runtime_error when the movie takes no handle.
    explicit Assister(Clip* mainmc);

    std::function<void(Assister*)> onRemove;
    Ref<FighterVO> data;

    void setOwner(IGameSprite* v) { owner_ = v; }
    AssisiterCtrler* getCtrler() const { return ctrler_.get(); }

    void goFight();
    /// Leaves the fight and rests until it is called again.
    void finish(bool showEffect = true);
    void removeSelf() override;

    /// Only with dispose: an assist that has left the fight stays whole.
    void destory(bool dispose = true) override;
    void render() override;
    Assister* asAssister() override { return this; }

private:
    ~Assister() override;
    void ended() override { finish(); }
    std::vector<HitArea> findHits() const override;

    std::unique_ptr<AssisiterCtrler> ctrler_;
};
