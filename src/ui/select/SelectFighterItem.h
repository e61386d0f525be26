#pragma once
#include "platform/display/Clip.h"

class FighterVO;
class SelectCharListItemVO;

/// A fighter's cell in the select grid.
class SelectFighterItem : public RefCounted {
public:
    SelectFighterItem(const FighterVO* fighterData, const SelectCharListItemVO* selectData);
    void destory();

    const FighterVO* const fighterData;
    const SelectCharListItemVO* const selectData;
    Clip* ui() const { return ui_; }
    Point place;                        ///< where the cell rests in the grid

private:
    Ref<Clip> ui_;
};
