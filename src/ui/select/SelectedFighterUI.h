#pragma once
#include "platform/display/Clip.h"

class FighterVO;

/// A card with a fighter's face.
class SelectedFighterUI : public RefCounted {
public:
    explicit SelectedFighterUI(Clip* ui) : ui(ui) {}

    const Ref<Clip> ui;
    void setFighter(const FighterVO* fighter);
    /// Null before one was set.
    const FighterVO* getFighter() const { return fighter_; }

private:
    const FighterVO* fighter_ = nullptr;
};
