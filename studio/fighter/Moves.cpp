/*
 * Reads the movements of all families, checks them, and works out on demand how a given look
 * performs them. The constructor turns each record into a Move and fails on the first that doesn't
 * hold together. After that the list is only searched, while solved fills a cache under a lock;
 * performance, poseAt, strikeBox and strikePoint all draw on that cache.
 */
#include "studio/fighter/Moves.h"
#include "platform/core/Nearest.h"
#include "studio/Source.h"
#include "studio/fighter/Performer.h"
#include <algorithm>
#include <sstream>
#include <stdexcept>

using file::Curve, file::Joint, nlohmann::json;

/// From the last pose of a movement to a changed one and back.
static Move lingering(const Move& move, int ticks, const json& changes)
{
    // Starts and ends on the last key, so that the loop closes without a jump and joins the
    // movement it follows. The new changes win over those which that key already has.
    const Move::Key& last = move.keys.back();
    json changed = last.changes;
    changed.update(changes);
    // The name has to differ from the movement's own, because solved tells its cases apart by
    // name.
    return {move.name + " lingers", move.kind, move.family, move.use, "", ticks, true,
        {{last.pose, last.changes, 0, Curve::Linear}, {last.pose, changed, .5, Curve::InOut},
            {last.pose, last.changes, 1, Curve::InOut}}};
}

static Move readMove(const std::string& name, const std::string& family, const json& record)
{
    static const std::map<std::string, Curve> curves{{"lin", Curve::Linear}, {"in", Curve::In}, {"out", Curve::Out},
        {"io", Curve::InOut}, {"snap", Curve::Snap}, {"back", Curve::Back}};
    static const std::map<std::string, Joint> joints{{"hip", Joint::Hip}, {"head", Joint::Head}, {"handN", Joint::NearHand},
        {"handF", Joint::FarHand}, {"kneeN", Joint::NearKnee}, {"kneeF", Joint::FarKnee}, {"footN", Joint::NearFoot},
        {"footF", Joint::FarFoot}, {"elbowN", Joint::NearElbow}, {"elbowF", Joint::FarElbow},
        {"shoulderN", Joint::NearShoulder}, {"shoulderF", Joint::FarShoulder}, {"tip", Joint::Tip}, {"tipF", Joint::FarTip}};
    static const std::set<std::string> uses{"basic", "blow", "heavy", "lift", "low", "rush", "flurry", "counter", "air", "dive",
        "cast", "cast_up", "cast_down", "beam", "burst", "air_cast", "grab", "throw", "gather", "air_gather", "enter", "win",
        "lose"};
    Move move{name, record.at("kind"), family, record.at("use"), record.value("finish", ""), record.at("ticks"),
        record.value("loop", 0) != 0, {}};
    if (!uses.contains(move.use)) throw std::runtime_error("\"" + move.use + "\" is no use of an act");
    // A key is written as pose, time, curve and, if need be, changes; Move::Key takes the changes
    // before the time.
    for (const json& key : record.at("track"))
        move.keys.push_back(
            {key.at(0), key.size() > 3 ? key[3] : json::object(), key.at(1), lookUp("curve", key.at(2), curves)});
    if (record.contains("strike")) {
        move.strikeFrom = record["strike"].at(0), move.strikeTo = record["strike"].at(1);
        std::istringstream with(record.at("with").get<std::string>());
        // The order of the joints matters: strikePoint follows the first one.
        for (std::string joint; with >> joint;) move.strikeWith.push_back(lookUp("joint", joint, joints));
    }
    // Laying divides by the ticks and searches the keys in order of time. Two keys may share a
    // time, and a strike may begin and end at once.
    if (move.ticks < 1 || move.strikeTo < move.strikeFrom || !std::ranges::is_sorted(move.keys, {}, &Move::Key::time))
        throw std::runtime_error("its time runs backwards");
    move.level = record.value("sweep", 0) != 0;
    move.streaks = record.value("streaks", 1) != 0;
    // Comes after the track has been read, as it needs the last key.
    if (record.contains("lingers"))
        move.lingers = std::make_shared<Move>(lingering(move, record["lingers"].at(0), record["lingers"].at(1)));
    return move;
}

Moves::Moves(const std::string& root) : cast_(Cast::of(root))
{
    for (const auto& [family, file] : readFamilies(root))
        file.each("acts", [&, &family = family](const std::string& name, const json& record) {
            if (find(name)) throw std::runtime_error("another family has an act of this name");
            moves_.push_back(readMove(name, family, record));
            // The pose is thrown away. Building it once here brings out on loading whatever the
            // cast or the changes refuse, instead of when somebody first performs the movement.
            for (const Move::Key& key : moves_.back().keys) {
                Pose pose = key.pose == "stance" ? Pose() : cast_.pose(key.pose);
                change(pose, key.changes);
            }
        });
    // Waits until all families are read, since the finish of a grab may stand in a later one.
    for (const Move& move : moves_)
        if (move.use == "grab" && !find(move.finish))
            throw Mistake("content/figures/acts/" + move.family + ".json: the grab " + move.name + " has no finish");
}

const Moves& Moves::of(const std::string& root)
{
    // Read on the first call only: a different root in a later call has no effect.
    static const Moves moves(root);
    return moves;
}

const Move* Moves::find(std::string_view name) const
{
    for (const Move& move : moves_)
        if (move.name == name) return &move;
    return nullptr;
}

const Move& Moves::named(std::string_view name) const
{
    if (const Move* move = find(name)) return *move;
    std::vector<std::string> known;
    for (const Move& move : moves_) known.push_back(move.name);
    // Nothing is returned after this, so refuseName must not come back.
    refuseName("movement", name, known);
}

const Moves::Solved& Moves::solved(const Move& move, const Look& look) const
{
    // Whatever in a look alters the performance or the box has to be part of this key, or two
    // looks would share one result.
    const Case key{move.name, look.build, look.weapon, look.twoWeapons, look.stance, look.manner};
    // Held while solving too, so that two threads never work out the same case twice. Callers keep
    // the reference after the lock is gone, so entries must not be replaced or removed.
    const std::lock_guard lock(mutex_);
    if (const auto found = solved_.find(key); found != solved_.end()) return found->second;
    const Performer performer(cast_, move, look);
    // The two results differ in their source: the performance is in the look's own manner, while
    // the strike box is swept over the movement as written.
    return solved_[key] = {performer.inOwnManner(), performer.asWritten().sweep(move.strikeWith, move.strikeFrom, move.strikeTo)};
}

const Performance& Moves::performance(const Move& move, const Look& look) const { return solved(move, look).performance; }
Pose Moves::poseAt(const Move& move, const Look& look, double time) const { return performance(move, look).at(time); }
Rect Moves::strikeBox(const Move& move, const Look& look) const { return solved(move, look).box; }

Point Moves::strikePoint(const Move& move, const Look& look, double time) const
{
    // Without a strike, as in a cast, the near hand stands in for the striking joint.
    return performance(move, look).where(move.strikes() ? move.strikeWith[0] : Joint::NearHand, time);
}
