#pragma once
#include "interfaces/IGameInput.h"
#include "pel/utils/Record.h"
#include <string>

/// One control of a game controller, and the direction in which it counts as pressed.
struct JoyStickSetVO {
    int id = 0;
    double value = 1;
    bool operator==(const JoyStickSetVO&) const = default;

    static constexpr auto fields() { return std::tuple(Field{"id", &JoyStickSetVO::id}, Field{"value", &JoyStickSetVO::value}); }
    bool isDown(double position) const { return value > 0 ? position > 0.5 : value < 0 && position < -0.5; }
};

/// Which control does what.
class JoyStickConfigVO {
public:
    std::string deviceId;                   ///< the controller; empty for none
    bool deviceIsSet = false;               ///< chosen by the player: never replaced by itself
    // The stick, beside the four keys
    JoyStickSetVO up2{1, 0.5}, down2{1, -0.5}, left2{0, -0.5}, right2{0, 0.5};
    JoyStickSetVO up{16}, down{17}, left{18}, right{19};
    JoyStickSetVO attack{6}, jump{4}, dash{5}, skill{7}, superSkill{9}, special{8}, drevai{10};
    JoyStickSetVO back{12}, select{13};     ///< both go back; menus confirm with `jump`

    static constexpr auto fields()
    {
        using Map = JoyStickConfigVO;
        return std::tuple(Field{"deviceId", &Map::deviceId}, Field{"deviceIsSet", &Map::deviceIsSet}, Field{"up2", &Map::up2},
                          Field{"down2", &Map::down2}, Field{"left2", &Map::left2}, Field{"right2", &Map::right2},
                          Field{"up", &Map::up}, Field{"down", &Map::down}, Field{"left", &Map::left},
                          Field{"right", &Map::right},
                          Field{"attack", &Map::attack}, Field{"jump", &Map::jump}, Field{"dash", &Map::dash},
                          Field{"skill", &Map::skill}, Field{"superSkill", &Map::superSkill}, Field{"special", &Map::special},
                          Field{"drevai", &Map::drevai}, Field{"back", &Map::back}, Field{"select", &Map::select});
    }
};
