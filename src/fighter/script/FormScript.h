#pragma once
#include "fighter/script/FighterScript.h"

/// One form of a fighter: runs the tables and the cues of its action clip, as movies/M009.fighter writes them.
///
/// How the movie file made of it names what belongs together:
/// - symbol "root": frame 1 holds; frame k + 1 shows form k as the child "mc", the one child of that name.
/// - the symbol of that child has the script "form", or the movie's own class where it has one: "M002::Form1".
/// - clips that `fire` and `addAttacker` name are child clips of the action clip. Those of attackers have the script "attacker",
///   or a class named after the child, "M022::bomb"; where one name means different clips, "M004::fensheng495".
/// - areas of the action clip, not children: "bdmn" (the body), hit areas ("k1" or "k1atm" for the blow "k1"), checkers, the
///   points that `followmc` names (their x and y), and the ranges for the computer opponent ("kanmian", "kj1mian" ..., see
///   FighterHitRange), which stand on all frames. Hit areas inside attacker clips, and a bullet's box "main", are areas too.
/// - faces are pictures, voices are sounds of the file.
class FormScript : public FighterScript {
public:
    static const CueTable& cues();

    /// Runs each time the form is put on. Its tables are the cues of frame 0.
    virtual void define() { MovieScript::frame(0); }

    struct Stats {
        std::optional<double> speed, jumpPower, heavy;
        std::optional<int> defenseType;                 ///< 0 sword, 1 hand
        std::optional<double> energy, hp;
    };
    /// Names of the movie's sounds; a cry without any is mute.
    struct Sounds {
        std::vector<std::string> hurt, fly, die;
    };
    void hit(const HitRecord& record);
    void stats(const Stats& stats);
    void sounds(const Sounds& sounds);
};
