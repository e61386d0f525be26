#pragma once

// What the stage's frame loop does to the one clock. Everybody else reads `now` and uses Timer and tween.

void advanceClock(double milliseconds);
/// Calls what is due, in the order of its time; an error in one call ends only that call.
void runTimers();
/// Moves all tweens to the present time.
void runTweens();
