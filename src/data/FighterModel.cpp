/*
 * Turns the fighter elements of an XML file into records and finds them by id.
 */
#include "data/FighterModel.h"
#include <pugixml.hpp>

FighterModel& FighterModel::I()
{
    static FighterModel model;
    return model;
}

bool FighterModel::initByXML(const pugi::xml_node& root)
{
    fighters_.clear();
    for (auto& xml : root.children("fighter")) {
        auto fighter = makeRef<FighterVO>();
        fighter->initByXML(xml);
        // A later entry with the same id replaces the earlier one; one without an id is filed
        // under the empty string.
        fighters_[fighter->id] = fighter;
    }
    return !fighters_.empty();
}

FighterVO* FighterModel::getFighter(const std::string& id) const
{
    const auto found = fighters_.find(id);
    return found == fighters_.end() ? nullptr : found->second.get();
}
