#pragma once

/// Who asks: the menus, or the player of one side.
enum class GameInputType { MENU, P1, P2, count };
