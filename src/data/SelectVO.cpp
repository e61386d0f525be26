/*
 * Lists, sets and prints one side's picks, with the three slots kept in order.
 */
#include "data/SelectVO.h"
#include <nlohmann/json.hpp>

std::vector<std::string> SelectVO::getSelectFighters() const
{
    std::vector<std::string> picked = getFighters();
    std::erase(picked, "");
    return picked;
}

void SelectVO::setFighters(const std::vector<std::string>& ids)
{
    // A list shorter than three throws std::out_of_range; ids after the third are ignored.
    fighter1 = ids.at(0);
    fighter2 = ids.at(1);
    fighter3 = ids.at(2);
}

std::string SelectVO::toString() const
{
    const nlohmann::json picks{{"fighter1", fighter1}, {"fighter2", fighter2}, {"fighter3", fighter3}, {"fuzhu", fuzhu}};
    return nlohmann::json{{"select", picks}}.dump();
}
