#pragma once
#include "views/effects/EffectView.h"

class FighterMain;

/// Fire, ice and the like on a hurt fighter, until it recovers.
class SpecialEffectView : public EffectView {
public:
    explicit SpecialEffectView(const EffectVO& data);

    void setTarget(FighterMain* target);
    void render() override;

private:
    ~SpecialEffectView() override;

    Ref<FighterMain> target_;               ///< none once it has recovered
};
