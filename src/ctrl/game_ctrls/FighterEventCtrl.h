#pragma once
#include "platform/core/Ref.h"
#include <string_view>
#include <vector>

class FighterAttacker;
struct FighterEvent;

/// What the match does when a fighter fires, adds an attacker, hits, recovers or is knocked out.
class FighterEventCtrl {
public:
    /// Listens from now on until it is destroyed.
    FighterEventCtrl();
    ~FighterEventCtrl();

    /// The first attacker of that clip name and team, or null.
    FighterAttacker* getAttacker(std::string_view name, int team) const;

private:
    void fireBullet(const FighterEvent& event);
    void addAttacker(const FighterEvent& event);
    void addAssister(const FighterEvent& event);
    void onHitTarget(const FighterEvent& event);
    void onHurtEnd(const FighterEvent& event);
    void onDie(const FighterEvent& event);

    std::vector<Ref<FighterAttacker>> attackers_;
};
