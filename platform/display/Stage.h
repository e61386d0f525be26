#pragma once
#include "platform/core/Signal.h"
#include "platform/display/Container.h"
#include "platform/input/Events.h"
#include <set>

/// The screen: root of everything shown, source of frames and of input. One exists for the whole run.
///
/// A display frame does, in this order: timers, finished loads, clips that play by themselves, frame listeners, tweens.
/// Drawing comes after it and changes nothing.
class Stage : public Container {
public:
    static Stage& I();

    double frameRate = 60;                              ///< display frames a second
    double screenWidth = 800, screenHeight = 600;       ///< pixels of the window
    bool touchScreen = false, keyboard = true;          ///< the machine has one
    std::set<int> directions;                           ///< keys that only give the others a direction

    /// One display frame, this many milliseconds after the last one. An error in a listener or timer ends only that call.
    void advance(double milliseconds);
    /// One display frame at the present frame rate.
    void advance() { advance(1000 / frameRate); }

    Signal<> frame;                                     ///< every display frame
    Signal<const KeyEvent&> key;
    Signal<const TouchEvent&> touch;
    Signal<const ControllerEvent&> controller;
    Signal<double> tilted;                              ///< how the machine is held: 1 upright to -1 turned over
    Signal<> activated, deactivated, resized;
    Signal<const std::string&, const std::string&> message;     ///< type and text, from one part of the game to any other

private:
    Stage() = default;
};

/// Moves the clips inside a node that play by themselves one frame on. The stage does so for all that it shows,
/// except where a container has `drivenByGame` set: there the game calls it.
void playClips(const Node& node);
