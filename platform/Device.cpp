/*
 * Joins the stage to the machine through SDL and OpenGL ES: it opens the window, feeds input to
 * the stage and draws it. openDevice comes first, since it makes what the others use, and
 * closeDevice takes it down again. In between, runDevice repeats one turn: pumpEvents,
 * Stage::advance, present, then sleep until the next frame is due. Without a window the renderer
 * stays null; present, prepareDrawing, takePicture and measureDrawing then return early, while the
 * stage still advances.
 */
#include "platform/Device.h"
#include "platform/core/Guard.h"
#include "platform/display/Stage.h"
#include "platform/draw/Fonts.h"
#include "platform/draw/Renderer.h"
#include "platform/files/Loader.h"
#include "platform/input/Input.h"
#include "platform/movie/Movie.h"
#include "platform/sound/Mixer.h"
#include <SDL.h>
#include <SDL_image.h>
#include <algorithm>
#include <chrono>
#include <malloc.h>
#include <map>
#include <memory>
#include <optional>
#include <stdexcept>
#include <thread>

namespace {
using Clock = std::chrono::steady_clock;
using Milliseconds = std::chrono::duration<double, std::milli>;

constexpr double longestFrame = 250;        // a machine that slept longer goes on as if nothing had been
constexpr double loadingTime = 8;

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
std::unique_ptr<Renderer> renderer;
// Read once a turn by runDevice, so after quit the turn under way is still finished and shown.
// openDevice clears it for another run.
bool ended = false;

// SDL keeps the message of its latest error, so this has to come straight after the call that it
// judges.
void require(bool success, const char* what)
{
    if (!success) throw std::runtime_error(std::string(what) + ": " + SDL_GetError());
}

void readWindowSize()
{
    int width, height;
    // In pixels, not window units: with SDL_WINDOW_ALLOW_HIGHDPI the two can differ, and drawing
    // and glReadPixels count pixels.
    SDL_GL_GetDrawableSize(window, &width, &height);
    Stage::I().screenWidth = width;
    Stage::I().screenHeight = height;
}

/// Four to three, with a margin on the screen.
SDL_Point comfortableSize()
{
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room) != 0) return {800, 600};
    // The narrower side decides. With 1920 x 1040 usable, min(1040, 1440) gives 1040, nine tenths
    // of it 936, and the width becomes 1248.
    const int height = std::min(room.h, room.w * 3 / 4) * 9 / 10;
    return {height * 4 / 3, height};
}

void openWindow(const DeviceOptions& options)
{
    require(SDL_InitSubSystem(SDL_INIT_VIDEO) == 0, "No screen");
    if (!SDL_GetHint(SDL_HINT_VIDEODRIVER) && SDL_GetCurrentVideoDriver() == std::string_view("offscreen"))
        trace("No screen was found: the game runs where nobody sees it.");
    // SDL applies these attributes when it creates the window and context, so they must be set
    // before both.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_ALPHA_SIZE, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    const SDL_Point size = options.width > 0 ? SDL_Point{options.width, options.height} : comfortableSize();
    window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y, flags);
    require(window, "No window");
    context = SDL_GL_CreateContext(window);
    require(context, "No OpenGL ES 3");
    SDL_GL_SetSwapInterval(0);              // runDevice keeps the time
    SDL_StopTextInput();                    // keys are buttons here: no input method in between
#ifdef __GLIBC__
    mallopt(M_MMAP_THRESHOLD, 1 << 20);     // the memory of pictures that come and go returns to the system
    mallopt(M_TRIM_THRESHOLD, 4 << 20);
#endif
    // Needs the context that SDL_GL_CreateContext has just made current.
    renderer = std::make_unique<Renderer>();
    Font::named("");                        // reads them all: a broken one is told now, not at some screen's first text
    readWindowSize();
    for (int i = 0; i < SDL_GetNumTouchDevices(); ++i)
        Stage::I().touchScreen |= SDL_GetTouchDeviceType(SDL_GetTouchDevice(i)) == SDL_TOUCH_DEVICE_DIRECT;
    Stage::I().keyboard = !SDL_HasScreenKeyboardSupport();      // until a key is pressed, that is the only hint
}

