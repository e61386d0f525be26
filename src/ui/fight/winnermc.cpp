/*
 * Ends the winner's plate at frame 29, or at 56 if isPerfect was set after frame 1, which clears
 * it for each new run.
 */
#include "ui/fight/winnermc.h"
#include "platform/movie/Scripts.h"

static ScriptClass winner("winnermc", [](Clip& clip) -> std::unique_ptr<ClipScript> { return std::make_unique<winnermc>(clip); });

void winnermc::frame(int n)
{
    if (n == 1) isPerfect = false;
    if (n == 56 || (n == 29 && !isPerfect)) {
        clip_.stop();
        clip_.complete();
    }
}
