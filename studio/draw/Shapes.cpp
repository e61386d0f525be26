#include "studio/draw/Shapes.h"
#include <nlohmann/json.hpp>
#include <stdexcept>

using nlohmann::json;

ColourWord::ColourWord(const std::string& word)
{
    static const std::map<std::string, Colour> always{
        {"ink", ink}, {"white", {.97, .95, .91}}, {"cuff", {.93, .90, .83}}, {"steel", {.84, .89, .97}}};
    const size_t sign = word.find_first_of("+-");
    name = word.substr(0, sign);
    if (sign != word.npos) amount = std::stod(word.substr(sign));
    if (const auto known = always.find(name); known != always.end())
        fixed = known->second, name.clear();
    else if (name.starts_with('#'))
        fixed = rgb(name), name.clear();
}

static Outline outline(const json& points)
{
    Outline result;
    for (const json& point : points) result.push_back({point[0], point[1], point.size() > 2});
    return result;
}

static std::vector<Outline> strands(const json& list)
{
    std::vector<Outline> result;
    for (const json& s : list) result.push_back(lock(s[0], s[1], s[2], s[3], s[4], s[5]));
    return result;
}

static Stroke stroke(const json& record)
{
    static const std::map<std::string, Stroke::Kind> kinds{
        {"shape", Stroke::Shape}, {"flat", Stroke::Flat}, {"line", Stroke::Line}, {"dot", Stroke::Dot},  {"locks", Stroke::Locks},
        {"clip", Stroke::Clip},   {"end", Stroke::End},   {"hoop", Stroke::Hoop}, {"glaze", Stroke::Glaze}};
    Stroke result{kinds.at(record[0]), ColourWord(record[1]), record[2], {}, {}};
    for (const json& point : record[3]) result.points.push_back(point.get<std::vector<double>>());
    if (record.size() > 4) {
        const json& light = record[4];
        if (light.contains("sh")) result.shading.x = light["sh"][0], result.shading.y = light["sh"][1];
        result.shading.dark = light.value("dark", result.shading.dark);
        result.shading.lit = light.value("lit", result.shading.lit);
        if (light.contains("cut")) result.shading.cut = light["cut"].get<double>();
    }
    return result;
}

Shapes::Shapes(const json& file)
{
    for (const auto& [name, b] : file.at("build").items()) builds[name] = {b[0], b[1], b[2], b[3], b[4], b[5], b[6], b[7]};
    for (const auto& [name, points] : file.at("face").items()) faces[name] = outline(points);
    for (const auto& [name, points] : file.at("nose").items()) noses[name] = outline(points);
    for (const auto& [name, e] : file.at("eyes").items()) eyes[name] = {e[0], e[1]};
    for (const auto& [name, h] : file.at("hair").items()) {
        Hair& style = hair[name] = {h.at("cap") != 0, strands(h.at("back")), strands(h.at("front")), {}};
        for (const json& puff : h.value("puffs", json::array())) style.puffs.push_back({puff[0], puff[1], puff[2]});
    }
    for (const auto& [name, w] : file.at("weapon").items())
        weapons[name] = {w[0], w[1].is_null() ? std::nullopt : std::optional<double>(w[1]), w[2]};
    for (const auto& [name, strokes] : file.at("shapes").items())
        for (const json& record : strokes) parts[name].push_back(stroke(record));
}
