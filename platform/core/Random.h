#pragma once
#include <cstdint>

/// A uniform random source.
class Random {
public:
    explicit Random(uint64_t seed = 1) { this->seed(seed); }
    void seed(uint64_t seed) { state_ = seed * 0x9E3779B97F4A7C15u + 0x632BE59BD9B4E019u; }
    uint64_t bits()
    {
        uint64_t z = state_ += 0x9E3779B97F4A7C15u;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9u;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EBu;
        return z ^ (z >> 31);
    }
    /// 0 <= value < 1
    double next() { return double(bits() >> 11) * 0x1.0p-53; }
    uint64_t state() const { return state_; }

private:
    uint64_t state_;
};

/// Whatever decides a fight draws from here, so that one seed gives one fight.
Random& fightRandom();
/// Looks and sounds only: may differ between two devices that show the same fight.
Random& showRandom();
