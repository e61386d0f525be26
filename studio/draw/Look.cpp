/*
 * Turns the JSON records of content/figures and content/roster.json into poses, gestures and
 * looks, and throws std::runtime_error at words it doesn't know. The Cast constructor loads shapes
 * first, then poses, gestures and fighters; this order matters, since look() checks its words
 * against shapes and poses, and manner() checks against gestures. A Look keeps a plain pointer to
 * the Shapes of its Cast, so it must not outlive that Cast. The lookups at the end read the
 * finished tables.
 */
#include "studio/draw/Look.h"
#include "studio/Source.h"
#include "studio/draw/Shapes.h"
#include "studio/drawings/powers/Theme.h"
#include <filesystem>
#include <nlohmann/json.hpp>
#include <sstream>
#include <stdexcept>

using nlohmann::json;

// Serves both as the default of each key and as the list of allowed keys: look() refuses a key
// that is missing here, so a new key needs an entry first.
static const json usualLook = json::parse(R"({
    "build": "fit", "skin": "#f0c49c", "hair": "#2a2233", "eye": "#c0392b", "top": "#f2ede0", "under": "#2a2a3c",
    "legs": "#f2ede0", "acc": "#c8372d", "boot": "#4a3530", "metal": "#b4bfd2", "hairdo": "crop", "face": "sharp", "eyes": "keen",
    "beard": "", "hat": "", "mark": "", "wear": "gi", "sleeve": "short", "hand": "bare",
    "pants": "baggy", "foot": "boot", "cloth": "", "weapon": "", "stance": "", "fem": 0, "manner": {}})");

// Keys left out keep the 0 or empty string of a fresh Manner.
Manner Cast::manner(const json& record) const
{
    static const std::map<std::string, double Manner::*> numbers{{"low", &Manner::low}, {"bow", &Manner::bow},
        {"chin", &Manner::chin}, {"side", &Manner::side}, {"wide", &Manner::wide}, {"reel", &Manner::reel},
        {"beat", &Manner::beat}};
    Manner manner;
    for (const auto& [key, value] : record.items()) {
        // An "arms" that names no gesture falls through to the throw, since "arms" is not among
        // the numbers. So does a number out of range: "low" of 0.5 is stored, 1.5 is refused.
        if (key == "arms" && gesture(value.get<std::string>())) manner.arms = value;
        else if (numbers.contains(key) && std::abs(value.get<double>()) <= 1) manner.*numbers.at(key) = value;
        else throw std::runtime_error("a manner has no \"" + key + "\" of " + value.dump());
    }
    return manner;
}

