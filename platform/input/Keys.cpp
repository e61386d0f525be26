/*
 * Translates between SDL's keys and the game's key numbers, in both directions. Keys that write
 * are numbered by their place, the others by their meaning, and keyCode tries the place first.
 * letterOn and keyWithLetter ask SDL for the present keyboard layout, so that a label shows what
 * is really printed on a key.
 */
#include "platform/input/Events.h"
#include "platform/input/Input.h"
#include <utility>

// placeOf searches scancodes from A to SLASH only, and all of these lie in that range; one beyond
// it would get a number but no letter.
static constexpr std::pair<SDL_Scancode, int> besideLetters[]{
    {SDL_SCANCODE_SEMICOLON, 186}, {SDL_SCANCODE_EQUALS, 187}, {SDL_SCANCODE_COMMA, 188}, {SDL_SCANCODE_MINUS, 189},
    {SDL_SCANCODE_PERIOD, 190}, {SDL_SCANCODE_SLASH, 191}, {SDL_SCANCODE_GRAVE, 192}, {SDL_SCANCODE_LEFTBRACKET, 219},
    {SDL_SCANCODE_BACKSLASH, 220}, {SDL_SCANCODE_RIGHTBRACKET, 221}, {SDL_SCANCODE_APOSTROPHE, 222}};

static constexpr std::pair<SDL_Keycode, int> named[]{
    {SDLK_BACKSPACE, KEY_BACKSPACE}, {SDLK_TAB, KEY_TAB}, {SDLK_RETURN, KEY_ENTER}, {SDLK_KP_ENTER, KEY_ENTER},
    {SDLK_LSHIFT, KEY_SHIFT}, {SDLK_RSHIFT, KEY_SHIFT}, {SDLK_LCTRL, KEY_CONTROL}, {SDLK_RCTRL, KEY_CONTROL},
    {SDLK_LALT, KEY_ALT}, {SDLK_RALT, KEY_ALT}, {SDLK_PAUSE, 19}, {SDLK_CAPSLOCK, 20}, {SDLK_ESCAPE, KEY_ESCAPE},
    {SDLK_SPACE, KEY_SPACE}, {SDLK_PAGEUP, KEY_PAGE_UP}, {SDLK_PAGEDOWN, KEY_PAGE_DOWN},
    {SDLK_END, KEY_END}, {SDLK_HOME, KEY_HOME},
    {SDLK_LEFT, KEY_LEFT}, {SDLK_UP, KEY_UP}, {SDLK_RIGHT, KEY_RIGHT}, {SDLK_DOWN, KEY_DOWN},
    {SDLK_INSERT, KEY_INSERT}, {SDLK_DELETE, KEY_DELETE}, {SDLK_KP_0, KEY_NUMPAD_0},
    {SDLK_KP_MULTIPLY, 106}, {SDLK_KP_PLUS, 107}, {SDLK_KP_MINUS, 109}, {SDLK_KP_PERIOD, 110}, {SDLK_KP_DIVIDE, 111}};

/// Keys that write go by their place, so that the hand lies alike on every keyboard. 0 for all others.
static int codeAt(SDL_Scancode place)
{
    if (place >= SDL_SCANCODE_A && place <= SDL_SCANCODE_Z) return place - SDL_SCANCODE_A + 'A';
    if (place >= SDL_SCANCODE_1 && place <= SDL_SCANCODE_9) return place - SDL_SCANCODE_1 + '1';
    // SDL puts 0 after 9, not before 1, so it needs a line of its own. The same holds for the
    // keypad's 0, which stands in `named`.
    if (place == SDL_SCANCODE_0) return '0';
    for (auto& [known, code] : besideLetters)
        if (known == place) return code;
    return 0;
}

static SDL_Scancode placeOf(int code)
{
    for (int place = SDL_SCANCODE_A; place <= SDL_SCANCODE_SLASH; ++place)
        if (codeAt(SDL_Scancode(place)) == code) return SDL_Scancode(place);
    return SDL_SCANCODE_UNKNOWN;
}

int keyCode(const SDL_Keysym& key)
{
    // The place goes first: on a French keyboard the key that prints A lies at the American Q and
    // gets the number of 'Q'.
    if (const int code = codeAt(key.scancode)) return code;
    // Keypad 7 gives 6 + 96 + 1 = 103. In the next line F5 gives 4 + 112 = 116.
    if (key.sym >= SDLK_KP_1 && key.sym <= SDLK_KP_9) return key.sym - SDLK_KP_1 + KEY_NUMPAD_0 + 1;
    if (key.sym >= SDLK_F1 && key.sym <= SDLK_F12) return key.sym - SDLK_F1 + 112;
    for (auto& [sym, code] : named)
        if (sym == key.sym) return code;
    return 0;
}

std::string letterOn(int code)
{
    const SDL_Keycode sign = SDL_GetKeyFromScancode(placeOf(code));
    // A keyboard with a dotless ı is Turkish, where the capital of i keeps its dot.
    if (sign == 'i' && SDL_GetScancodeFromKey(U'ı') != SDL_SCANCODE_UNKNOWN) return "İ";
    if (sign >= 'a' && sign <= 'z') return {char(sign - 'a' + 'A')};
    if (code < 'A' || code > 'Z') return "";
    // Signs outside a to z that can lie on a letter's place, such as the comma on the French M.
    static constexpr std::pair<SDL_Keycode, const char*> insteadOfLetters[]{{U'ı', "I"}, {U'ü', "Ü"}, {U'é', "É"}, {',', ","}};
    for (auto& [other, name] : insteadOfLetters)
        if (other == sign) return name;
    return {char(code)};                                // printed beside a letter of another script
}

int keyWithLetter(char letter)
{
    // Expects a capital: 'A' asks for SDLK_a, which a French keyboard has at the place of 'Q'.
    // Where no key prints the letter, its American place is taken.
    const int code = codeAt(SDL_GetScancodeFromKey(SDLK_a + letter - 'A'));
    return code ? code : letter;
}
