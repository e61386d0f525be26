#pragma once
#include "fighter/FighterMain.h"
#include "fighter/ctrler/FighterAttackerCtrler.h"
#include "fighter/script/FighterRoot.h"
#include "platform/core/Random.h"

/// The frame scripts of a clip inside a fighter's movie, with what they can reach.
/// Whatever is asked for and not there throws ScriptError, which ends the script. Chance in a fight comes from `fightRandom()`,
/// time from `now()`.
class FighterScript : public MovieScript {
public:
    /// The movie to which the clip belongs; a clip that has left it has none.
    virtual FighterRoot& root() const;
    virtual FighterCtrler& fighter() const { return root().fighter(); }
    virtual FighterEffectCtrl& effect() const { return root().effect(); }
    virtual FighterMcCtrler& mc() const { return root().mc(); }
    /// The opponent's movie.
    FighterRoot& target() const;

protected:
    /// The named area, as the clip is drawn, meets the opponent's picture, or the body in it.
    bool overlapsTarget(std::string_view name) const;
    bool overlapsTargetBody(std::string_view name) const;
};
