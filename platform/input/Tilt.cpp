#include "platform/core/Guard.h"
#include "platform/display/Stage.h"
#include "platform/input/Input.h"
#include <SDL.h>

void openAccelerometers()
{
    if (SDL_InitSubSystem(SDL_INIT_SENSOR) != 0) return;
    for (int i = 0; i < SDL_NumSensors(); ++i)
        if (SDL_SensorGetDeviceType(i) == SDL_SENSOR_ACCEL) SDL_SensorOpen(i);
}

void handleAccelerometer(const SDL_SensorEvent& event)
{
    // The axes belong to the machine: a telephone's screen stands on its side, a tablet's may be wide by nature.
    const SDL_DisplayOrientation held = SDL_GetDisplayOrientation(0);
    const bool onItsSide = held == SDL_ORIENTATION_LANDSCAPE || held == SDL_ORIENTATION_LANDSCAPE_FLIPPED;
    const double upright = event.data[onItsSide ? 0 : 1] / SDL_STANDARD_GRAVITY;
    Stage::I().tilted.each([&](auto& listener) { guarded("Tilt", [&] { listener(upright); }); });
}
