/*
 * Lists the fallback title menu; its first entry shows `ARCADE` but keeps the key `ACRADE`.
 */
#include "interfaces/GameInterface.h"

std::vector<MenuEntry> GameInterface::getDefaultMenu()
{
    return {{"ACRADE", "闯关模式", {}, "ARCADE"}, {"VS CPU", "电脑对战"}, {"VS PEOPLE", "玩家对战"}, {"TRAINING", "练习模式"},
            {"SETTING", "游戏设置"}, {"CREDITS", "关于制作组"}, {"MORE GAMES", "更多游戏"}};
}
