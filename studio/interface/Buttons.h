#pragma once
#include <cairo.h>

/// The signs of the commands, the same on the touch pads and in the move list.
struct CommandSign {
    const char *name, *chinese, *english;
    unsigned colour;
};
inline constexpr CommandSign attackSign{"attack", "攻", "ATTACK", 0xff6a4d}, jumpSign{"jump", "跳", "JUMP", 0x3cc48a},
    dashSign{"dash", "冲", "DASH", 0x35a7f0}, skillSign{"skill", "技", "SKILL", 0xa45cf0},
    superSign{"spskill", "大", "SUPER", 0xffb52e}, specialSign{"special", "特", "SPECIAL", 0xf0609a},
    transformSign{"drevai", "变", "FORM", 0xc8283c}, okSign{"ok", "定", "OK", 0x3cc48a},
    cancelSign{"cancel", "返", "BACK", 0x7a6a9a};

/// A round button about (0, 0). Small ones carry the Chinese sign alone.
void drawButton(cairo_t* c, const CommandSign& sign, double radius);
/// A thick arrow about (0, 0) that points up when `turn` is 0, to the right at 90.
void drawDirection(cairo_t* c, double turn, double size);
