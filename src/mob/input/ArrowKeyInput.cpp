/*
 * Builds a key map of the four arrows and Enter, and takes out the arrows that other maps use.
 */
#include "mob/input/ArrowKeyInput.h"
#include "platform/input/Events.h"
#include <algorithm>

ArrowKeyInput::ArrowKeyInput(bool (*heard)()) : heard_(heard)
{
    keys_.selects = {KEY_ENTER};
    leaveOut({});
    GameKeyInput::setConfig(&keys_);
}

void ArrowKeyInput::leaveOut(std::initializer_list<const KeyConfigVO*> maps)
{
    const auto ifFree = [maps](unsigned key) {
        return std::ranges::any_of(maps, [key](const KeyConfigVO* map) { return map->uses(key); }) ? 0 : key;
    };
    // Starts from the full four on each call, so an arrow left out earlier comes back once no map
    // uses it.
    keys_.up = ifFree(KEY_UP);
    keys_.down = ifFree(KEY_DOWN);
    keys_.left = ifFree(KEY_LEFT);
    keys_.right = ifFree(KEY_RIGHT);
}
