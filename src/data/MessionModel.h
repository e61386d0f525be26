#pragma once
#include "data/MessionVO.h"

/// The arcade ladders, and how far the player has come.
class MessionModel {
public:
    static MessionModel& I();

    int AI_LEVEL = 6;                       ///< every computer opponent plays at this level, 1 to 6

    /// False when the file lists none.
    bool initByXML(const pugi::xml_node& root);
    /// The first that fits, or null.
    MessionVO* getMession(int comicType, int gameMode) const;
    /// Null before the first `initMession` and after `reset`.
    MessionStageVO* getCurrentMessionStage() const { return stage_; }
    /// Puts the opponent and the map of the stage in play into the picks.
    void initMession();
    void reset();
    /// On to the next stage after a won fight.
    void messionComplete();
    bool missionAllComplete() const;

private:
    std::vector<Ref<MessionVO>> messions_;
    Ref<MessionVO> mession_;
    Ref<MessionStageVO> stage_;
    int stageId_ = 0;
};
