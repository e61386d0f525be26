/*
 * Plays the lesson clip with the first player's key names written into it, and goes to the select
 * screen when the clip completes. For the first second no key is read; then `render` waits for any
 * key and jumps to the "skip" sequence. `destory` undoes the timer, the frame callback and the
 * clip's handler, whichever of them are still active.
 */
#include "state/HowToPlayState.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/GameRender.h"
#include "ctrl/SoundCtrl.h"
#include "data/GameData.h"
#include "input/GameInputer.h"
#include "pel/input/PelKeyCode.h"
#include "platform/display/TextField.h"
#include "utils/ResUtils.h"

namespace {
constexpr double KEY_WIDTH = 42;         // what the narrowest key has room for
}

void HowToPlayState::build()
{
    ui_ = ResUtils::I().createDisplayObject(ResUtils::howtoplay, "movie_howtoplay");
    ui_->complete.add(this, [] { MainGame::I().goSelect(); });
    ui_->gotoAndPlay(2);
    SoundCtrl::I().BGM(AssetManager::I().getSound("back"));
    showKeys();
    keyTimer_.after(1000, [this] {
        GameInputer::clearInput();                      // who still holds the key that chose the mode skips nothing
        GameRender::add(this, [this] { render(); });
        GameInputer::enabled = true;
    });
}

void HowToPlayState::destory(std::function<void()>)
{
    SoundCtrl::I().BGM(nullptr);
    // The pending callback would otherwise register `render` for a screen that has been left.
    keyTimer_.stop();
    GameRender::remove(this);
    ui_->complete.clear();
}

void HowToPlayState::showKeys()
{
    const KeyConfigVO& keys = GameData::I().config.key_p1;
    const std::pair<const char*, unsigned> fields[]{
        {"txt_up", keys.up},         {"txt_down", keys.down}, {"txt_left", keys.left}, {"txt_right", keys.right},
        {"txt_attack", keys.attack}, {"txt_jump", keys.jump}, {"txt_dash", keys.dash}, {"txt_skill", keys.skill},
        {"txt_bisha", keys.superKill},
    };
    for (auto& [name, code] : fields) {
        auto* text = ui_->child<TextField>(name);
        const std::string key = PelKeyCode::code2name(code);
        // Where a key has no name, the field keeps the text it has in the clip.
        if (!text || key.empty()) continue;
        text->setText(key);
        // Long names shrink and short ones are never enlarged. A text 84 wide and 20 high gets
        // scale 0.5 and moves down by 5, so it stays centred in height.
        const double scale = std::min(1.0, KEY_WIDTH / text->textWidth());
        text->y += text->textHeight() * (1 - scale) / 2;
        text->scaleX = text->scaleY = scale;
    }
}

void HowToPlayState::render()
{
    if (!GameInputer::anyKey(1)) return;
    // Removed at the first key, so that further keys do not start "skip" over again.
    GameRender::remove(this);
    ui_->gotoAndPlay("skip");
}
