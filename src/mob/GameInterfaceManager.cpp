/*
 * Gives the game this machine's menus, setting rows, save file, credits and input devices.
 * getGameInput names the devices of each role, and updateInputConfig sets up those same objects,
 * switching between local and network input by the LAN side. It therefore has to run again after a
 * change of keys or of side. Menu and setting rows depend on whether the stage has a keyboard or a
 * touch screen.
 */
#include "mob/GameInterfaceManager.h"
#include "data/GameData.h"
#include "interfaces/SettingRows.h"
#include "launch.h"
#include "mob/ctrls/LANGameCtrl.h"
#include "mob/input/InputManager.h"
#include "mob/screenpad/ScreenPadManager.h"
#include "mob/views/WebLink.h"
#include "platform/Device.h"
#include "platform/core/Log.h"
#include "platform/display/Stage.h"
#include "platform/files/Storage.h"
#include "ui/CreditsText.h"
#include "ui/GameUI.h"
#include "utils/URL.h"
#include <nlohmann/json.hpp>

namespace {
constexpr const char* SAVE_FILE = "gaxsave.sav";
}

ExtendConfig GameInterfaceManager::config;

void GameInterfaceManager::moreGames() { URL::website(); }

bool GameInterfaceManager::saveGame(const SaveObject& saved)
{
    const std::string text = saved.dump();
    trace("saveData " + text);
    return writeStored(SAVE_FILE, text);
}

std::optional<SaveObject> GameInterfaceManager::loadGame()
{
    // A missing file and an unreadable one both give an empty result; only the unreadable one is
    // logged.
    const auto text = readStored(SAVE_FILE);
    if (!text) return {};
    // Copying one nested without end would take all of the stack.
    const auto shallow = [](int depth, SaveObject::parse_event_t, SaveObject&) { return depth < 8; };
    // The callback drops values at depth 8 or deeper and keeps the rest. The last argument turns
    // off exceptions, so broken text gives a discarded value.
    auto saved = SaveObject::parse(*text, shallow, false);
    if (!saved.is_discarded()) return saved;
    trace(std::string(SAVE_FILE) + " cannot be understood");
    return {};
}

std::vector<Ref<IGameInput>> GameInterfaceManager::getGameInput(GameInputType type)
{
    const auto& devices = InputManager::I();
    switch (type) {
    case GameInputType::MENU: return {devices.screen_menu, devices.joy_menu, devices.key_menu, devices.arrows_menu};
    case GameInputType::P1:
        return {devices.screen_p1, devices.joy_p1, devices.key_p1, devices.arrows_p1, devices.socket_input_p1};
    // Every type but MENU and P1 ends here; side 2 gets neither the screen pad nor the joystick.
    default: return {devices.key_p2, devices.arrows_p2, devices.socket_input_p2};
    }
}

bool GameInterfaceManager::updateInputConfig()
{
    const auto& devices = InputManager::I();
    const auto& settings = GameData::I().config;
    devices.key_menu->setConfig(&settings.key_menu);
    devices.key_p1->setConfig(&settings.key_p1);
    devices.key_p2->setConfig(&settings.key_p2);
    devices.arrows_p1->leaveOut({&settings.key_p1});
    // Side 2's arrows are told to leave out the keys of both players, those of side 1 only his
    // own.
    devices.arrows_p2->leaveOut({&settings.key_p1, &settings.key_p2});

    const int lanSide = LANGameCtrl::I().side();
    // These lists contain the socket inputs too, so they are switched along with the local
    // devices. The loop over the sides has to follow, as it gives the socket inputs the opposite
    // state.
    for (const auto type : {GameInputType::MENU, GameInputType::P1, GameInputType::P2})
        for (const auto& device : getGameInput(type)) device->setEnabled(lanSide == 0);
    const std::vector<Ref<IGameInput>> nobody, player{          // either player's keys: the guest is told that he is 2P
        devices.screen_p1, devices.joy_p1, devices.key_p1, devices.key_p2, devices.arrows_p1};
    for (const int side : {1, 2}) {
        // For a guest, side 2, socketInput(2) reads the player's devices and socketInput(1) gets
        // an empty list, since the host plays that side.
        devices.socketInput(side).setInputers(side == lanSide ? player : nobody);
        devices.socketInput(side).setEnabled(lanSide != 0);
    }
    return true;
}

