#pragma once
#include "platform/display/Image.h"
#include <string>

class Movie;

/// Window, renderer, sound and input of the machine. Everything else works without one.
struct DeviceOptions {
    std::string title;
    int width = 0, height = 0;      ///< of the window; 0: what suits the screen
    bool window = true;             ///< false: no window and no drawing
    bool sound = true;
};

/// Throws std::runtime_error when there is no window, no OpenGL or no font to be had. A machine without sound is no error.
void openDevice(const DeviceOptions& options);
/// Runs the stage until the window closes or `quit` is called.
void runDevice();
void quit();
void closeDevice();
/// Tells the player in a box of the system's own, which needs neither the device nor the game's fonts. Waits for his answer.
void showError(const std::string& title, const std::string& text);

/// The two ways to hold a telephone or tablet with its wide side down. The machine chooses until one is set.
enum class Landscape { Left, Right };
void setLandscape(Landscape side);
/// Of the mouse, until it moves.
void hidePointer();

/// Turns waiting events of the machine into those of the stage. F11 and Alt+Enter switch between window and whole screen.
void pumpEvents();
/// Draws the stage and shows it.
void present();
/// While the next frames are drawn, the movie's pictures are made ready, so that none holds up the frame that first shows it.
/// `pixelsAUnit`: of the window, in the widest view of the movie. Fleeting pictures are left out.
void prepareDrawing(const Movie& movie, double pixelsAUnit);

/// The stage as `present` would show it now; null without a window.
Ref<Image> takePicture();
/// The same as a PNG file; false when that failed.
bool savePicture(const std::string& path);

/// What it takes to draw the stage once.
struct DrawCost {
    int calls;
    double milliseconds;
};
DrawCost measureDrawing();
