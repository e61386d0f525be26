#pragma once
#include "mob/ctrls/SelectFighterLogic.h"
#include "platform/time/Timer.h"

/// The host says when both go on, and he alone chooses the map.
class SelectFighterServerLogic : public SelectFighterLogic {
public:
    explicit SelectFighterServerLogic(ILANCtrl& peer);
    ~SelectFighterServerLogic() override;

private:
    void receive(const ListMessage& message) override;
    void progressed() override;
    void goLoadGame();

    Timer nextStep_;
    bool guestHasLoaded_ = false;
};
