#include "data/SelectVO.h"
#include <nlohmann/json.hpp>

std::vector<std::string> SelectVO::getSelectFighters() const
{
    std::vector<std::string> picked{fighter1, fighter2, fighter3};
    std::erase(picked, "");
    return picked;
}

std::string SelectVO::toString() const
{
    const nlohmann::json picks{{"fighter1", fighter1}, {"fighter2", fighter2}, {"fighter3", fighter3}, {"fuzhu", fuzhu}};
    return nlohmann::json{{"select", picks}}.dump();
}
