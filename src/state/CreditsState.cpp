#include "state/CreditsState.h"
#include "GameConfig.h"
#include "MainGame.h"
#include "ctrl/AssetManager.h"
#include "ctrl/SoundCtrl.h"
#include "interfaces/GameInterface.h"
#include "ui/UIUtils.h"
#include "utils/ResUtils.h"

namespace {

constexpr const char* CREDITS = "制作：百钟组<br/>"
                                "策划、规则：铜铃、青石<br/>"
                                "程序：夜巡人、算盘、竹节<br/>"
                                "美术、动作：砚台、剪纸、红线<br/>"
                                "音乐、音效：编磬、晚钟<br/>"
                                "测试：擂台下的每一位朋友<br/>";

Ref<Container> defaultCredits()
{
    std::string text = CREDITS;
    for (size_t at; (at = text.find("<br/>")) != std::string::npos;) text.replace(at, 5, "\n");
    auto field = makeRef<TextField>(text);
    UIUtils::formatText(field, {.font = "微软雅黑", .size = 20, .colour = 0xffff00, .leading = 15});
    field->x = 50;
    field->y = 30;
    auto credits = makeRef<Container>();
    credits->add(field);
    return credits;
}

} // namespace

void CreditsState::build()
{
    SoundCtrl::I().BGM(AssetManager::I().getSound("back"));
    ui_ = makeRef<Container>();
    ui_->add(ResUtils::I().createBitmap(ResUtils::common_ui, "cover_bgimg", GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y));
    auto credits = GameInterface::instance->getCreadits(CREDITS);
    ui_->add(credits ? credits : defaultCredits());

    btnGroup_ = makeRef<SetBtnGroup>();
    btnGroup_->setBtnData({{"BACK", "返回"}});
    btnGroup_->selected.add(this, [](const std::string&) { MainGame::I().goMenu(); });
    btnGroup_->y = GameConfig::GAME_SIZE.y - 150;
    ui_->add(btnGroup_);
}

void CreditsState::destory(std::function<void()>)
{
    btnGroup_->destory();
}
