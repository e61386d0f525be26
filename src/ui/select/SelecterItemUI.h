#pragma once
#include "data/SelectVO.h"
#include "input/GameInputType.h"
#include "ui/select/SelectBigFaceUI.h"
#include <functional>
#include <vector>

/// One side's cursor in the select grid, and its picks.
class SelecterItemUI : public RefCounted {
public:
    explicit SelecterItemUI(int playerType = 1);

    Ref<Clip> ui;
    Ref<SelectBigFaceUI> bigFace;
    const FighterVO* currentFighter = nullptr;
    int selectTimes = 0, selectTimesCount = 1;
    GameInputType inputType = GameInputType::P1;
    Ref<SelectVO> selectVO;
    int x = 0, y = 0;                   ///< column and row
    bool enabled = true;                ///< listens to its player

    bool selectFinish() const { return selectTimes >= selectTimesCount; }
    /// Takes all picks from elsewhere.
    void setCurrentSelect(const std::vector<std::string>& fighters);
    /// All three ids, empty where nothing is picked.
    std::vector<std::string> getCurrentSelectes() const;
    bool isSelected(const std::string& id) const;
    /// Picks the fighter under the cursor; calls back when the pick has been shown.
    void select(std::function<void()> back);
    void destory();
    /// The big face stays.
    void removeSelecter();
};
