#pragma once
#include "fighter/FighterMain.h"
#include "platform/display/Clip.h"

/// A side's energy. Fill and label flash when it runs low and stay in alert while it is spent.
class EnergyBar {
public:
    explicit EnergyBar(Container* ui);
    void setFighter(FighterMain* fighter) { fighter_ = fighter; }
    /// The label reads the same way on both sides.
    void setDirect(int direct);
    void render();

private:
    void showAlert(bool alert);

    Node* txt_;
    Clip *bar_, *label_;
    Ref<FighterMain> fighter_;
    int flashFrame_ = 0;                ///< frames since the look last changed
    bool alert_ = false;
};
