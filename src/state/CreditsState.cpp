/*
 * Builds the credits screen: music, a background, the credits and one button that leads back to
 * the menu. The game interface is asked for a credits display first; if it has none, creditsText
 * lays out the same text.
 */
#include "state/CreditsState.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/SoundCtrl.h"
#include "interfaces/GameInterface.h"
#include "ui/CreditsText.h"
#include "utils/ResUtils.h"

namespace {

// The pieces join into a single string, so each credit needs its own break tag at the end.
constexpr const char* CREDITS = "制作 Made by：百钟组 The Bell Team<br/>"
                                "策划、规则 Design, rules：铜铃 Copperbell、青石 Bluestone<br/>"
                                "程序 Program：夜巡人 Nightwatch、算盘 Abacus、竹节 Bamboo<br/>"
                                "美术、动作 Art, motion：砚台 Inkstone、剪纸 Papercut、红线 Redthread<br/>"
                                "音乐、音效 Music, sound：编磬 Stonechime、晚钟 Evenbell<br/>"
                                "测试 Testing：擂台下的每一位朋友 every friend at the ringside<br/>";

} // namespace

void CreditsState::build()
{
    SoundCtrl::I().BGM(AssetManager::I().getSound("back"));
    ui_ = makeRef<Container>();
    constexpr Point SIZE = GameConfig::GAME_SIZE;
    ui_->add(ResUtils::I().createBitmapData(ResUtils::common_ui, "cover_bgimg", SIZE.x, SIZE.y));
    auto credits = GameInterface::instance->getCreadits(CREDITS);
    // Both branches become Ref<Node> because the conditional needs one common type.
    ui_->add(credits ? Ref<Node>(credits) : Ref<Node>(creditsText(CREDITS)));

    btnGroup_ = makeRef<SetBtnGroup>();
    btnGroup_->startX = 365;                // in the middle, where no touch pad lies
    btnGroup_->setBtnData({{"BACK", "返回"}});
    btnGroup_->selected.add(this, [](const std::string&) { MainGame::I().goMenu(); });
    btnGroup_->y = SIZE.y - 150;
    ui_->add(btnGroup_);
}

// Needs build to have run, as the group is used untested. The callback is not called, so no caller
// may wait for it.
void CreditsState::destory(std::function<void()>) { btnGroup_->destory(); }
