#pragma once
#include "data/SelectVO.h"
#include "ui/select/SelectBigFaceUI.h"
#include <functional>

/// One side's cursor in the select grid, and its picks.
class SelecterItemUI : public RefCounted {
public:
    explicit SelecterItemUI(int playerType = 1);

    Ref<Clip> ui;
    Ref<SelectBigFaceUI> bigFace;
    const FighterVO* currentFighter = nullptr;
    int selectTimes = 0, selectTimesCount = 1;
    std::string inputType;
    SelectVO* selectVO = nullptr;
    int x = 0, y = 0;                   ///< column and row
    bool enabled = true;

    bool selectFinish() const { return selectTimes >= selectTimesCount; }
    std::vector<std::string> getCurrentSelectes() const;
    void setCurrentSelect(const std::vector<std::string>& fighters);
    bool isSelected(const std::string& id) const;
    /// Picks the fighter under the cursor; calls back when the pick has been shown.
    void select(std::function<void(SelecterItemUI*)> back);
    void moveTo(double x, double y);
    void destory();
    void removeSelecter();
};
