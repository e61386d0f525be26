#pragma once
#include "platform/core/Ref.h"

class FighterMain;

/// Closes a round: knock-out or time-over, the winner's pose, and the covering transition; or a draw.
class GameEndCtrl : public RefCounted {
public:
    void initlize(FighterMain* winner, FighterMain* loser);
    void drawGame();
    /// True once the round is over for good.
    bool render();
    /// Shortens the winner's pose.
    void skip();

private:
    enum class Step { Show, Pose, Cover, Covering, Done };

    ~GameEndCtrl() override;
    void show();
    void poseWinner();
    void holdResult();
    void cover();

    Ref<FighterMain> winner_, loser_;       ///< none in a draw
    Step step_ = Step::Show;
    int holdFrame_ = 0;
    int landingFrame_ = 0;                  ///< how long the pose has waited for the winner to land
    int superFrame_ = 0;                    ///< how long the winner has gone on with a super
};