// Leaves the result in the back buffer without swapping, so that present can show it, takePicture
// read it and measureDrawing time it. The caller must have checked that there is a renderer.
int drawStage()
{
    const Stage& stage = Stage::I();
    Canvas::State state;
    state.clip = {0, 0, stage.screenWidth, stage.screenHeight};
    renderer->begin(int(stage.screenWidth), int(stage.screenHeight));
    stage.paint(*renderer, state);
    return renderer->finish();
}

bool asksForFullScreen(const SDL_Keysym& key)
{
    return key.sym == SDLK_F11 || (keyCode(key) == KEY_ENTER && (key.mod & KMOD_ALT));
}

void switchFullScreen()
{
    if (!window) return;
    const bool full = SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN;
    if (SDL_SetWindowFullscreen(window, full ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP) != 0) trace(SDL_GetError());
}

void handleWindowEvent(const SDL_WindowEvent& event)
{
    Stage& stage = Stage::I();
    switch (event.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED:
        // The new size goes in first, so that whatever resized() calls already finds it on the
        // stage.
        readWindowSize();
        guarded("Window", [&] { stage.resized(); });
        break;
    case SDL_WINDOWEVENT_FOCUS_GAINED: guarded("Window", [&] { stage.activated(); }); break;
    case SDL_WINDOWEVENT_FOCUS_LOST: guarded("Window", [&] { stage.deactivated(); }); break;
    default: break;
    }
}
}

void openDevice(const DeviceOptions& options)
{
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");                // it would end the game
    // SDL would otherwise make mouse events out of touches and the reverse, and one touch would
    // arrive twice.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetHint(SDL_HINT_GAMECONTROLLER_USE_BUTTON_LABELS, "0");       // buttons go by their place
    if (options.window) openWindow(options);
    if (options.sound) openMixer();
    // A failure here is merely traced: the game can be played without a gamepad.
    if (SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER) != 0) trace(std::string("该平台不支持手柄！ ") + SDL_GetError());
    openAccelerometers();
    ended = false;
}

void closeDevice()
{
    closeMixer();
    // The renderer goes while its context still exists, the context before its window, and SDL
    // itself last. The null checks let this run after an openDevice that stopped halfway or opened
    // no window.
    renderer.reset();
    if (context) SDL_GL_DeleteContext(std::exchange(context, nullptr));
    if (window) SDL_DestroyWindow(std::exchange(window, nullptr));
    SDL_Quit();
}

void showError(const std::string& title, const std::string& text)
{
    trace(text);
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}

void quit() { ended = true; }

void hidePointer() { SDL_ShowCursor(SDL_DISABLE); }

void setLandscape(Landscape side)
{
    SDL_SetHint(SDL_HINT_ORIENTATIONS, side == Landscape::Left ? "LandscapeLeft" : "LandscapeRight");
    if (!window) return;
    for (const auto resizable : {SDL_FALSE, SDL_TRUE}) SDL_SetWindowResizable(window, resizable);   // now the hint is read
}

void pumpEvents()
{
    // The game looks at keys once a frame, so a key's next change waits until a frame has seen its last. And a direction that is
    // let go just after a blow was pressed comes up a frame later, or the blow would be another.
    static std::optional<SDL_Event> waiting;
    static std::vector<SDL_Event> late;
    std::vector<Press> unseen;
    // What was put off last time goes first, ahead of `waiting` and SDL's queue. It counts as
    // unseen again, so its own release can't slip into the same frame. `late` takes in nothing but
    // events that have a press, hence the unchecked dereference.
    for (const SDL_Event& event : std::exchange(late, {})) {
        handleInput(event);
        unseen.push_back(*pressOf(event));
    }
    for (SDL_Event event; waiting || SDL_PollEvent(&event);) {
        if (waiting) event = *std::exchange(waiting, std::nullopt);
        if (const auto press = pressOf(event)) {
            // If a key goes down and up between two frames, the down is handled and the up is kept
            // in `waiting`. Returning at once leaves later events in SDL's queue, so their order
            // holds; the next call takes `waiting` before it polls.
            if (std::ranges::any_of(unseen, [&](const Press& earlier) { return press->undoes(earlier); })) {
                waiting = event;
                return;
            }
            unseen.push_back(*press);
            // A newer event of the same control replaces the one put off; otherwise the older
            // would be handled after it in the next frame and win.
            std::erase_if(late, [&](const SDL_Event& old) { return press->isOfSameControl(*pressOf(old)); });    // a stick goes on
            if (std::ranges::any_of(unseen, [&](const Press& earlier) { return press->aims(earlier); })) {
                late.push_back(event);
                continue;
            }
        }
        if (event.type == SDL_QUIT) {
            quit();
        } else if (event.type == SDL_WINDOWEVENT) {
            handleWindowEvent(event.window);
        } else if (event.type == SDL_KEYDOWN && asksForFullScreen(event.key.keysym)) {
            // A key held down repeats, and would flip the window back and forth.
            if (!event.key.repeat) switchFullScreen();
        } else {
            handleInput(event);
        }
    }
}

