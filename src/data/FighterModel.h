#pragma once
#include "data/FighterVO.h"
#include <map>

/// All fighters by id.
class FighterModel {
public:
    static FighterModel& I();

    /// False when the file lists none.
    bool initByXML(const pugi::xml_node& root);
    const std::map<std::string, Ref<FighterVO>>& getAllFighters() const { return fighters_; }
    /// Null when there is none.
    FighterVO* getFighter(const std::string& id) const;

private:
    std::map<std::string, Ref<FighterVO>> fighters_;
};
