#pragma once
#include <SDL_events.h>
#include <optional>

/// Tells the stage about one event of keyboard, mouse, touch screen or game controller.
void handleInput(const SDL_Event& event);

/// A key, button or finger goes down or comes up, or a stick leaves the middle or comes back. All fingers count as one: any of
/// them may be on the same button.
struct Press {
    enum { Key, Button, Touch, Stick } kind;
    int number;
    bool down, isDirection = false;
    bool isOfSameControl(const Press& other) const { return kind == other.kind && number == other.number; }
    bool undoes(const Press& other) const { return kind != Stick && isOfSameControl(other) && down != other.down; }
    /// A direction that is let go after something else was pressed was meant for it.
    bool aims(const Press& other) const { return isDirection && !down && other.down && !other.isDirection; }
};
std::optional<Press> pressOf(const SDL_Event& event);

/// Key number of a key, or 0 for one that the game knows nothing of.
int keyCode(const SDL_Keysym& key);

/// Controllers come, go and move.
void handleController(const SDL_Event& event);

/// How the machine is held, if it has a sense for that.
void openAccelerometers();
void handleAccelerometer(const SDL_SensorEvent& event);
