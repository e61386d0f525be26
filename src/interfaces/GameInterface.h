#pragma once
#include "interfaces/IGameInterface.h"
#include <memory>

/// Holds the host. It has to be there before the settings are first asked for.
class GameInterface {
public:
    inline static std::unique_ptr<IGameInterface> instance;
    /// The title menu of a host that has none of its own.
    static std::vector<MenuEntry> getDefaultMenu();
};
