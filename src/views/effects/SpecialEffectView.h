#pragma once
#include "views/effects/EffectView.h"

/// Fire, ice and the like on a hurt fighter, until it recovers.
class SpecialEffectView : public EffectView {
public:
    explicit SpecialEffectView(const EffectVO& data);

    void setTarget(FighterMain* target);
    const FighterMain* target() const override { return target_; }
    void render() override;

private:
    ~SpecialEffectView() override;

    Ref<FighterMain> target_;               ///< none once it has recovered
};
