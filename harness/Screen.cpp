/*
 * Lets a test draw without a visible window: the hint is set before the device opens, because SDL
 * reads it when video starts.
 */
#include "harness/Screen.h"
#include "platform/Device.h"
#include <SDL.h>
#include <stdexcept>

void openScreen(int width, int height)
{
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    openDevice({.title = "test", .width = width, .height = height, .sound = false});
}

void shoot(const std::string& path)
{
    if (!savePicture(path)) throw std::runtime_error("No picture could be saved to " + path);
}
