#pragma once
#include "platform/sound/Sound.h"
#include <array>
#include <vector>

struct FighterVoice {
    enum : int { HURT = 0, HURT_FLY = 1, DIE = 2 };
};

/// A fighter's voice: one sound at a time.
class FighterVoiceCtrler {
public:
    void destory();
    void setVoice(int id, std::vector<Ref<Sound>> sounds);
    /// Plays one sound of the set with this probability, unless one still plays.
    void playVoice(int id, double rate = 1);

private:
    Channel channel_;
    std::array<std::vector<Ref<Sound>>, 3> voices_;
};
