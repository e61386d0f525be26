#pragma once

class ILANCtrl;

/// The gate before the game loop: while it exists, a frame runs only when the LAN game lets it, and at its frame rate.
class LockFrameLogic {
public:
    explicit LockFrameLogic(ILANCtrl& ctrl);
    ~LockFrameLogic();

private:
    const int fps_, keyInputMode_;          ///< the player's own
};
