/*
 * Writes the XML lists in config/ from the roster, the tunes, the arcade plan, the maps and the
 * movies that exist. Each product pairs a file name and a root element with a function that fills
 * it, and builds its document only when it is made. Fighters, grid and ladders start from the same
 * sorted list of those who have a movie, so the three agree on who is in the game. A tune without
 * a score throws while the document is being filled, before that file is saved.
 */
#include "studio/world/Configuration.h"
#include "studio/Source.h"
#include "studio/world/Ladder.h"
#include "studio/world/Maps.h"
#include <algorithm>
#include <filesystem>
#include <pugixml.hpp>
#include <stdexcept>

namespace {
/// The fighters that have a movie, by number.
std::vector<const Fighter*> fighters(const std::string& root)
{
    // The result points into the Cast, which has to outlive it.
    std::vector<const Fighter*> present;
    const std::vector<std::string> movies = fighterMovies(root);
    for (const Fighter& fighter : Cast::of(root).fighters())
        if (std::find(movies.begin(), movies.end(), fighter.id) != movies.end()) present.push_back(&fighter);
    // Compared as text, so ids need equally many digits: "M10" would come before "M9". This order
    // decides the places in the grid, the two defaults and the order in which the ladders deal out
    // opponents.
    std::sort(present.begin(), present.end(), [](const Fighter* a, const Fighter* b) { return a->id < b->id; });
    return present;
}

/// "m001" for "M001".
std::string gameId(std::string id)
{
    // Replaces the first letter whatever it is, so the id must not be empty. Movie files keep the
    // id as the roster has it.
    id[0] = 'm';
    return id;
}

// Returns the new child, so that calls can be nested. A pugi node is only a handle into the
// document: it is passed by value, and changes still reach the tree.
pugi::xml_node add(
    pugi::xml_node parent, const char* name, const std::vector<std::pair<const char*, std::string>>& attributes = {})
{
    pugi::xml_node node = parent.append_child(name);
    for (const auto& [key, value] : attributes) node.append_attribute(key) = value.c_str();
    return node;
}

/// Of a fighter or a map, in both scripts.
std::string nameOf(const auto& named) { return named.chinese + "  " + named.english; }

std::string musicFile(const std::string& root, const std::string& tune)
{
    const std::string score = "content/music/" + tune + ".abc";
    // The .ogg is rendered from the score of the same name; without this check the list could name
    // a file that has no source.
    if (!std::filesystem::exists(root + "/" + score)) throw Mistake(score + " is missing");
    return "assets/bgm/" + tune + ".ogg";
}

/// By fighter or theme.
std::map<std::string, std::string> readTunes(const std::string& root)
{
    std::vector<std::string> scores, owners;
    for (const auto& file : std::filesystem::directory_iterator(root + "/content/music"))
        if (file.path().extension() == ".abc") scores.push_back(file.path().stem());
    // Both a fighter's id and his theme may own a tune, and both end up as keys of the same map.
    for (const Fighter& fighter : Cast::of(root).fighters()) owners.insert(owners.end(), {fighter.id, fighter.theme});

    std::map<std::string, std::string> tunes;
    const JsonFile given(root + "/content/tunes.json");
    given.each("", [&](const std::string& tune, const nlohmann::json& list) {
        given.checkName("tune", tune, scores);
        for (const std::string owner : list) {
            given.checkName("fighter or theme", owner, owners);
            // Turns the file round: it lists owners under each tune, while listFighters looks for
            // the tune of an owner. An owner listed under two tunes keeps the one visited last.
            tunes[owner] = tune;
        }
    });
    return tunes;
}

void listFighters(const std::string& root, pugi::xml_node list)
{
    const std::map<std::string, std::string> tunes = readTunes(root);

    for (const Fighter* fighter : fighters(root)) {
        const std::string id = gameId(fighter->id), face = "assets/face/" + id;
        pugi::xml_node node =
            add(list, "fighter", {{"id", id}, {"name", nameOf(*fighter)}, {"comic_type", std::to_string(fighter->series)}});
        add(node, "file", {{"url", "assets/fighter/" + fighter->id + ".mov"}, {"startFrame", "1"}});
        add(node, "face", {{"url", face + ".png"}, {"big_url", face + "_big.png"}, {"bar_url", face + "_bar.png"}});
        pugi::xml_node contact = add(node, "contact");
        add(contact, "friend");
        add(contact, "enemy");
        // A tune under the fighter's own id goes before that of his theme, and the rate tells them
        // apart: 80 for his own, 20 for the shared one. With neither, the node gets no bgm at all.
        const bool own = tunes.contains(fighter->id);
        if (const auto tune = tunes.find(own ? fighter->id : fighter->theme); tune != tunes.end())
            add(node, "bgm", {{"url", musicFile(root, tune->second)}, {"rate", own ? "80" : "20"}});
    }
}

void listGrid(const std::string& root, pugi::xml_node select)
{
    constexpr int columns = 15, step = 51;                              // pixels from cell to cell
    add(add(select, "stage_setting"), "layout",
        {{"x", "0"}, {"y", "0"}, {"width", "800"}, {"height", "600"}, {"top", "410"}, {"bottom", "20"}, {"left", "15"},
            {"right", "15"}});
    const auto present = fighters(root);
    // Must come before the defaults below, which read present[0] and present[firstRow - 1].
    if (present.empty()) throw std::runtime_error("there is no fighter to choose");
    // The second default is the last fighter of the first row: number 15 of 20, or number 4 of 4.
    // With a single fighter both defaults are the same.
    const int count = int(present.size()), firstRow = std::min(count, columns);
    pugi::xml_node grid =
        add(select, "char_list", {{"p1Default", gameId(present[0]->id)}, {"p2Default", gameId(present[firstRow - 1]->id)}});
    for (int first = 0; first < count; first += columns) { // every row has all columns; a short one stands in the middle
        // With 20 fighters the second row has here = 5 and before = 5, so columns 5 to 9 are
        // filled, from present[15] on.
        const int here = std::min(columns, count - first), before = (columns - here) / 2;
        pugi::xml_node row = add(grid, "row");
        // An odd number of empty cells can't be split evenly. With 4 fighters in a row 11 cells
        // stay empty, 5 before and 6 behind, and the row moves right by half a cell, 51 / 2 = 25
        // pixels.
        if ((columns - here) % 2) row.append_attribute("offset") = (std::to_string(step / 2) + ",0").c_str();
        for (int column = 0; column < columns; ++column) {
            pugi::xml_node item = add(row, "item");
            // The other cells stay as empty items, so that each row keeps its 15 columns.
            if (column >= before && column < before + here) item.text() = gameId(present[first + column - before]->id).c_str();
        }
    }
    add(select, "assist_list");
}

void listMaps(const std::string& root, pugi::xml_node list)
{
    for (const Map& map : maps()) {
        pugi::xml_node node = add(list, "map", {{"id", map.id}, {"name", nameOf(map)}});
        add(node, "file", {{"url", "assets/map/" + map.id + ".mov"}});
        add(node, "img", {{"url", "assets/map/" + map.id + ".png"}});
        add(node, "bgm", {{"url", musicFile(root, map.music)}});
    }
}

void listStages(const std::string& root, pugi::xml_node list)
{
    // The JSON writer gives the shortest text that reads back as the same number, with ".0" on
    // whole ones, which is cut off: 1.0 becomes "1", 0.85 stays "0.85".
    const auto shortest = [](double value) {
        std::string text = nlohmann::json(value).dump();
        return text.ends_with(".0") ? text.substr(0, text.size() - 2) : text;
    };
    for (const Ladder& ladder : ladders(root, fighters(root))) {
        pugi::xml_node design = add(list, "design", {{"comicType", std::to_string(ladder.series)}, {"gameMode", "1"}});
        for (const Ladder::Stage& stage : ladder.stages) {
            std::string opponents;
            // Joined by commas without spaces, such as "m001,m002". A ladder gives each stage at
            // least one opponent, so the attribute isn't left empty.
            for (const std::string& id : stage.opponents) opponents += (opponents.empty() ? "" : ",") + gameId(id);
            add(design, "stage",
                {{"fighter", opponents}, {"map", stage.map}, {"hpRate", shortest(stage.health)},
                    {"attackRate", shortest(stage.attack)}});
        }
    }
}

// Takes a root it has no use for, because the table of lists below needs the same signature for
// all its functions.
void listSounds(const std::string&, pugi::xml_node list)
{
    const auto files = [&](const char* kind, const char* folder, std::initializer_list<const char*> names) {
        pugi::xml_node node = add(list, kind, {{"path", folder}});
        for (const char* name : names) add(node, "item").text() = name;
    };
    files("bgm", "assets/bgm", {"loading.ogg", "op.ogg", "select.ogg", "continue.ogg", "back.ogg"});
    files("sound", "assets/sounds", {"step1.wav", "step2.wav", "step3.wav"});
}
}

std::vector<Product> configurationProducts(const std::string& root)
{
    struct List {
        const char *file, *element;
        void (*fill)(const std::string&, pugi::xml_node);
    };
    std::vector<Product> products;
    // The table lasts only as long as the loop, while a product may be made later. Each closure
    // therefore copies its pointers, which stay good because they lead to string literals and
    // functions.
    for (const auto& [file, element, fill] :
        {List{"fighter", "fighter_config", listFighters}, {"select", "select_config", listGrid}, {"map", "map_config", listMaps},
            {"mission", "mession", listStages}, {"preload", "preload", listSounds}})
        products.push_back({std::string("config/") + file + ".xml",
            {"movies", "content/roster.json", "content/tunes.json", "content/arcade.json", "content/music", "studio/world",
                "studio/draw"},
            [=, element = element, fill = fill](const std::string& path) {
                pugi::xml_document document;
                fill(root, document.append_child(element));
                // save_file reports failure by its result and doesn't throw, so the exception has
                // to be made here.
                if (!document.save_file(path.c_str(), "  ")) throw std::runtime_error("can't be written");
            }});
    return products;
}
