#pragma once
#include "movies/Bout.h"
#include <map>

/// A player tries a fighter's moves against M009, whose player does nothing unless the test tells him to.
struct Sparring : Bout, testing::Test {
    void start(const std::string& fighter, const std::string& opponent = "m009") { Bout::start(fighter, opponent); }
    /// Until both stand.
    void rest()
    {
        ASSERT_TRUE(until([&] { return a.stands() && b.stands(); }, 40));
    }
    /// As soon as both stand, with all the time of the round before them.
    void stand(double distance)
    {
        rest();
        fight.match.gameRunData.gameTime = fight.match.gameRunData.gameTimeMax;
        Bout::stand(distance);
    }

    /// The hit points that the opponent loses until both stand again.
    double damageOf(const std::function<void()>& play)
    {
        b->hp = b->hpMax;
        play();
        stand(40);
        return b->hpMax - b->hp;
    }
    /// All that he shows and all that hits the opponent, from the keys until both stand again.
    struct Move {
        std::set<std::string> labels;
        std::map<std::string, int> blows;
        bool hidesTarget = false;
    };
    Move play(const Keys& keys, double distance = 60)
    {
        stand(distance);
        Move move;
        for (int frame = 0; frame < 30 * GameConfig::FPS_GAME && (frame < 6 || !a.stands() || !b.stands()); ++frame) {
            a.held = frame < 4 ? keys : Keys{};
            b->hp = b->hpMax;
            fight.frames(1);
            move.labels.insert(shown());
            if (b->hp < b->hpMax && b->hurtHit) ++move.blows[b->hurtHit->id];
            move.hidesTarget |= !b->getDisplay()->visible;
        }
        return move;
    }
    /// The opponent comes near and attacks. Returns what the fighter shows when the blow meets him.
    std::string isAttacked()
    {
        stand(40);
        press(b, {attack});
        until([&] { return !a.stands(); }, 1);
        return shown();
    }

    /// The label that the engine has started.
    std::string shown() const { return a->getMC()->currentFrameName(); }
    bool reaches(std::string_view label, double seconds = 20)
    {
        return until([&] { return a.shown() == label; }, seconds);
    }
    bool reachesFrame(int frame)
    {
        return until([&] { return a.frame() == frame; });
    }
    /// Before he stands again.
    bool goesOnTo(const std::string& label)
    {
        until([&] { return shown() == label || a.stands(); });
        return shown() == label;
    }
    bool sees(const std::string& child) const
    {
        const Node* const node = a->getMC()->clip()->child(child);
        return node && node->visible;
    }
    int form() const { return a->getDisplay()->currentFrame() - 1; }
    const FighterAction& armed() const { return a->getCtrler()->getMcCtrl()->getAction(); }
    size_t helpers() const { return a->team->children.size() - 1; }
    bool hasSent(const std::string& clip) const { return a->getCtrler()->getMcCtrl()->getAttacker(clip); }
};
