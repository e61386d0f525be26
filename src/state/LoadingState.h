#pragma once
#include "fighter/FighterMain.h"
#include "pel/stage/Istage.h"
#include "platform/display/Clip.h"
#include "platform/time/Timer.h"
#include "ui/select/SelectBigFaceUI.h"
#include <deque>

/// Shows both fighters face to face while their movies, the map and the music load; then the fight.
class LoadingState : public Istage {
public:
    /// Goes on to the fight by itself.
    inline static bool AUTO_START_GAME = true;

    Node* display() const override { return ui_; }
    void build() override;
    void afterBuild() override {}
    void destory(std::function<void()> back = {}) override;

    /// Hands what was loaded to the match and starts the fight.
    void gotoGame();

private:
    Ref<Clip> ui_;
};
