/*
 * Shows one map of the model's list and keeps its index in curId_. Stepping goes through
 * showMap(), which wraps the index and refreshes picture and name together; select() writes the
 * shown map's id to the game data and then tells the caller.
 */
#include "ui/select/MapSelectUI.h"
#include "GameConfig.h"
#include "ctrl/AssetManager.h"
#include "data/GameData.h"
#include "data/MapModel.h"
#include "ui/GameUI.h"
#include "ui/UIUtils.h"
#include "utils/ResUtils.h"

MapSelectUI::MapSelectUI() : mapmc_(ResUtils::I().createDisplayObject(ResUtils::select, "select_map_mc"))
{
    mapmc_->x = (GameConfig::GAME_SIZE.x - mapmc_->child("bg")->width()) / 2;
    mapmc_->y = GameConfig::GAME_SIZE.y * 0.25;
    mapmc_->child("ct")->x -= 2;
    add(mapmc_);

    // Otherwise txt_ stays null, which showMap() checks.
    if (GameUI::SHOW_CN_TEXT) {
        auto plate = ResUtils::I().createDisplayObject(ResUtils::select, "select_map_txt_mc");
        txt_ = makeRef<TextField>();
        txt_->fieldWidth = plate->width();
        UIUtils::formatText(txt_, {.size = 14, .align = TextFormat::Align::Centre, .rimColour = 0, .rim = 3});
        UIUtils::centre(plate);
        plate->y = GameConfig::GAME_SIZE.y - plate->height() - 35;
        plate->add(txt_);
        add(plate);
    }
    showMap(0);
}

void MapSelectUI::select(const std::function<void()>& back)
{
    auto& maps = MapModel::I().getAllMaps();
    // With no maps nothing is chosen: back isn't called and enabled stays as it was.
    if (maps.empty()) return;
    GameData::I().selectMap = maps[curId_]->id;
    // Before the callback, so that whatever back sets is kept.
    enabled = false;
    back();
}

void MapSelectUI::showMap(int id)
{
    auto& maps = MapModel::I().getAllMaps();
    if (maps.empty()) return;
    const int count = int(maps.size());
    // Wraps one step past either end: of 5 maps, -1 becomes 4 and 5 becomes 0.
    curId_ = (id + count) % count;
    auto* ct = mapmc_->child<Container>("ct");
    ct->removeAll();
    if (auto picture = AssetManager::I().getMapPic(maps[curId_])) ct->add(picture);
    if (txt_) txt_->setText(maps[curId_]->name);
}