void runDevice()
{
    limitLoading(loadingTime);
    auto last = Clock::now(), next = last;
    while (!ended) {
        pumpEvents();
        const auto start = Clock::now();
        // The rate is read anew each turn, so a change by the stage counts from the next one. At
        // 30 frames a second `frame` is 33.3 ms.
        const double frame = 1000 / Stage::I().frameRate, passed = Milliseconds(start - last).count();
        last = start;
        // After a sleep of 3000 ms the stage moves on by one frame, 33.3 ms at that rate; a slow
        // turn of 100 ms still counts in full.
        Stage::I().advance(passed > longestFrame ? frame : passed);
        present();
        // Adding to the last due time, not to the present, keeps small oversleeping from piling
        // up. A turn that took longer than a frame resets the schedule to now, so no burst of
        // hurried frames follows.
        next = std::max(next + std::chrono::duration_cast<Clock::duration>(Milliseconds(frame)), Clock::now());
        std::this_thread::sleep_until(next);
    }
}

void present()
{
    if (!renderer) return;
    drawStage();
    SDL_GL_SwapWindow(window);
}

void prepareDrawing(const Movie& movie, double pixelsAUnit)
{
    if (!renderer) return;
    constexpr double mostUnits = .5;                    // the parts of a figure don't tell how small they show
    std::map<const Image*, double> leastUnits;          // for a pixel, of each page
    for (const Cutout& picture : movie.pictures()) {
        if (picture.image->fleeting) continue;
        // A part 100 pixels wide that is placed 40 units wide has 0.4 units a pixel, which beats
        // the starting 0.5. The smallest ratio on a page wins; at 2 window pixels a unit, prepare
        // gets 0.8. Parts without width would divide by zero and are passed over.
        double& least = leastUnits.try_emplace(picture.image, mostUnits).first->second;
        if (picture.part.width > 0) least = std::min(least, picture.place.width / picture.part.width);
    }
    for (const auto& [page, units] : leastUnits) renderer->prepare(*page, units * pixelsAUnit);
}

Ref<Image> takePicture()
{
    if (!renderer) return {};
    drawStage();
    const int width = int(Stage::I().screenWidth), height = int(Stage::I().screenHeight);
    std::vector<uint32_t> read(size_t(width) * height), pixels;
    // Must come before any swap, after which the back buffer's content is undefined. Rows of
    // four-byte pixels fit OpenGL's default alignment of 4, so `read` needs no padding.
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, read.data());
    pixels.reserve(read.size());
    for (int y = height - 1; y >= 0; --y)               // it counts rows from below
        for (int x = 0; x < width; ++x) pixels.push_back(read[size_t(y) * width + x] | 0xff000000);
    return makeRef<Image>(width, height, std::move(pixels));
}

bool savePicture(const std::string& path)
{
    const Ref<Image> picture = takePicture();
    if (!picture) return false;
    auto* pixels = const_cast<uint32_t*>(picture->pixels().data());         // only read
    // The surface borrows the pixels without copying them. `picture` is declared earlier and so
    // outlives it.
    const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
        SDL_CreateRGBSurfaceWithFormatFrom(
            pixels, picture->width, picture->height, 32, picture->width * 4, SDL_PIXELFORMAT_RGBA32),
        SDL_FreeSurface);
    return surface && IMG_SavePNG(surface.get(), path.c_str()) == 0;
}

DrawCost measureDrawing()
{
    if (!renderer) return {};
    const auto start = Clock::now();
    const int calls = drawStage();
    // OpenGL may still be working when the calls return; waiting for it brings that work into the
    // measured time.
    glFinish();
    return {calls, Milliseconds(Clock::now() - start).count()};
}
