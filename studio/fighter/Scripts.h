#pragma once
#include "GameConfig.h"
#include "fighter/cues/CueArguments.h"
#include "fighter/vos/AttackerParams.h"
#include "fighter/vos/BulletParams.h"
#include "fighter/vos/HitRecord.h"
#include "fighter/vos/MoveTargetParamVO.h"
#include "studio/fighter/Storyboard.h"

/// A cue of a timeline, as the game's own table has understood it.
struct ScriptCall : Cue {
    Source source;
    int frame;
    bool always;                        ///< it stands behind no `if`
    std::vector<CueArguments::Mention> mentions;

    /// The first thing of that kind that it names; empty for none.
    std::string named(Named what) const;
    /// 0 where there is none.
    double number(size_t argument) const;
    /// Whether it sends a child off, and how.
    bool sends() const { return !named(Named::Bullet).empty() || !named(Named::Attacker).empty(); }
    BulletParams bullet() const;
    AttackerParams attacker() const;
    MoveTargetParams grab() const;
};

/// The name of a cue without its handle.
std::string_view memberOf(const ScriptCall& call);

/// The cues of one timeline, in order of frames.
struct ClipScripts {
    /// Throws std::runtime_error, with file, line and reason, for a cue that the timeline's class does not understand.
    explicit ClipScripts(const Timeline& timeline);

    std::vector<ScriptCall> calls;

    bool mentions(const std::string& name) const;
    int lastFrame() const { return calls.empty() ? 0 : calls.back().frame; }
};

/// The cues of a form with its tables. Rows of the forms before it count where it has none of its own.
struct FormScripts : ClipScripts {
    FormScripts(const Storyboard& board, size_t form);

    std::vector<HitRecord> hits;        ///< its own come first
    size_t ownHits = 0;
    std::vector<std::string> faces;
    double speed = 10, hp = GameConfig::FIGHTER_HP_MAX;

    /// The definition of that id, also when the name has "atm" in it: "k1atm" stands for "k1". Null when there is none.
    const HitRecord* hit(const std::string& name) const;
};

/// The record that a row of a table holds.
template <class Record> Record recordOf(const CueRow& row)
{
    return row.source.blame([&] {
        const CueLine line(row.text);
        if (line.always.size() != 1 || line.question) throw std::runtime_error("a table holds no cues: they need a frame");
        CueArguments words(line.always[0]);
        Record record;
        words.next(record);
        words.finish();
        return record;
    });
}
