#pragma once
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterAttackerCtrler.h"
#include "fighter/script/FighterRoot.h"
#include "platform/core/Random.h"

/// A clip inside a fighter's movie, with what its cues and its behaviour can reach.
/// Whatever is asked for and not there throws ScriptError, which ends the script. Chance in a fight comes from `fightRandom()`,
/// time from `fightTime()`.
class FighterScript : public MovieScript {
public:
    static const CueTable& cues();

    /// The movie to which the clip belongs; a clip that has left it has none.
    virtual FighterRoot& root() const;
    virtual FighterCtrler& fighter() const { return root().fighter(); }
    virtual FighterEffectCtrl& effect() const { return root().effect(); }
    virtual FighterMcCtrler& mc() const { return root().mc(); }
    /// The opponent's movie.
    FighterRoot& target() const;

    // ---- cues that need more than one handle
    /// The named area, as the clip is drawn, meets the opponent's picture, or the body in it.
    bool overlapsTarget(Checker name) const;
    bool overlapsTargetBody(Checker name) const;
    bool targetIsHurt() const;                          ///< in place, not knocked flying
    /// Neither hurt, guarding, jumping nor posing as the winner: there the engine drives his clip, and an attacker may not start
    /// another sequence. `fromGuard`: also while he guards, which `idle` has to end first.
    bool canBeCalled(bool fromGuard = false) const;
    /// Hides the opponent, or shows him again. He shows by himself as soon as he is free, or this fighter is hurt.
    void showTarget(bool shown);
    /// While it is on, an opponent who reels has none of the four safe frames behind a blow.
    void hitsUp(bool on);
    void mirror();                                      ///< the picture turns round; the facing stays
    /// The live attacker of that name plays on from a label of its own.
    void tellAttacker(std::string_view name, std::string_view frame);
    /// One of the movie's `fields`, which outlast forms and rounds.
    void remember(const std::string& field, double value = 1);
    bool remembers(const std::string& field, double value = 1) const;
};
