#include "platform/input/Events.h"
#include "platform/input/Input.h"
#include <utility>

static constexpr std::pair<SDL_Keycode, int> named[]{
    {SDLK_BACKSPACE, KEY_BACKSPACE}, {SDLK_TAB, KEY_TAB}, {SDLK_RETURN, KEY_ENTER}, {SDLK_KP_ENTER, KEY_ENTER},
    {SDLK_LSHIFT, KEY_SHIFT}, {SDLK_RSHIFT, KEY_SHIFT}, {SDLK_LCTRL, KEY_CONTROL}, {SDLK_RCTRL, KEY_CONTROL},
    {SDLK_LALT, KEY_ALT}, {SDLK_RALT, KEY_ALT}, {SDLK_PAUSE, 19}, {SDLK_CAPSLOCK, 20}, {SDLK_ESCAPE, KEY_ESCAPE},
    {SDLK_SPACE, KEY_SPACE}, {SDLK_PAGEUP, KEY_PAGE_UP}, {SDLK_PAGEDOWN, KEY_PAGE_DOWN},
    {SDLK_END, KEY_END}, {SDLK_HOME, KEY_HOME},
    {SDLK_LEFT, KEY_LEFT}, {SDLK_UP, KEY_UP}, {SDLK_RIGHT, KEY_RIGHT}, {SDLK_DOWN, KEY_DOWN},
    {SDLK_INSERT, KEY_INSERT}, {SDLK_DELETE, KEY_DELETE}, {SDLK_KP_0, KEY_NUMPAD_0},
    {SDLK_KP_MULTIPLY, 106}, {SDLK_KP_PLUS, 107}, {SDLK_KP_MINUS, 109}, {SDLK_KP_PERIOD, 110}, {SDLK_KP_DIVIDE, 111},
    {SDLK_SEMICOLON, 186}, {SDLK_EQUALS, 187}, {SDLK_COMMA, 188}, {SDLK_MINUS, 189}, {SDLK_PERIOD, 190}, {SDLK_SLASH, 191},
    {SDLK_BACKQUOTE, 192}, {SDLK_LEFTBRACKET, 219}, {SDLK_BACKSLASH, 220}, {SDLK_RIGHTBRACKET, 221}, {SDLK_QUOTE, 222}};

int keyCode(const SDL_Keysym& key)
{
    if (key.sym >= SDLK_a && key.sym <= SDLK_z) return key.sym - SDLK_a + 'A';
    // By place, since some layouts have other signs there
    if (key.scancode >= SDL_SCANCODE_A && key.scancode <= SDL_SCANCODE_Z) {
        const int letter = key.scancode - SDL_SCANCODE_A;
        if (SDL_GetScancodeFromKey(SDLK_a + letter) == SDL_SCANCODE_UNKNOWN) return 'A' + letter;       // it is nowhere else
    }
    if (key.scancode >= SDL_SCANCODE_1 && key.scancode <= SDL_SCANCODE_9) return key.scancode - SDL_SCANCODE_1 + '1';
    if (key.scancode == SDL_SCANCODE_0) return '0';
    if (key.sym >= SDLK_KP_1 && key.sym <= SDLK_KP_9) return key.sym - SDLK_KP_1 + KEY_NUMPAD_0 + 1;
    if (key.sym >= SDLK_F1 && key.sym <= SDLK_F12) return key.sym - SDLK_F1 + 112;
    for (auto& [sym, code] : named)
        if (sym == key.sym) return code;
    return 0;
}
