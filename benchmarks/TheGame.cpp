/*
 * Creates the game on the first call of theGame and notes time and memory on the way, which is why
 * theStart calls it before handing them out.
 */
#include "TheGame.h"
#include "harness/Screen.h"
#include "platform/Device.h"
#include <chrono>
#include <fstream>
#include <unistd.h>

static Start start;

double megabytes()
{
    double all, resident;
    // statm counts in pages: 25000 resident pages of 4096 bytes make 102.4 MB.
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * double(sysconf(_SC_PAGESIZE)) / 1e6;
}

Fight& theGame()
{
    static Fight& fight = *[] {
        openScreen();
        const auto begin = std::chrono::steady_clock::now();
        auto* fight = new Fight;                        // to the end of the program
        start.milliseconds = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count();
        present();
        // Taken after the first picture, which the time above leaves out.
        start.megabytes = megabytes();
        return fight;
    }();
    return fight;
}

const Start& theStart()
{
    theGame();
    return start;
}
