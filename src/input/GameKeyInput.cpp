/*
 * Records key events from the stage as held keys and answers each action by looking up the keys
 * mapped to it, so a press that `clear` has limited stops counting for menus or moves.
 */
#include "input/GameKeyInput.h"
#include "data/KeyConfigVO.h"
#include "platform/display/Stage.h"

GameKeyInput::~GameKeyInput() { Stage::I().key.remove(this); }

void GameKeyInput::initlize()
{
    Stage::I().key.add(this, [this](const KeyEvent& key) { held_.set(key.code, key.down); });
}

bool GameKeyInput::isDown(GameInputAction action) const
{
    using enum GameInputAction;
    const auto isOn = [&](unsigned key) { return held_.means(int(key), action); };
    if (action == anyKey) return held_.anyMeans(action);
    if (action == back) return isOn(KEY_ESCAPE);
    // Any key and Escape work without a key map; every other action needs one.
    if (!config_) return false;
    switch (action) {
    case select: return std::ranges::any_of(config_->selects, isOn);
    case up: return isOn(config_->up);
    case down: return isOn(config_->down);
    case left: return isOn(config_->left);
    case right: return isOn(config_->right);
    case attack: return isOn(config_->attack);
    case jump: return isOn(config_->jump);
    case dash: return isOn(config_->dash);
    case skill: return isOn(config_->skill);
    case superSkill: return isOn(config_->superKill);
    case special: return isOn(config_->beckons);
    // Two buttons held together: either one alone gives false.
    case drevai: return isOn(config_->attack) && isOn(config_->jump);
    default: return false;
    }
}
