#pragma once

/// Stops the game while another window has the player's attention.
class MobileCtrler {
public:
    static void pause();
    static void resume();
};
