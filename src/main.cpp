/*
 * Opens the device, puts the entry on the stage and runs; the stage is emptied before the device
 * closes, and failures end in a message.
 */
#include "launch.h"
#include "platform/Device.h"
#include "platform/display/Stage.h"

int main()
{
    try {
        openDevice({.title = "HUNDRED BELLS 百钟擂台"});
        Stage::I().add(makeRef<launch>());
        runDevice();
        Stage::I().removeAll();
        closeDevice();
    } catch (const std::exception& error) {
        closeDevice();
        showError("HUNDRED BELLS", std::string("The game cannot run.\n\n") + error.what());
        return 1;
    }
}
