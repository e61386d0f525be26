#pragma once

/// Where the super-move gauges stand: beside the top bar, at the bottom of the screen, or, with AUTO, at the one or the other
/// by the camera's zoom.
enum class FightQiBarMode { AUTO, TOP, BOTTOM };