std::vector<MenuEntry> GameInterfaceManager::getGameMenu()
{
    std::vector<MenuEntry> menu{
        {"ACRADE", "闯关模式", {}, "ARCADE"},
        {"VS CPU", "电脑对战"},
        {"VS PEOPLE", "玩家对战"},
        {"LAN GAME", "联机对战", [] { LANGameCtrl::I().goLANGameState(); }},
        {"TRAINING", "练习模式"},
        {"SETTING", "游戏设置"},
        {"CREDITS", "关于制作组"},
        {"MORE GAMES", "更多游戏"},
        {"EXIT", "退出游戏", [] { GameUI::confrim("EXIT GAME", "退出游戏？", quit); }},
    };
    // The entry is found by its text, so this string must stay equal to the label in the list
    // above.
    if (!Stage::I().keyboard) std::erase_if(menu, [](const MenuEntry& entry) { return entry.txt == "VS PEOPLE"; });
    return menu;
}

std::vector<SettingEntry> GameInterfaceManager::getSettingMenu()
{
    static const std::vector<SettingEntry> keyboard{SettingRows::P1_KEY_SET, SettingRows::P2_KEY_SET}, touchPad{
        {"JOY SET", "按钮设置", {{"TYPE 1", "设定1", 0.0}, {"TYPE 2", "设定2", 1.0}}, "joyMode"},
        {"JOY ALPHA", "按钮透明度",
         {{"10%", "10%", 0.1}, {"30%", "30%", 0.3}, {"50%", "50%", 0.5}, {"70%", "70%", 0.7}, {"100%", "100%", 1.0}},
         "joyAlpha"}};
    std::vector<SettingEntry> rows{
        SettingRows::COM_LEVEL,
        SettingRows::LIFE,
        SettingRows::TIME,
        {"SCREEN MODE", "屏幕模式", {{"FILL", "拉伸", 0.0}, {"CENTER", "等比例", 1.0}}, "screenMode"},
        SettingRows::QUALITY,
    };
    // Both groups go in at the front, the keyboard last, so it ends up on top. A machine with both
    // shows the two key rows, the two touch rows and then the five common ones, nine in all.
    if (Stage::I().touchScreen) rows.insert(rows.begin(), touchPad.begin(), touchPad.end());
    if (Stage::I().keyboard) rows.insert(rows.begin(), keyboard.begin(), keyboard.end());
    return rows;
}

void GameInterfaceManager::applyConfig(const ConfigVO&)
{
    // The argument is not used. A launch object has to exist, since I() is null until then.
    launch::I()->updateSize();
    ScreenPadManager::reBuild();
}

Ref<Container> GameInterfaceManager::getCreadits(const std::string& credits)
{
    struct Link {
        const char *cn, *en, *url;
    };
    static constexpr Link links[]{{"游戏官网 : ", "website : ", URL::WEBSITE}, {"游戏论坛 : ", "bbs : ", URL::BBS}};
    auto display = makeRef<Container>();
    double y = 30;
    // Stacks the parts with a gap of 15: after a part 40 high at y 30, the next one stands at 85.
    // Without the credits text the first link moves up to 30.
    const auto addBelow = [&](const Ref<Node>& part) {
        part->x = 50;
        part->y = y;
        y += part->height() + 15;
        display->add(part);
    };
    if (!ENGLISH_VERSION) addBelow(creditsText(credits));
    for (auto& link : links) addBelow(makeRef<WebLink>(ENGLISH_VERSION ? link.en : link.cn, link.url));
    return display;
}
