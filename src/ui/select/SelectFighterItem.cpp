/*
 * Builds a cell's clip and adds the face if there is one. It keeps plain pointers to both records,
 * which must outlive the cell.
 */
#include "ui/select/SelectFighterItem.h"
#include "ctrl/AssetManager.h"
#include "utils/ResUtils.h"

SelectFighterItem::SelectFighterItem(const FighterVO* fighterData, const SelectCharListItemVO* selectData)
    : fighterData(fighterData), selectData(selectData), ui_(ResUtils::I().createDisplayObject(ResUtils::select, "slt_item_mc"))
{
    if (auto face = AssetManager::I().getFighterFace(fighterData)) ui_->child<Container>("ct")->add(face);
}
