#pragma once
#include "interfaces/IGameInput.h"
#include <vector>

/// The keys of one side of a LAN game. What the game reads here is kept apart from what is gathered from the player of this
/// device: in a fight his keys come back only with the other side's, for the frames that the host gives them.
class GameSocketInput : public IGameInput {
public:
    /// A mask has a bit for each key: up, down, left, right, attack, jump, dash, skill, super, special, from 512 down to 1.
    static constexpr int ALL_KEYS = 1023;

    GameSocketInput() { IGameInput::setEnabled(false); }
    /// The devices of the player; none when he is at the other end.
    void setInputers(std::vector<Ref<IGameInput>> inputers) { inputers_ = std::move(inputers); }
    /// While on, his keys are meant for something else. What he holds when that begins or ends means nothing any more.
    void mute(bool on);

    /// Adds keys to those gathered before. Who has turned round meanwhile goes the new way, unless he has pressed a button with
    /// the old one: both at once would be neither.
    static int gather(int before, int keys);
    /// Adds what he holds now to what has been gathered.
    void renderInput() { gathered_ = gather(gathered_, held()); }
    int getSocketData() const { return gathered_; }
    /// Begins anew, with what he holds now.
    void resetInput() { gathered_ = held(); }

    /// The game reads these keys from now on.
    void setSocketData(int mask) { keys_ = mask; }
    /// The game reads what he holds now: outside fights nobody has to agree.
    void freeRender();

    void setEnabled(bool enabled) override;
    void clear(PressMeaning most) override;
    bool isDown(GameInputAction action) const override;

private:
    bool holds(GameInputAction action) const;
    int held() const;

    std::vector<Ref<IGameInput>> inputers_;
    int gathered_ = 0, keys_ = 0;
    bool select_ = false, muted_ = false;
};
