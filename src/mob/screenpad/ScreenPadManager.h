#pragma once
#include <functional>

class Node;

/// Shows the touch pad that fits the screen, and hands it every touch.
/// A machine without touch screen shows none until somebody touches or clicks, and puts it away when a key or a controller is used.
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
