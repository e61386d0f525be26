#pragma once
#include "platform/display/Clip.h"

class FighterVO;
struct SelectCharListItemVO;

/// A fighter's cell in the select grid.
class SelectFighterItem : public RefCounted {
public:
    SelectFighterItem(const FighterVO* fighterData, const SelectCharListItemVO* selectData);

    const FighterVO* const fighterData;
    const SelectCharListItemVO* const selectData;
    Clip* ui() const { return ui_; }
    Point place;                        ///< where the cell rests in its row

private:
    Ref<Clip> ui_;
};
