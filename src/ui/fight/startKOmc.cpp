/*
 * Ties a script to the clip named startKOmc, which carries several announcements on one timeline.
 * Its fields are filled from outside before the frames that read them: the round by 27, the
 * winner's values by 200. An announcement ends at a fixed frame, or with the plate when a winner
 * is shown.
 */
#include "ui/fight/startKOmc.h"
#include "platform/movie/Scripts.h"
#include "ui/fight/winnermc.h"

static ScriptClass banner("startKOmc", [](Clip& clip) -> std::unique_ptr<ClipScript> {
    return std::make_unique<startKOmc>(clip);
});

void startKOmc::frame(int n)
{
    switch (n) {
    case 27: case 28:
        // There are labels for r1 to r5 only as far as this asks: round 7 shows r5, round 0 shows
        // r1.
        if (auto* number = clip_.child<Clip>("nummc")) number->gotoAndStop("r" + std::to_string(std::clamp(round, 1, 5)));
        break;
    case 200: case 201:                     // twice: the winner's own first frame comes between
        if (auto* winner = clip_.child<Clip>("winnermc")) {
            winner->x = winnerX;
            winner->y = winnerY;
            winner->script<winnermc>()->isPerfect = perfect;
        }
        break;
    case 210:
        // The length depends on the plate, so its end is passed on as the banner's own.
        if (auto* winner = clip_.child<Clip>("winnermc")) winner->complete.add(this, [this] { clip_.complete(); });
        break;
    case 88: case 190: case 263: case 309:
        clip_.complete();
        break;
    }
}
