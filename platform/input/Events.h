#pragma once
#include <string>

/// Key numbers: letters and digits as in ASCII ('A', '0'), by their place on an American keyboard, and these.
enum KeyCode {
    KEY_BACKSPACE = 8, KEY_TAB = 9, KEY_ENTER = 13, KEY_SHIFT = 16, KEY_CONTROL = 17, KEY_ALT = 18, KEY_ESCAPE = 27,
    KEY_SPACE = 32, KEY_PAGE_UP = 33, KEY_PAGE_DOWN = 34, KEY_END = 35, KEY_HOME = 36, KEY_LEFT = 37, KEY_UP = 38,
    KEY_RIGHT = 39, KEY_DOWN = 40, KEY_INSERT = 45, KEY_DELETE = 46, KEY_NUMPAD_0 = 96, KEY_NUMPAD_9 = 105,
};
struct KeyEvent {
    int code;
    bool down;
};
/// The letter that is printed on the key with that number; empty where there is none.
std::string letterOn(int code);
/// The number of the key on which a letter from A to Z is printed.
int keyWithLetter(char letter);

struct TouchEvent {
    enum Phase { Begin, Move, End } phase;
    int id;                     ///< the finger; the mouse is one more
    double x, y;                ///< pixels of the window
};

/// A game controller comes, goes, or moves one control.
/// Controls: 0 and 1 left stick right and up, 2 and 3 right stick; 4 to 7 lower, right, left, upper face button; 8 and 9
/// shoulders; 10 and 11 right and left trigger; 12 back, 13 start; 14 and 15 the sticks pressed down; 16 to 19 up, down, left,
/// right. Values from -1 to 1.
struct ControllerEvent {
    enum Kind { Added, Removed, Control } kind;
    std::string id;             ///< stays the same when a controller is plugged in again
    int control = 0;
    double value = 0;
};
