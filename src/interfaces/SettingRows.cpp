/*
 * Defines the shared settings rows as constants, with English and Chinese labels. A row with
 * options also names the setting that receives the chosen value; the two key rows have no options
 * and so act as buttons.
 */
#include "interfaces/SettingRows.h"
#include "GameQuailty.h"

const SettingEntry SettingRows::P1_KEY_SET{"P1 KEY SET", "玩家1 按键设置"};
const SettingEntry SettingRows::P2_KEY_SET{"P2 KEY SET", "玩家2 按键设置"};

// The stored level runs from 1 to 6 in the order shown.
const SettingEntry SettingRows::COM_LEVEL{"COM LEVEL",
                                          "电脑等级",
                                          {{"VERY EASY", "非常简单", 1.0},
                                           {"EASY", "简单", 2.0},
                                           {"NORMAL", "正常", 3.0},
                                           {"HARD", "困难", 4.0},
                                           {"VERY HARD", "非常困难", 5.0},
                                           {"HELL", "地狱", 6.0}},
                                          "AI_level"};

// Stored as a factor, not a percentage: 200% becomes 2.0.
const SettingEntry SettingRows::LIFE{
    "LIFE",
    "生命值",
    {{"50%", "50%", 0.5}, {"100%", "100%", 1.0}, {"200%", "200%", 2.0}, {"300%", "300%", 3.0}, {"500%", "500%", 5.0}},
    "fighterHP"};

// Limits are stored in seconds, and the unlimited choice as -1, so readers must test for it before
// counting down.
const SettingEntry SettingRows::TIME{
    "TIME", "对战时间", {{"30s", "30秒", 30.0}, {"60s", "60秒", 60.0}, {"90s", "90秒", 90.0}, {"∞", "无限制", -1.0}}, "fightTime"};

const SettingEntry SettingRows::QUALITY{"QUALITY",
                                        "画质等级",
                                        {{"LOW", "低", GameQuailty::LOW},
                                         {"MEDIUM", "中", GameQuailty::MEDIUM},
                                         {"HIGH", "高", GameQuailty::HIGH},
                                         {"BEST", "最高", GameQuailty::BEST}},
                                        "quality"};
