#pragma once
#include "fighter/FighterMain.h"
#include "platform/display/Clip.h"
#include <array>

class Assister;

/// A side's super-move gauge: three levels and their number.
class QiBar {
public:
    explicit QiBar(Clip* ui);
    void setFighter(FighterMain* fighter, Assister* fuzhu);
    /// The number reads the same way on both sides.
    void setDirect(int direct);
    void setPosAndScale(double x, double y, double scale);
    void render();
    void fadIn();
    void fadOut();

private:
    Clip* ui_;
    std::array<Node*, 4> bars_;
    Clip* txtmc_;
    Ref<FighterMain> fighter_;
    double process_ = 0;                ///< the level shown, 0 to 3
};
