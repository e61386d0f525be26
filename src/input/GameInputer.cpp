/*
 * Turns the state of devices into answers about held, new and buffered presses. Each player has a
 * list of devices and, for each action, a memory of which devices held it at the last question.
 * Questions with justDown 1 or 2 update that memory, and render() puts the listened ones every
 * frame. Set the devices before updateConfig(), which gives its maps only to those present.
 */
#include "input/GameInputer.h"
#include "MainGame.h"
#include "ctrl/GameRender.h"
#include "data/GameData.h"
#include "input/GameKeyInput.h"
#include "interfaces/GameInterface.h"
#include "platform/display/Stage.h"
#include <array>
#include <bitset>

namespace {
using Devices = std::bitset<32>;            ///< of a player, by their places
struct Key {
    // Shared by justDown 1 and 2: a press found by one is no longer new to the other.
    Devices wasDown;
    double reported = 0;                    ///< frames for which a buffered press is still told
    // Indexed by justDown itself, so place 0 stays unused.
    std::array<bool, 3> listened{};         ///< by `justDown`
};
struct Player {
    std::vector<Ref<IGameInput>> devices;
    std::array<Key, size_t(GameInputAction::count)> keys;
};
// In the order of GameInputType, which the array of maps in updateConfig() must follow.
std::array<Player, size_t(GameInputType::count)> players;

Player& playerOf(GameInputType type) { return players[size_t(type)]; }

template <class Call> void eachEnabledDevice(Call call)
{
    for (auto& player : players)
        for (auto& device : player.devices)
            if (device->enabled()) call(*device);
}

/// Those on which it is down.
Devices holding(const Player& player, GameInputAction action)
{
    Devices devices;
    for (size_t i = 0; i < player.devices.size(); ++i)
        devices[i] = player.devices[i]->enabled() && player.devices[i]->isDown(action);
    return devices;
}
}

void GameInputer::initlize()
{
    initInput();
    eachEnabledDevice([](IGameInput& device) { device.initlize(); });
    GameRender::add(&players, render);
}

void GameInputer::initInput()
{
    for (const auto type : {GameInputType::MENU, GameInputType::P1, GameInputType::P2}) {
        auto devices = GameInterface::instance->getGameInput(type);
        if (devices.empty()) devices.push_back(makeRef<GameKeyInput>());
        setInput(type, std::move(devices));
    }
}

void GameInputer::setInput(GameInputType type, std::vector<Ref<IGameInput>> devices)
{
    playerOf(type).devices = std::move(devices);
}

void GameInputer::updateConfig()
{
    auto& config = GameData::I().config;
    Stage::I().directions.clear();
    for (KeyConfigVO* keys : {&config.key_p1, &config.key_p2}) {
        keys->selects = {keys->attack};
        for (const unsigned key : {keys->up, keys->down, keys->left, keys->right}) Stage::I().directions.insert(int(key));
    }
    // Confirm keys and directions are already set by now, so they hold even when the host hands
    // out the maps.
    if (GameInterface::instance->updateInputConfig()) return;
    const KeyConfigVO* const maps[]{&config.key_menu, &config.key_p1, &config.key_p2};
    for (size_t i = 0; i < players.size(); ++i)
        for (auto& device : players[i].devices) device->setConfig(maps[i]);
}

void GameInputer::clearInput(PressMeaning most)
{
    eachEnabledDevice([most](IGameInput& device) { device.clear(most); });
    for (auto& player : players)
        for (size_t i = 0; i < player.keys.size(); ++i) {
            // Whatever is still held counts as seen, so it must be released and pressed again to
            // be new.
            player.keys[i].wasDown = holding(player, GameInputAction(i));
            player.keys[i].reported = 0;
        }
}

void GameInputer::listenKeys(GameInputType type, const std::vector<GameInputAction>& actions, int justDown)
{
    if (justDown != 1 && justDown != 2) return;
    // A new list replaces the former one for the same justDown instead of adding to it.
    unListenKeys(type, justDown);
    for (const auto action : actions) playerOf(type).keys[size_t(action)].listened[justDown] = true;
}

void GameInputer::unListenKeys(GameInputType type, int justDown)
{
    for (auto& key : playerOf(type).keys) key.listened[justDown] = false;
}

void GameInputer::render()
{
    for (size_t type = 0; type < players.size(); ++type) {
        auto& keys = players[type].keys;
        for (size_t action = 0; action < keys.size(); ++action) {
            // Counting down comes before asking, so a press found in this pass keeps its full
            // time.
            if (keys[action].reported > 0) --keys[action].reported;
            for (int justDown : {1, 2})
                if (keys[action].listened[justDown]) ask(GameInputType(type), GameInputAction(action), justDown);
        }
    }
}

bool GameInputer::ask(GameInputType type, GameInputAction action, int justDown)
{
    Player& player = playerOf(type);
    Key& key = player.keys[size_t(action)];
    // While input is off the set is empty and is remembered as such, so a key still held when
    // input returns counts as new.
    const Devices down = enabled ? holding(player, action) : Devices();
    if (justDown != 1 && justDown != 2) return down.any();
    // Compared device by device: held on device 0 and now pressed on device 1 gives 11 & ~01 = 10,
    // a new press although the action was already down.
    const bool newly = (down & ~key.wasDown).any();
    key.wasDown = down;
    if (justDown == 1) return newly;
    // If getFPS() gives 60, this is 6: the press is told in its own frame and the next five.
    if (newly) key.reported = JUST_DOWN_DELAY * MainGame::I().getFPS();
    return key.reported > 0;
}
