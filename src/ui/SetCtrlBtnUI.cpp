/*
 * Lets the keys of one side be changed on a copy of their configuration. setKey() takes the copy
 * and must come before any choice; the labels from the button group then ask for all keys, reset
 * the copy, write it back or cancel. While keys are asked for, the group is switched off, and a
 * stage key listener and a GameRender callback, both registered under `this`, lead to takeKey()
 * and giveUp(). Finishing and giving up both end in stopAsking().
 */
#include "ui/SetCtrlBtnUI.h"
#include "Debugger.h"
#include "GameConfig.h"
#include "ctrl/GameRender.h"
#include "data/GameData.h"
#include "input/GameInputer.h"
#include "pel/input/PelKeyCode.h"
#include "platform/core/Log.h"
#include "platform/display/Stage.h"
#include "platform/time/Tween.h"
#include "utils/ResUtils.h"

namespace {

// The order is the one in which keys are asked for, and the index picks the place on the page:
// entry 4, ATTACK, goes to "k4".
constexpr KeyMapping::Key keys[]{
    {&KeyConfigVO::up, "UP", "上", 40, 0.8, 5},
    {&KeyConfigVO::down, "DOWN", "下", 40, 0.8, 5},
    {&KeyConfigVO::left, "LEFT", "左", 40, 0.8, 5},
    {&KeyConfigVO::right, "RIGHT", "右", 40, 0.8, 5},
    {&KeyConfigVO::attack, "ATTACK", "攻击", 60, 1, 0},
    {&KeyConfigVO::jump, "JUMP", "跳跃", 60, 1, 0},
    {&KeyConfigVO::dash, "DASH", "冲刺", 60, 1, 0},
    {&KeyConfigVO::skill, "SKILL", "技能", 60, 1, 0},
    {&KeyConfigVO::superKill, "SUPER SKILL", "大招", 60, 1, 0},
    {&KeyConfigVO::beckons, "SPECIAL", "特殊", 60, 1, 0},
};

} // namespace

SetCtrlBtnUI::SetCtrlBtnUI()
    : ui_(ResUtils::I().createDisplayObject(ResUtils::setting, "keyset_mc")), btnGroup_(makeRef<SetBtnGroup>())
{
    btnGroup_->startY = 30;
    btnGroup_->initKeySet();
    btnGroup_->selected.add(this, [this](const std::string& label) { choose(label); });
    ui_->add(btnGroup_);
    ui_->add(dialog_.ui());

    auto* places = ui_->child<Container>("keysmc");
    for (size_t i = 0; i < std::size(keys); ++i) {
        const std::string name = "k" + std::to_string(i);
        // A missing place drops its key, so `keyMappings_` may be shorter than the table;
        // askForKey() therefore counts the mappings.
        if (auto* place = places->child<Container>(name)) keyMappings_.emplace_back(place, keys[i]);
        else trace("mc[" + name + "]不存在！");
    }
}

SetCtrlBtnUI::~SetCtrlBtnUI() { destory(); }

void SetCtrlBtnUI::destory()
{
    // The page may close while a key is being asked for, so the listener has to go here too.
    Stage::I().key.remove(this);
    GameRender::remove(this);
    btnGroup_->destory();
}

void SetCtrlBtnUI::setKey(KeyConfigVO* config)
{
    // Only the pointer is kept, so the configuration must live until "APPLY" has written to it.
    keyConfig_ = config;
    tmpKeyConfig_ = config->clone();
    showKeys();
}

void SetCtrlBtnUI::showKeys()
{
    for (auto& mapping : keyMappings_) mapping.setKey(tmpKeyConfig_.*mapping.key.field);
}

void SetCtrlBtnUI::fadIn()
{
    // Off during the slide, so that nothing is chosen before the page has arrived.
    btnGroup_->keyEnable = false;
    btnGroup_->setArrowIndex(0);
    ui_->visible = true;
    ui_->y = GameConfig::GAME_SIZE.y;
    // The callback holds a Ref to the group, which keeps it valid even if the page goes before the
    // tween ends.
    tween(ui_, 0.3, {.y = 0}, {.end = [group = btnGroup_] { group->keyEnable = true; }});
}

void SetCtrlBtnUI::fadOut()
{
    btnGroup_->keyEnable = false;
    tween(ui_, 0.3, {.y = GameConfig::GAME_SIZE.y}, {.end = [ui = ui_.get()] { ui->visible = false; }});
}

void SetCtrlBtnUI::choose(const std::string& label)
{
    // Applying or cancelling may release the page while this method still runs.
    const Ref<SetCtrlBtnUI> keep(this);
    if (label == "SET ALL") {
        setAll();
    } else if (label == "SET DEFAULT") {
        // Resets the copy alone; the stored keys change only with "APPLY".
        GameData::I().config.setDefaultConfig(tmpKeyConfig_);
        showKeys();
    } else if (label == "APPLY") {
        *keyConfig_ = tmpKeyConfig_;
        applySet();
    } else if (label == "CANCEL") {
        cancelSet();
    } else {
        Debugger::log("SetCtrlBtnUI", "no action for " + label);
    }
}

void SetCtrlBtnUI::setAll()
{
    btnGroup_->keyEnable = false;
    setKeyIndex_ = 0;
    // giveUp() returns to this state, not to the stored keys, so an earlier "SET DEFAULT" survives
    // a broken-off round.
    keysBefore_ = tmpKeyConfig_;
    Stage::I().key.add(this, [this](const KeyEvent& key) {
        // Only presses count; otherwise letting go of the key that chose "SET ALL" could be taken
        // as the first answer.
        if (key.down) takeKey(unsigned(key.code));
    });
    GameInputer::clearInput();                              // what has chosen this is still down
    GameRender::add(this, [this] {
        if (!GameInputer::anyKey(1)) return;                // a pad or a controller, which have no keys to give
        GameInputer::clearInput();
        giveUp();
    });
    askForKey();
}

void SetCtrlBtnUI::askForKey()
{
    if (setKeyIndex_ == keyMappings_.size()) return stopAsking();
    const auto& key = keyMappings_[setKeyIndex_].key;
    dialog_.show(key.name, key.cn);
}

void SetCtrlBtnUI::takeKey(unsigned code)
{
    GameInputer::clearInput();                              // here the key means nothing else
    // Tested before the code is stored, so Escape cannot be mapped here.
    if (code == KEY_ESCAPE) return giveUp();
    // The index has not moved yet, so the dialog goes on asking for the same key.
    if (PelKeyCode::code2name(code).empty()) return;        // this key cannot be used
    // Moves the index on at once, so that askForKey() below shows the next key or, after the last,
    // ends the round.
    auto& mapping = keyMappings_[setKeyIndex_++];
    tmpKeyConfig_.*mapping.key.field = code;
    mapping.setKey(code);
    askForKey();
}

void SetCtrlBtnUI::giveUp()
{
    tmpKeyConfig_ = keysBefore_;
    showKeys();
    stopAsking();
}

void SetCtrlBtnUI::stopAsking()
{
    dialog_.hide();
    Stage::I().key.remove(this);
    GameRender::remove(this);
    btnGroup_->keyEnable = true;
}
