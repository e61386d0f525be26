#pragma once
#include "fighter/FighterMain.h"
#include "platform/display/Clip.h"
#include <array>

/// A side's super-move gauge: three levels and their number.
class QiBar {
public:
    explicit QiBar(Clip* ui);
    void setFighter(FighterMain* fighter, const Assister* fuzhu);
    /// Turns the number round on the mirrored side.
    void setDirect(int direct);
    void setPosAndScale(double x, double y, double scale);
    void render();
    void fadIn() { ui_->visible = true; }
    void fadOut() { ui_->visible = false; }

private:
    Clip* ui_;
    std::array<Node*, 3> levels_;
    Node* full_;                        ///< shows over the levels when all are filled
    Clip* txtmc_;
    Ref<FighterMain> fighter_;
    double process_ = 0;                ///< the level shown, 0 to 3
};
