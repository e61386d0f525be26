#include "studio/fighter/Moves.h"
#include "platform/figure/Skeleton.h"
#include "platform/movie/Curve.h"
#include "studio/draw/Figure.h"
#include <sstream>
#include <stdexcept>

using file::Curve, file::Joint, nlohmann::json;

static Move readMove(const std::string& name, const std::string& family, const json& record)
{
    static const std::map<std::string, Curve> curves{{"lin", Curve::Linear}, {"in", Curve::In}, {"out", Curve::Out},
        {"io", Curve::InOut}, {"snap", Curve::Snap}, {"back", Curve::Back}};
    static const std::map<std::string, Joint> joints{{"hip", Joint::Hip}, {"head", Joint::Head}, {"handN", Joint::NearHand},
        {"handF", Joint::FarHand}, {"kneeN", Joint::NearKnee}, {"kneeF", Joint::FarKnee}, {"footN", Joint::NearFoot},
        {"footF", Joint::FarFoot}, {"tip", Joint::Tip}};
    static const std::set<std::string> uses{"basic", "blow", "heavy", "lift", "low", "rush", "flurry", "counter", "air", "dive",
        "cast", "cast_up", "cast_down", "beam", "burst", "air_cast", "grab", "throw", "gather", "air_gather", "enter", "win",
        "lose"};
    Move move{name, record.at("kind"), family, record.at("use"), record.value("finish", ""), record.at("ticks"),
        record.value("loop", 0) != 0, {}};
    if (!uses.contains(move.use)) throw std::runtime_error("\"" + move.use + "\" is no use of an act");
    for (const json& key : record.at("track"))
        move.keys.push_back({key[0], key.size() > 3 ? key[3] : json::object(), key[1], curves.at(key[2])});
    if (record.contains("strike")) {
        move.strikeFrom = record["strike"][0], move.strikeTo = record["strike"][1];
        std::istringstream with(record.at("with").get<std::string>());
        for (std::string joint; with >> joint;) move.strikeWith.push_back(joints.at(joint));
    }
    move.level = record.value("sweep", 0) != 0;
    move.effect = record.value("fx", "");
    return move;
}

Moves::Moves(const std::string& root) : cast_(Cast::of(root))
{
    for (const auto& [family, file] : readFamilies(root))
        for (const auto& [name, record] : file.at("acts").items()) {
            try {
                if (find(name)) throw std::runtime_error("another family has an act of this name");
                moves_.push_back(readMove(name, family, record));
                for (const Move::Key& key : moves_.back().keys)
                    if (key.pose != "stance") cast_.pose(key.pose);
            } catch (const std::exception& error) {
                throw std::runtime_error("content/figures/acts/" + family + ".json: " + name + ": " + error.what());
            }
        }
    for (const Move& move : moves_)
        if (move.use == "grab" && !find(move.finish)) throw std::runtime_error("the grab " + move.name + " has no finish");
}

const Moves& Moves::of(const std::string& root)
{
    static const Moves moves(root);
    return moves;
}

const Move* Moves::find(std::string_view name) const
{
    for (const Move& move : moves_)
        if (move.name == name) return &move;
    return nullptr;
}

Pose Moves::pose(const Move::Key& key, const Look& look) const
{
    Pose pose = cast_.pose(key.pose == "stance" ? look.stance : key.pose);
    change(pose, key.changes);
    return pose;
}

Pose Moves::poseAt(const Move& move, const Look& look, double time) const
{
    for (size_t i = 1; i < move.keys.size(); ++i) {
        const Move::Key &from = move.keys[i - 1], &to = move.keys[i];
        if (time > to.time) continue;
        const double length = to.time - from.time;
        return mix(pose(from, look), pose(to, look), along(to.curve, length > 0 ? std::max(0.0, time - from.time) / length : 1));
    }
    return pose(move.keys.back(), look);
}

Point Moves::strikePoint(const Move& move, const Look& look, double time) const
{
    const Skeleton skeleton(poseAt(move, look, time), bodyOf(look));
    return skeleton.toGame() * skeleton.joint(move.strikes() ? move.strikeWith[0] : Joint::NearHand);
}

Rect Moves::strikeBox(const Move& move, const Look& look) const
{
    constexpr double margin = 5, ground = 2;
    constexpr int steps = 8;
    const file::Body body = bodyOf(look);
    double left = 1e9, top = 1e9, right = -1e9, bottom = -1e9;
    for (int i = 0; i <= steps; ++i) {
        const Skeleton skeleton(poseAt(move, look, std::lerp(move.strikeFrom, move.strikeTo, double(i) / steps)), body);
        for (const Joint end : move.strikeWith)
            for (const Joint joint : {end, limbRoot(end)}) {
                const Point p = skeleton.toGame() * skeleton.joint(joint);
                left = std::min(left, p.x - margin), right = std::max(right, p.x + margin);
                top = std::min(top, p.y - margin), bottom = std::max(bottom, p.y + margin);
            }
    }
    return {left, top, right - left, std::min(bottom, ground) - top};
}
