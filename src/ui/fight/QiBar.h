#pragma once
#include "fighter/FighterMain.h"
#include "ui/fight/FadingBar.h"
#include "ui/fight/InsFzBar.h"
#include <array>
#include <optional>

/// A side's super-move gauge: three levels and their number; and the assist, where the side has one.
class QiBar : public FadingBar {
public:
    explicit QiBar(Clip* ui);
    void setFighter(FighterMain* fighter, const Assister* fuzhu);
    /// Turns the number round on the mirrored side.
    void setDirect(int direct);
    void render();

    void setPosAndScale(double x, double y, double scale);
    /// One step towards a place.
    void moveTo(double x, double y, double scale);
    /// One step back to where it stood at first.
    void moveResume() { moveTo(orgPose_.x, orgPose_.y, 1); }

private:
    void showAssist(const Assister& fuzhu);

    const Point orgPose_;
    std::array<Node*, 3> levels_;
    Node* full_;                        ///< shows over the levels when all are filled
    Clip* txtmc_;
    std::optional<InsFzBar> fzBar_;
    Ref<FighterMain> fighter_;
    double process_ = 0;                ///< the level shown, 0 to 3
};
