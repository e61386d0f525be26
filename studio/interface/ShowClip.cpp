/*
 * Opens the game's own device without a window or sound, plays one clip up to the wanted frame,
 * saves the stage as a picture and closes the device again.
 */
#include "studio/interface/ShowClip.h"
#include "platform/Device.h"
#include "platform/display/Clip.h"
#include "platform/display/Stage.h"
#include "platform/files/Files.h"
#include <SDL.h>
#include <stdexcept>

void showClip(const std::string& movie, const std::string& symbol, int frame, const std::string& picture)
{
    // SDL chooses its video driver when it starts, so the hint must come first.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    openDevice({.title = "studio", .sound = false});
    const Ref<Movie> loaded = Movie::read(movie, readFile(movie));
    const Ref<Clip> clip = loaded->clip(symbol);
    Stage::I().add(clip);
    // A clip begins on frame 1, so frame 5 takes four steps.
    for (int i = 1; i < frame; ++i) {
        clip->nextFrame(); // the clip is held; what it holds plays on
        playClips(Stage::I());
    }
    const bool saved = savePicture(picture);
    Stage::I().removeAll();
    closeDevice();
    // Thrown only now, so that a failed save still clears the stage and closes the device.
    if (!saved) throw std::runtime_error("No picture could be saved to " + picture);
}
