/*
 * Loads the drawing data of all figures from one JSON file into tables keyed by name. The `Shapes`
 * constructor walks the file section by section, and the static converters above it turn raw
 * arrays into outlines, hair strands and strokes. Most records are plain arrays, so the order of
 * the numbers in the file must match the order of the struct's fields. Colour words are taken
 * apart and strokes are measured here, during loading, so drawing code can index the points of a
 * stroke without checking them again.
 */
#include "studio/draw/Shapes.h"
#include "platform/core/Nearest.h"
#include "studio/Source.h"
#include <algorithm>
#include <stdexcept>

using nlohmann::json;

ColourWord::ColourWord(const std::string& word)
{
    static const std::map<std::string, Colour> always{
        {"ink", ink}, {"white", {.97, .95, .91}}, {"cuff", {.93, .90, .83}}, {"steel", {.84, .89, .97}}};
    static const std::vector<std::string> ofLook{
        "skin", "hair", "eye", "top", "under", "legs", "acc", "boot", "metal", "glove", "pad"};
    // "acc-0.5" splits at index 3 into the name "acc" and the amount -0.5; the sign stays with the
    // number for `stod`. Without a sign the whole word is the name and the amount stays 0.
    const size_t sign = word.find_first_of("+-");
    name = word.substr(0, sign);
    if (sign != word.npos) amount = std::stod(word.substr(sign));
    // An empty name is the mark of a fixed colour, so both fixed cases must clear it. The amount
    // is kept in either case.
    if (const auto known = always.find(name); known != always.end())
        fixed = known->second, name.clear();
    else if (name.starts_with('#'))
        fixed = rgb(name), name.clear();
    else if (std::ranges::count(ofLook, name) == 0)
        refuseName("colour", name, ofLook);
}

static Outline outline(const json& points)
{
    Outline result;
    // The third entry counts by its presence, not its value: [3, 4, 0] sets the flag just as [3,
    // 4, 1] does.
    for (const json& point : points) result.push_back({point.at(0), point.at(1), point.size() > 2});
    return result;
}

static std::vector<Outline> strands(const json& list)
{
    std::vector<Outline> result;
    for (const json& s : list) result.push_back(lock(s.at(0), s.at(1), s.at(2), s.at(3), s.at(4), s.at(5)));
    return result;
}

static Stroke stroke(const json& record)
{
    static const std::map<std::string, Stroke::Kind> kinds{
        {"shape", Stroke::Shape}, {"flat", Stroke::Flat}, {"line", Stroke::Line}, {"dot", Stroke::Dot},  {"locks", Stroke::Locks},
        {"clip", Stroke::Clip},   {"end", Stroke::End},   {"hoop", Stroke::Hoop}, {"glaze", Stroke::Glaze}};
    Stroke result{lookUp("stroke", record.at(0), kinds), ColourWord(record.at(1)), record.at(2), {}, {}};
    // The least count of numbers in each point of a stroke, by kind; more are accepted.
    const size_t needed = result.kind == Stroke::Dot ? 4 : result.kind == Stroke::Locks ? 5 : 2;
    for (const json& point : record.at(3))
        if (result.points.emplace_back(point).size() < needed) throw std::runtime_error(point.dump() + " has too few numbers");
    // Only `End` may come without points.
    if (result.points.empty() && result.kind != Stroke::End) throw std::runtime_error("a stroke has no points");
    if (record.size() > 4) {
        const json& light = record.at(4);
        if (light.contains("sh")) result.shading.x = light["sh"].at(0), result.shading.y = light["sh"].at(1);
        // `value` falls back on what the field already holds, so a key left out keeps the default
        // of `Shading`.
        result.shading.dark = light.value("dark", result.shading.dark);
        result.shading.lit = light.value("lit", result.shading.lit);
        if (light.contains("cut")) result.shading.cut = light["cut"].get<double>();
    }
    return result;
}

Shapes::Shapes(const JsonFile& file)
{
    file.each("build", [&](const std::string& name, const json& b) {
        builds[name] = {b.at(0), b.at(1), b.at(2), b.at(3), b.at(4), b.at(5), b.at(6), b.at(7)};
    });
    file.each("face", [&](const std::string& name, const json& points) { faces[name] = outline(points); });
    file.each("nose", [&](const std::string& name, const json& points) { noses[name] = outline(points); });
    file.each("eyes", [&](const std::string& name, const json& e) { eyes[name] = {e.at(0), e.at(1)}; });
    file.each("hair", [&](const std::string& name, const json& h) {
        // The entry is stored first and the puffs are added through the reference, which a
        // std::map keeps valid.
        Hair& style = hair[name] = {h.at("cap") != 0, strands(h.at("back")), strands(h.at("front")), {}};
        for (const json& puff : h.value("puffs", json::array())) style.puffs.push_back({puff.at(0), puff.at(1), puff.at(2)});
    });
    file.each("weapon", [&](const std::string& name, const json& w) {
        // A null grip becomes an empty optional, which stays distinct from a grip at 0.
        weapons[name] = {w.at(0), w.at(1).is_null() ? std::nullopt : std::optional<double>(w.at(1)), w.at(2)};
    });
    file.each("shapes", [&](const std::string& name, const json& strokes) {
        // The entry appears with its first stroke, so a name with an empty list is not in `parts`
        // at all.
        for (const json& record : strokes) parts[name].push_back(stroke(record));
    });
}
