/*
 * Gives a key its name by trying the two digit ranges first, then the named keys, and leaving the
 * rest to `letterOn`.
 */
#include "pel/input/PelKeyCode.h"
#include "platform/input/Events.h"

std::string PelKeyCode::code2name(unsigned code)
{
    if (code >= '0' && code <= '9') return std::string(1, char(code));
    // Counted from the first key of the pad: KEY_NUMPAD_0 + 7 gives "Num7".
    if (code >= KEY_NUMPAD_0 && code <= KEY_NUMPAD_9) return "Num" + std::to_string(code - KEY_NUMPAD_0);
    switch (code) {
    case KEY_PAGE_UP: return "PAGEUP";
    case KEY_PAGE_DOWN: return "PAGEDOWN";
    case KEY_END: return "END";
    case KEY_HOME: return "HOME";
    case KEY_LEFT: return "LEFT";
    case KEY_UP: return "UP";
    case KEY_RIGHT: return "RIGHT";
    case KEY_DOWN: return "DOWN";
    case KEY_INSERT: return "INSERT";
    case KEY_DELETE: return "DELETE";
    default: return letterOn(int(code));
    }
}