// Lays the record over the usual look, so a record needs to name just what differs, then checks
// words and works out colours and measures from the merged result.
Look Cast::look(const json& record) const
{
    json all = usualLook;
    for (const auto& [key, value] : record.items()) {
        if (!all.contains(key)) throw std::runtime_error("a look has no \"" + key + "\"");
        all[key] = value;
    }
    const Shapes& shapes = *shapes_;
    // a word that must name something: either an entry of a table or a drawing "prefix.word"
    const auto word = [&](const char* key, auto known) {
        const std::string value = all[key];
        // An empty word skips the check.
        if (!value.empty() && !known(value)) throw std::runtime_error("\"" + value + "\" is no " + key + " of a look");
        return value;
    };
    // The check that comes back refers to the table without copying it, so the table must outlive
    // it.
    const auto of = [](const auto& table) { return [&](const std::string& value) { return table.contains(value); }; };
    // `plain` is a word accepted without a drawing. For "hand", "bare" passes by itself, while
    // "glove" needs an entry "farm.glove" in the parts.
    const auto drawn = [&](const char* prefix, const char* plain = "") {
        return [=, &shapes](const std::string& value) { return value == plain || shapes.parts.contains(prefix + value); };
    };

    Look look{.build = word("build", of(shapes.builds)),
        .hairdo = word("hairdo", of(shapes.hair)),
        .face = word("face", of(shapes.noses)),
        .eyes = word("eyes", of(shapes.eyes)),
        .hat = word("hat", drawn("hat.")),
        .mark = word("mark", drawn("mark.")),
        .beard = word("beard", drawn("beard.")),
        .wear = word("wear", drawn("wear.", "bare")),
        .sleeve = word("sleeve", drawn("uarm.")),
        .hand = word("hand", drawn("farm.", "bare")),
        .pants = word("pants", drawn("thigh.")),
        .foot = word("foot", drawn("foot.")),
        .manner = manner(all["manner"]),
        .shapes = &shapes};

    // These come before the derived colours below, because Look::colour() follows its find result
    // without a check and needs the name to be there.
    for (const char* name : {"skin", "hair", "eye", "top", "under", "legs", "acc", "boot", "metal"})
        look.colours[name] = rgb(all[name].get<std::string>());
    const char* gloves[][2]{{"bare", "skin"}, {"glove", "acc"}, {"gaunt", "metal"}, {"claw", "metal"}};
    look.colours["glove"] = ColourWord("cuff").fixed;
    // The hand picks the colour of "glove": "gaunt" takes "metal", by default #b4bfd2. A hand that
    // is not in the table keeps the fixed colour set above.
    for (auto [hand, colour] : gloves)
        if (look.hand == hand) look.colours["glove"] = look.colour(colour);
    look.colours["pad"] = look.colour(look.wear == "armor" ? "metal" : "acc");

    static const std::set<std::string> clothes{"scarf", "cape", "sash", "tail", "wing", "loin", "skirt", "beads", "fur", "pads"};
    std::istringstream cloth(all["cloth"].get<std::string>());
    // The insert runs after the body, so an unknown item throws before it gets into the set. Words
    // are split at white space and repeats vanish: "scarf cape scarf" gives two items.
    for (std::string item; cloth >> item; look.cloth.insert(item))
        if (!clothes.contains(item))
            throw std::runtime_error("\"" + item + "\" is no cloth of a look");

    const Shapes::Build& build = shapes.builds.find(look.build)->second;
    look.size = build.size, look.shoulder = build.shoulder, look.waist = build.waist, look.hip = build.hip;
    look.depth = build.depth, look.arm = build.arm, look.leg = build.leg, look.head = build.head;
    // The builds "lady" and "amazon" count as female even where "fem" is 0.
    look.female = all["fem"] != 0 || look.build == "lady" || look.build == "amazon";
    look.pads = look.cloth.contains("pads") || look.wear == "armor";

    std::string weapon = all["weapon"];
    // The ending has to go before the table is searched, since weapons are listed without it:
    // "x+2" is looked up as "x".
    if (weapon.ends_with("+2")) look.twoWeapons = true, weapon.resize(weapon.size() - 2);
    look.weaponKind = "fist";
    if (!weapon.empty()) {
        const auto found = shapes.weapons.find(weapon);
        if (found == shapes.weapons.end()) throw std::runtime_error("\"" + weapon + "\" is no weapon of a look");
        look.weapon = weapon, look.reach = found->second.reach, look.grip = found->second.grip,
        look.weaponKind = found->second.kind;
    }
    look.stance = word("stance", of(poses_));
    // Must follow the weapon, whose kind is the fallback. With neither stance nor weapon the
    // stance becomes "fist". The fallback itself is not checked against the poses here.
    if (look.stance.empty()) look.stance = look.weaponKind;
    return look;
}

static Pose::Hand handNamed(const std::string& name)
{
    static const std::map<std::string, Pose::Hand> hands{
        {"fist", Pose::Hand::Fist}, {"palm", Pose::Hand::Palm}, {"open", Pose::Hand::Open}};
    return lookUp("hand", name, hands);
}

// Keys missing from the record leave the pose as it was, so records can be applied one over
// another.
void change(Pose& pose, const json& record)
{
    const auto number = [&](const char* key, double& value) { value = record.value(key, value); };
    const auto arm = [&](const char* key, Pose::Arm& value) {
        // A list that is too short throws through at(); the pair is replaced as a whole, never one
        // number of it.
        if (record.contains(key)) value = {record[key].at(0), record[key].at(1)};
    };
    const auto foot = [&](const char* key, Pose::Foot& value) {
        if (record.contains(key)) value = {record[key].at(0), record[key].at(1), record[key].at(2)};
    };
    static const std::set<std::string> keys{
        "hip", "lean", "turn", "head", "aN", "aF", "lN", "lF", "w", "wF", "rot", "spin", "flow", "two", "hands", "mood"};
    // All keys are checked before the first write, so an unknown key leaves the pose untouched.
    for (const auto& [key, value] : record.items())
        if (!keys.contains(key))
            throw std::runtime_error("a pose has no \"" + key + "\"");
    if (record.contains("hip")) pose.hipX = record["hip"].at(0), pose.hipHeight = record["hip"].at(1);
    number("lean", pose.lean), number("turn", pose.turn), number("head", pose.head);
    arm("aN", pose.nearArm), arm("aF", pose.farArm);
    foot("lN", pose.nearFoot), foot("lF", pose.farFoot);
    number("w", pose.weapon), number("rot", pose.rotation), number("flow", pose.flow), number("two", pose.bothHands);
    number("spin", pose.spin);
    // The record gives this value in full, but the pose stores it relative to the lower far arm:
    // 90 with a lower arm of 30 is stored as 60. Therefore "aF" must be applied first.
    if (record.contains("wF")) pose.farWrist = record["wF"].get<double>() - pose.farArm.lower;
    if (record.contains("hands"))
        pose.nearHand = handNamed(record["hands"].at(0)), pose.farHand = handNamed(record["hands"].at(1));
    if (record.contains("mood")) {
        static const std::map<std::string, Pose::Mood> moods{{"calm", Pose::Mood::Calm}, {"shout", Pose::Mood::Shout},
            {"pain", Pose::Mood::Pain}, {"smile", Pose::Mood::Smile}, {"back", Pose::Mood::Back}};
        pose.mood = lookUp("mood", record["mood"], moods);
    }
}

