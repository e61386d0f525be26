#pragma once
#include <SDL_events.h>

/// Tells the stage about one event of keyboard, mouse, touch screen or game controller.
void handleInput(const SDL_Event& event);

/// Whether a key, button or finger goes down with it, or comes up.
bool beginsPress(const SDL_Event& event);
bool endsPress(const SDL_Event& event);

/// Key number of a key, or 0 for one that the game knows nothing of.
int keyCode(const SDL_Keysym& key);

/// Controllers come, go and move.
void handleController(const SDL_Event& event);

/// How the machine is held, if it has a sense for that.
void openAccelerometers();
void handleAccelerometer(const SDL_SensorEvent& event);
