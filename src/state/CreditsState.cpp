#include "state/CreditsState.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/SoundCtrl.h"
#include "interfaces/GameInterface.h"
#include "ui/CreditsText.h"
#include "utils/ResUtils.h"

namespace {

constexpr const char* CREDITS = "制作：百钟组<br/>"
                                "策划、规则：铜铃、青石<br/>"
                                "程序：夜巡人、算盘、竹节<br/>"
                                "美术、动作：砚台、剪纸、红线<br/>"
                                "音乐、音效：编磬、晚钟<br/>"
                                "测试：擂台下的每一位朋友<br/>";

} // namespace

void CreditsState::build()
{
    SoundCtrl::I().BGM(AssetManager::I().getSound("back"));
    ui_ = makeRef<Container>();
    constexpr Point SIZE = GameConfig::GAME_SIZE;
    ui_->add(ResUtils::I().createBitmapData(ResUtils::common_ui, "cover_bgimg", SIZE.x, SIZE.y));
    auto credits = GameInterface::instance->getCreadits(CREDITS);
    ui_->add(credits ? Ref<Node>(credits) : Ref<Node>(creditsText(CREDITS)));

    btnGroup_ = makeRef<SetBtnGroup>();
    btnGroup_->startX = 365;                // in the middle, where no touch pad lies
    btnGroup_->setBtnData({{"BACK", "返回"}});
    btnGroup_->selected.add(this, [](const std::string&) { MainGame::I().goMenu(); });
    btnGroup_->y = SIZE.y - 150;
    ui_->add(btnGroup_);
}

void CreditsState::destory(std::function<void()>) { btnGroup_->destory(); }
