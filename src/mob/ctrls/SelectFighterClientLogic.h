#pragma once
#include "mob/ctrls/SelectFighterLogic.h"

/// The guest goes on when the host says so.
class SelectFighterClientLogic : public SelectFighterLogic {
public:
    explicit SelectFighterClientLogic(ILANCtrl& peer) : SelectFighterLogic(peer, 1) {}

private:
    void receive(const ListMessage& message) override;
    static void goLoadGame(std::span<const Value> fields);
};
