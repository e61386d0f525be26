/*
 * Keeps two masks apart. renderInput() adds the devices' keys to gathered_, which getSocketData()
 * hands out; isDown() reads keys_, which is filled by setSocketData() or, without any exchange, by
 * freeRender().
 */
#include "mob/input/GameSocketInput.h"
#include <algorithm>

namespace {
using Action = GameInputAction;
/// From the lowest bit of a mask.
constexpr Action KEYS[]{Action::special, Action::superSkill, Action::skill, Action::dash, Action::jump, Action::attack,
    Action::right, Action::left, Action::down, Action::up};

// A key that is not in the list gets position 10, and the mask cuts its 1024 down to 0.
int bitOf(Action key) { return 1 << (std::ranges::find(KEYS, key) - KEYS) & GameSocketInput::ALL_KEYS; }
}

bool GameSocketInput::holds(Action action) const
{
    return !muted_ && std::ranges::any_of(inputers_, [action](const auto& device) { return device->isDown(action); });
}

int GameSocketInput::held() const
{
    // It travels as 32 + 16 = 48, and isDown() recognises it by both bits.
    int mask = holds(Action::drevai) ? bitOf(Action::attack) | bitOf(Action::jump) : 0;     // it has no bit of its own
    for (const Action key : KEYS)
        if (holds(key)) mask |= bitOf(key);
    return mask;
}

int GameSocketInput::gather(int before, int keys)
{
    const int sideways = bitOf(Action::left) | bitOf(Action::right), upright = bitOf(Action::up) | bitOf(Action::down);
    const bool hasButton = before & ~(sideways | upright);
    // Left (128) followed by right (64) gives 64. Left with attack (160) followed by right stays
    // 160, as there the new direction is dropped.
    for (const int ways : {sideways, upright})
        if ((before & ways) && (keys & ways)) (hasButton ? keys : before) &= ~ways;
    return before | keys;
}

void GameSocketInput::mute(bool on)
{
    muted_ = on;
    for (const auto& device : inputers_) device->clear(PressMeaning::NOTHING);
}

void GameSocketInput::freeRender()
{
    keys_ = held();
    select_ = holds(Action::select);
}

void GameSocketInput::setEnabled(bool enabled)
{
    IGameInput::setEnabled(enabled);
    clear(PressMeaning::NOTHING);
}

void GameSocketInput::clear(PressMeaning most)
{
    for (const auto& device : inputers_) device->clear(most);
    keys_ = 0;
    select_ = false;
    // Comes after the devices are cleared, so that gathered_ starts from what they still report.
    resetInput();
}

bool GameSocketInput::isDown(Action action) const
{
    if (!enabled()) return false;
    // No bit carries `select`, so with keys from setSocketData() attack has to confirm.
    if (action == Action::select) return select_ || attack();
    if (action == Action::drevai) return attack() && jump();
    return keys_ & bitOf(action);
}