static Gesture readGesture(const json& record)
{
    // A scratch pose lets change() do the parsing and key checks. Just the three values copied
    // here survive, and those not named stay empty, which tells "not given" apart from a given 0.
    const auto arms = [](const json& changes) {
        Pose pose;
        change(pose, changes);
        Gesture::Arms arms;
        if (changes.contains("aN")) arms.near = pose.nearArm;
        if (changes.contains("aF")) arms.far = pose.farArm;
        if (changes.contains("w")) arms.weapon = pose.weapon;
        return arms;
    };
    return {arms(record.at("bare")), arms(record.at("armed")), handNamed(record.at("hand")), record.at("loose")};
}

std::map<std::string, JsonFile> readFamilies(const std::string& root)
{
    // The map sorts by file name, so families load in the same order whatever order the folder
    // lists them in.
    std::map<std::string, JsonFile> families;
    for (const auto& file : std::filesystem::directory_iterator(root + "/content/figures/acts"))
        if (file.path().extension() == ".json") families.emplace(file.path().stem(), file.path());
    return families;
}

Cast::Cast(const std::string& root) : shapes_(std::make_unique<Shapes>(JsonFile(root + "/content/figures/shapes.json")))
{
    const auto addPose = [this](const std::string& name, const json& record) {
        // Poses of all families share one set of names with poses.json. The test must come before
        // poses_[name], which would itself create the entry.
        if (poses_.contains(name)) throw std::runtime_error("there are two poses \"" + name + "\"");
        change(poses_[name], record);
    };
    JsonFile(root + "/content/figures/poses.json").each("", addPose);
    for (const auto& [name, family] : readFamilies(root)) family.each("poses", addPose);
    JsonFile(root + "/content/figures/gestures.json").each("", [this](const std::string& name, const json& record) {
        gestures_[name] = readGesture(record);
    });
    JsonFile(root + "/content/roster.json").each("", [this](const std::string& id, const json& record) {
        Fighter fighter{id, record.at("en"), record.at("zh"), record.at("theme"), record.at("series"),
            rgb(record.at("color").get<std::string>()), {}};
        drawings::Theme::named(fighter.theme);
        const json& first = record.at("look");
        fighter.forms.push_back(look(first));
        for (const json& changes : record.at("forms")) {
            // Each form starts from the first look, not from the form before it. update() replaces
            // top-level values whole: a form with its own "manner" loses every manner number of
            // the first look.
            json form = first;
            form.update(changes);
            fighter.forms.push_back(look(form));
        }
        fighters_.push_back(std::move(fighter));
    });
}

// Defined here, where Shapes is complete: the header just declares it, and unique_ptr needs the
// full type to delete it.
Cast::~Cast() = default;

const Cast& Cast::of(const std::string& root)
{
    // The root of the first successful call counts; later calls get the same Cast whatever they
    // pass. If the constructor throws, the next call tries again.
    static const Cast cast(root);
    return cast;
}

const Fighter& Cast::fighter(std::string_view id) const
{
    for (const Fighter& fighter : fighters_)
        if (fighter.id == id) return fighter;
    throw std::runtime_error("content/roster.json has no " + std::string(id));
}

const Gesture* Cast::gesture(std::string_view name) const
{
    const auto found = gestures_.find(name);
    return found == gestures_.end() ? nullptr : &found->second;
}

const Pose& Cast::pose(std::string_view name) const
{
    const auto found = poses_.find(name);
    if (found == poses_.end()) throw std::runtime_error("there is no pose \"" + std::string(name) + "\"");
    return found->second;
}
