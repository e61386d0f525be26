/*
 * Loads the arcade ladders and walks the player through one of them. initMession chooses the
 * ladder and writes the current stage into the picks of GameData; messionComplete moves the stage
 * number on and calls it again. The ladders must be loaded and player one's picks made before
 * that, and reset forgets the progress but keeps the ladders.
 */
#include "data/MessionModel.h"
#include "ctrl/GameLogic.h"
#include "data/FighterModel.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "platform/core/Log.h"
#include <pugixml.hpp>

MessionModel& MessionModel::I()
{
    static MessionModel model;
    return model;
}

bool MessionModel::initByXML(const pugi::xml_node& root)
{
    messions_.clear();
    for (auto& design : root.children("design")) {
        auto mession = makeRef<MessionVO>();
        mession->initByXML(design);
        // A ladder without stages is dropped, because initMession takes a stage from whichever it
        // gets.
        if (!mession->stageList.empty()) messions_.push_back(mession);
    }
    return !messions_.empty();
}

MessionVO* MessionModel::getMession(int comicType, int gameMode) const
{
    for (auto& mession : messions_)
        if (mession->comicType == comicType && mession->gameMode == gameMode) return mession;
    return nullptr;
}

void MessionModel::initMession()
{
    auto& data = GameData::I();
    const auto* fighter = FighterModel::I().getFighter(data.p1Select->fighter1);
    mession_ = getMession(fighter ? fighter->comicType : 0, GameMode::isTeamMode() ? 0 : 1);
    // When no ladder fits the first fighter's series and the mode, the first one loaded stands in.
    if (!mession_) mession_ = messions_.front();
    // The index is held to the last stage of the ladder.
    stage_ = mession_->stageList[std::min(size_t(stageId_), mession_->stageList.size() - 1)];

    if (!data.p2Select) data.p2Select = makeRef<SelectVO>();
    std::string* const picks[]{&data.p2Select->fighter1, &data.p2Select->fighter2, &data.p2Select->fighter3};
    const auto fighters = stage_->getFighters();
    for (size_t i = 0; i < std::min(fighters.size(), std::size(picks)); ++i) *picks[i] = fighters[i];
    data.p2Select->fuzhu = stage_->assister;
    data.selectMap = stage_->map;
    AI_LEVEL = data.config.AI_level;
    trace("p1:: " + data.p1Select->toString());
    trace("p2:: " + data.p2Select->toString());
}

void MessionModel::reset()
{
    stageId_ = 0;
    stage_ = nullptr;
    mession_ = nullptr;
    GameData::I().score = 0;
}

void MessionModel::messionComplete()
{
    if (missionAllComplete()) return trace("mission all over!!!");
    ++stageId_;
    initMession();
    if (GameMode::isAcrade()) GameLogic::addScoreByPassMission();
}

// With five stages this turns true at stageId_ 4, and also while no ladder is chosen.
bool MessionModel::missionAllComplete() const { return !mession_ || stageId_ + 1 >= int(mession_->stageList.size()); }
