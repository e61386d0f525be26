#pragma once
#include "data/FighterModel.h"

/// All assist characters by id. No file lists any yet.
class AssisterModel {
public:
    static AssisterModel& I();

    void initByXML(const pugi::xml_node& root) { assisters_.initByXML(root); }
    const std::map<std::string, Ref<FighterVO>>& getAllAssisters() const { return assisters_.getAllFighters(); }
    FighterVO* getAssister(const std::string& id) const { return assisters_.getFighter(id); }

private:
    FighterModel assisters_;
};
