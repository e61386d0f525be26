/*
 * Turns rows of names into two XML documents, one of fighters and one of the select grid, and
 * feeds them to the game's own models in that order.
 */
#include "harness/Cast.h"
#include "data/FighterModel.h"
#include "data/GameData.h"
#include <pugixml.hpp>

void showCast(const std::vector<std::vector<std::string>>& rows)
{
    // The first fighter known so far lends its file and faces, so there has to be at least one.
    const Ref<FighterVO> real = FighterModel::I().getAllFighters().begin()->second;
    pugi::xml_document fighters, grid;
    for (auto& names : rows) {
        auto row = grid.append_child("row");
        for (auto& name : names) {
            row.append_child("item").text() = name.c_str();
            // A gap still takes its place in the grid, but gets no fighter.
            if (name.empty()) continue;
            auto fighter = fighters.append_child("fighter");
            fighter.append_attribute("id") = name.c_str();
            fighter.append_attribute("name") = name.c_str();
            fighter.append_child("file").append_attribute("url") = real->fileUrl.c_str();
            auto face = fighter.append_child("face");
            face.append_attribute("url") = real->faceUrl.c_str();
            face.append_attribute("big_url") = real->faceBigUrl.c_str();
        }
    }
    FighterModel::I().initByXML(fighters);
    GameData::I().config.select_config.charList.initByXML(grid);
}

std::vector<std::vector<std::string>> crowd(int fighters)
{
    constexpr int COLUMNS = 15;
    std::vector<std::vector<std::string>> rows;
    for (int i = 0; i < fighters; ++i) {
        // 215 fighters make 14 full rows and a last one of 5.
        if (i % COLUMNS == 0) rows.emplace_back();
        const std::string number = std::to_string(i + 1);
        // Pads to three digits, 7 to "F007". The subtraction is unsigned, so the number must stay
        // below 1000.
        rows.back().push_back("F" + std::string(3 - number.size(), '0') + number);
    }
    return rows;
}
