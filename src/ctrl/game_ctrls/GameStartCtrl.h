#pragma once
#include "platform/core/Ref.h"

class FighterMain;
class GameState;

/// Opens a round: the camera visits both fighters during their intros, then the round is announced.
class GameStartCtrl : public RefCounted {
public:
    explicit GameStartCtrl(GameState* state);

    /// The whole sequence. introTeamId: -1 both fighters show their intro, 1 or 2 only that side.
    void start1v1(FighterMain* p1, FighterMain* p2, int introTeamId = -1);
    /// The announcement only.
    void startNextRound();
    /// True once the round may begin.
    bool render();
    /// Ends the intros at once.
    void skip();

private:
    enum class Step { Opening, LookAtP1, IntroOfP1, LookAtP2, IntroOfP2, LookAtBoth, Announce, Done };

    ~GameStartCtrl() override;
    void renderStep();
    /// Goes on with that step after these seconds.
    void next(Step step, double seconds = 0);
    void announce();

    GameState* state_;
    Ref<FighterMain> p1_, p2_;
    Step step_ = Step::Done;
    int holdFrame_ = 0;
    int introTeamId_ = -1;
    bool uiPlaying_ = false;                ///< the round is being announced
};
