#include "input/GameKeyInput.h"
#include "data/KeyConfigVO.h"
#include "platform/display/Stage.h"

GameKeyInput::~GameKeyInput() { Stage::I().key.remove(this); }

void GameKeyInput::initlize()
{
    Stage::I().key.add(this, [this](const KeyEvent& key) {
        if (key.down) down_.insert(unsigned(key.code));
        else down_.erase(unsigned(key.code));
    });
}

bool GameKeyInput::isDown(GameInputAction action) const
{
    using enum GameInputAction;
    if (action == anyKey) return !down_.empty();
    if (action == back) return keyDown(KEY_ESCAPE);
    if (!config_) return false;
    switch (action) {
    case select: return std::any_of(config_->selects.begin(), config_->selects.end(), [this](auto key) { return keyDown(key); });
    case up: return keyDown(config_->up);
    case down: return keyDown(config_->down);
    case left: return keyDown(config_->left);
    case right: return keyDown(config_->right);
    case attack: return keyDown(config_->attack);
    case jump: return keyDown(config_->jump);
    case dash: return keyDown(config_->dash);
    case skill: return keyDown(config_->skill);
    case superSkill: return keyDown(config_->superKill);
    case special: return keyDown(config_->beckons);
    case drevai: return keyDown(config_->attack) && keyDown(config_->jump);
    default: return false;
    }
}
