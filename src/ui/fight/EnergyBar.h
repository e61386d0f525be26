#pragma once
#include "fighter/FighterMain.h"
#include "platform/display/Clip.h"

/// A side's energy. Fill and label flash when it runs low, and stay in alert while it is overloaded.
class EnergyBar {
public:
    explicit EnergyBar(Container* ui);
    void setFighter(FighterMain* fighter) { fighter_ = fighter; }
    /// Turns the label round on the mirrored side.
    void setDirect(int direct);
    void render();

private:
    void showAlert(bool alert);

    Container* txt_;
    Clip *bar_, *label_;                ///< the label may be missing
    Ref<FighterMain> fighter_;
    int flashFrame_ = 0;                ///< frames since the look last changed
    bool alert_ = false;
};
