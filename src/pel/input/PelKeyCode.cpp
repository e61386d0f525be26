#include "pel/input/PelKeyCode.h"

std::string PelKeyCode::code2name(unsigned code)
{
    if ((code >= '0' && code <= '9') || (code >= 'A' && code <= 'Z')) return std::string(1, char(code));
    if (code >= 96 && code <= 105) return "Num" + std::to_string(code - 96);
    switch (code) {
    case 33: return "PAGEUP";
    case 34: return "PAGEDOWN";
    case 35: return "END";
    case 36: return "HOME";
    case 37: return "LEFT";
    case 38: return "UP";
    case 39: return "RIGHT";
    case 40: return "DOWN";
    case 45: return "INSERT";
    case 46: return "DELETE";
    default: return "";
    }
}
