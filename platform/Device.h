#pragma once
#include <string>

class Image;

/// Window, renderer, sound and input of the machine. Everything else works without one.
struct DeviceOptions {
    std::string title;
    int width = 800, height = 600;
    bool window = true;             ///< false: no window and no drawing
    bool sound = true;
    bool fullScreen = false;
};

/// Opens the device, runs the stage until the window closes or `quit` is called, and shuts everything down.
void openDevice(const DeviceOptions& options);
void runDevice();
void quit();
void closeDevice();

/// Turns waiting events of the machine into those of the stage.
void pumpEvents();
/// Draws the stage and shows it.
void present();
/// What the last `present` drew, as a picture (premultiplied RGBA), or as a PNG file.
bool savePicture(const std::string& path);
