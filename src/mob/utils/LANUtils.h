#pragma once

/// The beat of a LAN fight, in frames. It is the same on every device, whatever its settings.
struct LANUtils {
    static constexpr int FPS = 30;
    static constexpr int LOCK_KEYFRAME = 3;         ///< between two exchanges of keys
    static constexpr int INPUT_GAP = 2;             ///< between two reports of the guest's keys
    static constexpr int SYNC_GAP = 150;            ///< between two snapshots
    /// Between the numbers with which two fights begin, so that a straggler of one is nothing to the next.
    static constexpr int FIGHT_GAP = 140 * SYNC_GAP;
};
