#pragma once
#include "views/effects/EffectView.h"

class FighterMain;

/// Fire, ice and the like on a hurt fighter, until it recovers.
class SpecialEffectView : public EffectView {
public:
    explicit SpecialEffectView(const EffectVO& data);

    void setTarget(FighterMain* target);
    void start(double x = 0, double y = 0, int direct = 1) override;
    void render() override;

private:
    ~SpecialEffectView() override;
    void removed() override;
    void finish();

    Ref<FighterMain> target_;
};
