/*
 * Hides the counter on frame 1 and shows it again on frame 10.
 */
#include "hits_mc.h"
#include "platform/movie/Scripts.h"

static ScriptClass hits("hits_mc", [](Clip& clip) -> std::unique_ptr<ClipScript> { return std::make_unique<hits_mc>(clip); });

void hits_mc::frame(int n)
{
    if (n == 1) clip_.visible = false;
    if (n == 10) clip_.visible = true;
}
