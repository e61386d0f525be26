/*
 * Checks how the game's tables are read from XML: the selection grid, the fighter and map lists,
 * and the ladders of arcade mode. The last two tests bring a Game to its title before they look at
 * the models, then feed the same shared models small tables of their own. Steps within a test
 * build on the state left by those before, so their order matters.
 */
#include "data/FighterModel.h"
#include "data/GameData.h"
#include "data/GameMode.h"
#include "data/MapModel.h"
#include "data/MessionModel.h"
#include "harness/Game.h"
#include "platform/files/Files.h"
#include <gtest/gtest.h>
#include <pugixml.hpp>
#include <set>
#include <sstream>

TEST(SelectGrid, CentresShortRowsAndAddsOffsets)
{
    const auto row = [](int cells) {
        std::string xml = "<row offset='10,5'>";
        for (int i = 0; i < cells; ++i) xml += i == 1 ? "<item offset='2,3'>b</item>" : "<item>a</item>";
        return xml + "</row>";
    };
    // The column is half the missing cells, rounded down, plus 1 for the second cell: 7 and 4 give
    // 1 + 1 = 2. The offset is the row's 10 plus the cell's 2; under a longest row of 7 another 25
    // is expected, under one of 8 none.
    struct Case {
        int longest, shorter;
        int column;                                 // of the shorter row's second cell
        double offset;                              // in pixels, to the right
    };
    for (const Case& given : {Case{7, 5, 2, 37}, Case{7, 4, 2, 37}, Case{8, 7, 1, 12}, Case{8, 6, 2, 12}}) {
        pugi::xml_document xml;
        ASSERT_TRUE(
            xml.load_string(("<char_list p1Default='b'>" + row(given.longest) + row(given.shorter) + "</char_list>").c_str()));
        SelectCharListConfigVO grid;
        grid.initByXML(xml.document_element());
        const auto& cell = grid.list[given.longest + 1];
        EXPECT_EQ(cell.x, given.column) << given.longest << " " << given.shorter;
        EXPECT_EQ(cell.offset, (Point{given.offset, 8})) << given.longest << " " << given.shorter;
        // Both rows hold a cell b, and the first one counts. No default is given for the second
        // player, hence the null.
        EXPECT_EQ(grid.p1Default(), &grid.list[1]);
        EXPECT_EQ(grid.p2Default(), nullptr);
    }
}

TEST(FighterList, GivesEverybodyMusicAndANameOfHisOwn)
{
    Game game;
    game.toTitle();
    // The fighter without music at the end proves that this message does appear when it should, so
    // its absence here means something.
    EXPECT_FALSE(game.traced("没有定义bgm!"));
    std::set<std::string> names;
    for (const auto& [id, fighter] : FighterModel::I().getAllFighters()) {
        EXPECT_TRUE(std::filesystem::exists(programFolder() / fighter->bgm)) << id;
        // A name may be written in several scripts with spaces between; each part must be unique,
        // among the maps as well, since they go into the same set.
        std::istringstream scripts(fighter->name);
        for (std::string name; scripts >> name;) EXPECT_TRUE(names.insert(name).second) << "two are called " << name;
    }
    for (const auto& map : MapModel::I().getAllMaps())
        EXPECT_TRUE(names.insert(map->name).second) << "two are called " << map->name;

    pugi::xml_document xml;
    ASSERT_TRUE(xml.load_string("<fighter id='mute'><file startFrame='1'/></fighter>"));
    FighterModel::I().initByXML(xml);
    EXPECT_TRUE(game.traced("mute 没有定义bgm!"));
}

TEST(ArcadeLadder, ServesEveryFighterAndRunsToItsEnd)
{
    Game game;
    game.toTitle();
    pugi::xml_document xml;
    ASSERT_TRUE(xml.load_string("<mession><design comicType='0' gameMode='1'>"
                                "<stage fighter='m001' map='a' hpRate='1.5'/><stage fighter='m002' map='b' hpRate='-1'/>"
                                "</design><design gameMode='0'><stage fighter='m004,m005'/></design>"
                                "<design comicType='1' gameMode='1'><stage fighter='m003,m006,m007' map='c'/></design>"
                                "</mession>"));
    auto& ladders = MessionModel::I();
    ladders.initByXML(xml.document_element());
    GameMode::currentMode = GameMode::SINGLE_ACRADE;
    auto& data = GameData::I();
    // A reference, so that changing comicType below changes the fighter the ladders look up
    // through p1Select.
    FighterVO& fighter = *FighterModel::I().getAllFighters().begin()->second;
    data.p1Select = makeRef<SelectVO>();
    data.p1Select->fighter1 = fighter.id;
    data.config.AI_level = 3;

    fighter.comicType = 0;
    ladders.reset();
    ladders.initMession();
    EXPECT_EQ(data.p2Select->fighter1 + data.selectMap, "m001a");
    EXPECT_EQ(ladders.getCurrentMessionStage()->hpRate, 1.5);
    EXPECT_EQ(ladders.AI_LEVEL, 3);
    ladders.messionComplete();
    EXPECT_EQ(data.p2Select->fighter1 + data.selectMap, "m002b");
    // The second stage says -1, which has to come out as the plain rate of 1.
    EXPECT_EQ(ladders.getCurrentMessionStage()->hpRate, 1);
    EXPECT_GT(data.score, 0);
    // True once the last stage is reached, before it is won.
    EXPECT_TRUE(ladders.missionAllComplete());

    fighter.comicType = 1;                          // another fighter after a continue: his ladder is shorter
    ladders.initMession();
    std::set<std::string> opponents;
    // If the three are equally likely, the chance that 100 draws miss one is below 1 in 10^16.
    for (int i = 0; i < 100; ++i, ladders.initMession()) opponents.insert(data.p2Select->fighter1);
    EXPECT_EQ(opponents, (std::set<std::string>{"m003", "m006", "m007"})) << "any of the stage's list may come";
    // No ladder has this type, so the first one for the mode serves, still at its second stage.
    fighter.comicType = 2;                          // nobody has thought of him
    ladders.initMession();
    EXPECT_EQ(data.p2Select->fighter1, "m002");

    GameMode::currentMode = GameMode::TEAM_ACRADE;
    fighter.comicType = 0;
    ladders.reset();
    EXPECT_EQ(data.score, 0);
    // The new team has two members, so this third must be cleared and not carried over.
    data.p2Select->fighter3 = "m009";               // from an earlier fight
    ladders.initMession();
    EXPECT_EQ(data.p2Select->getSelectFighters(), (std::vector<std::string>{"m004", "m005"}));
}
