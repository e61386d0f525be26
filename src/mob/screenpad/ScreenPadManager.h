#pragma once
#include <functional>

class Node;

/// Shows the touch pad that fits the screen, and hands it every touch.
/// It goes when a key or a controller is used, and comes back with the next touch or click.
/// A machine without touch screen begins without it.
class ScreenPadManager {
public:
    static void initlize();
    static void listen();
    /// Fits both pads to the present screen and settings.
    static void reBuild();

    /// Calls the handler for every tap on the node, which has to be removed here before it goes.
    static void addTouchListener(Node* node, std::function<void(Node*)> handler);
    static void removeTouchListener(const Node* node);
    static void clearTouchListener();
};
