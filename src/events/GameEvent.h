#pragma once
#include "platform/core/Signal.h"
#include <array>
#include <string>
#include <vector>

/// The moments of the game that other parts may want to know of, and the bus on which they are told.
class GameEvent {
public:
    enum Type {
        SCORE_UPDATE,
        PAUSE_GAME,             ///< by the player
        RESUME_GAME,
        MOVE_LIST_OPENED,
        MOVE_LIST_CLOSED,       ///< by its own button: a pause that ends takes it along
        LOAD_GAME_COMPLETE,
        GAME_START,             ///< a match has been built
        ROUND_START,            ///< every round after the first
        ROUND_END,
        GAME_END,               ///< a fight outside arcade is over
        GAME_OVER,
        GAME_PASS_ALL,
        SELECT_FIGHTER_STEP,    ///< one of two players has picked: `param` holds three ids, empty where the mode has no pick
        SELECT_FIGHTER_FINISH,
        SELECT_FIGHTER_INDEX,   ///< a fight is loaded, and waits to be started
        START_LOAD_FIGHTER,
        FINISH_LOAD_FIGHTER,
        TYPES
    };
    const Type type;
    const std::vector<std::string>& param;

    /// Returns after every listener has run.
    static void dispatchEvent(Type type, const std::vector<std::string>& param = {}) { bus_[type](GameEvent{type, param}); }
    /// One listener for each owner and type.
    static void addEventListener(Type type, const void* owner, std::function<void(const GameEvent&)> listener)
    {
        bus_[type].add(owner, std::move(listener));
    }
    static void removeEventListener(Type type, const void* owner) { bus_[type].remove(owner); }

private:
    GameEvent(Type type, const std::vector<std::string>& param) : type(type), param(param) {}
    inline static std::array<Signal<const GameEvent&>, TYPES> bus_;
};
