#pragma once
#include "fighter/script/FighterScript.h"
#include <initializer_list>

/// One form of a fighter: its tables, and the frame scripts of its action clip.
///
/// How a movie file M009 names what belongs together:
/// - symbol "root", script "M009": frame 1 holds; frame k + 1 shows form k as the child "mc", the one child of that name.
/// - the symbol of that child has the script "M009::Form1", "M009::Form2" ...; its frames are those of `frame(n)`.
/// - clips that `fire` and `addAttacker` name are child clips of the action clip. One with scripts has a class named after the
///   child, "M005::fensheng"; where one name means different clips, the frame that sends it off follows: "M004::fensheng495".
/// - areas of the action clip, not children: "bdmn" (the body), hit areas ("k1atm" for the blow "k1"), checkers, the points
///   that `followmc` names (their x and y), and the ranges for the computer opponent ("kanmian", "kj1mian" ..., see
///   FighterHitRange), which stand on all frames. Hit areas inside attacker clips, and a bullet's box "main", are areas too.
/// - faces are pictures, voices are sounds of the file.
class FormScript : public FighterScript {
public:
    /// Runs each time the form is put on.
    virtual void define() = 0;

protected:
    struct Stats {
        std::optional<double> speed, jumpPower, heavy;
        std::optional<int> defenseType;                 ///< 0 sword, 1 hand
        std::optional<double> energy, hp;
    };
    void hits(std::initializer_list<HitRecord> records);
    void stats(const Stats& stats);
};
