/*
 * Builds a list of rows with one arrow and turns menu input into moves, option changes and
 * choices. Rows come in through setBtnData(), which also registers render() with GameRender; from
 * then on render() reads the input and the results leave through `selected` and `optionChanged`.
 * `direct`, `gap`, `startX` and `startY` are read while rows are added, so they must be set
 * before. destory() ends the registration and the scroll tween and empties the list.
 */
#include "ui/SetBtnGroup.h"
#include "ctrl/GameRender.h"
#include "ctrl/SoundCtrl.h"
#include "data/GameData.h"
#include "input/GameInputer.h"
#include "interfaces/GameInterface.h"
#include "interfaces/SettingRows.h"
#include "platform/time/Tween.h"
#include "utils/ResUtils.h"

namespace {

/// The settings of a host that has no list of its own.
std::vector<SettingEntry> defaultMainSet()
{
    return {SettingRows::P1_KEY_SET,
            SettingRows::P2_KEY_SET,
            SettingRows::COM_LEVEL,
            {"OPERATE MODE", "按键操作模式", {{"NORMAL", "正常模式", 0.0}, {"CLASSIC", "经典模式", 1.0}}, "keyInputMode"},
            SettingRows::LIFE,
            SettingRows::TIME,
            SettingRows::QUALITY};
}

} // namespace

SetBtnGroup::~SetBtnGroup() { destory(); }

void SetBtnGroup::destory()
{
    GameRender::remove(this);
    // The scroll tween is filed under the address of the rect, the same one that moveScroll()
    // passes, and its callback uses a bare `this`.
    if (scrollRect) stopTweens(&*scrollRect);
    btns_.clear();
}

void SetBtnGroup::initMainSet()
{
    auto rows = GameInterface::instance->getSettingMenu();
    if (rows.empty()) rows = defaultMainSet();
    // A row with options gets the stored value of its key; a row without them is a button and has
    // nothing to look up.
    for (auto& row : rows)
        if (!row.options.empty()) row.optionValue = GameData::I().config.getValueByKey(row.optoinKey);
    // Goes after the host's own rows, because goBack() takes the last row for the one that leaves
    // the list.
    rows.push_back({"APPLY", "应用"});
    setBtnData(rows);
}

void SetBtnGroup::initKeySet()
{
    setBtnData({{"SET ALL", "设置全部"}, {"SET DEFAULT", "还原默认按键"}, {"APPLY", "应用"}, {"CANCEL", "取消"}});
}

void SetBtnGroup::setBtnData(const std::vector<SettingEntry>& rows, int defaultSelect)
{
    for (auto& row : rows) addBtn(row);
    arrow_ = ResUtils::I().createDisplayObject(ResUtils::common_ui, "select_arrow_mc");
    add(arrow_);
    // Needs the arrow and at least one row in place, as it reaches into both.
    setArrowIndex(defaultSelect);
    GameRender::add(this, [this] { render(); });
    GameInputer::enabled = true;
}

void SetBtnGroup::addBtn(const SettingEntry& row)
{
    auto btn = makeRef<SetBtn>(row.txt, row.cn);
    // Counted from the rows already there: with the default gap of 75 the third row stands at 50 +
    // 2 * 75 = 200.
    const double offset = gap * double(btns_.size());
    btn->x = startX + (direct == HORIZONTAL ? offset : 0);
    btn->y = startY + (direct == VERTICAL ? offset : 0);
    btn->onSelect = row.select;
    btn->optionKey = row.optoinKey;
    // Captures a plain reference: a Ref to the button inside its own callback would keep it alive
    // for good.
    btn->onOptionChange = [this, &btn = *btn] { optionChanged(btn.optionKey, btn.getOption()->value); };
    if (!row.options.empty()) btn->setOption(row.options);
    if (row.optionValue) btn->setOptionByValue(*row.optionValue);
    add(btn);
    btns_.push_back(btn);
}

void SetBtnGroup::setArrowIndex(int id)
{
    if (id == arrowIndex_) return;
    const int last = int(btns_.size()) - 1;
    // Wraps to the far end, not by remainder: with five rows -1 gives 4, and both 5 and 7 give 0.
    arrowIndex_ = id < 0 ? last : id > last ? 0 : id;
    for (auto& btn : btns_) btn->hoverOut();
    SetBtn& btn = *btns_[arrowIndex_];
    btn.hover();
    arrow_->x = btn.x - 10;
    arrow_->y = btn.y + 15;
    SoundCtrl::I().sndSelect();
    moveScroll();
}

void SetBtnGroup::render()
{
    if (!keyEnable || btns_.empty()) return;
    const Ref<SetBtnGroup> keep(this);                  // a choice may leave the screen
    // Taken before the arrow moves, so an option step or a choice in the same frame acts on the
    // row that was highlighted until now.
    const Ref<SetBtn> btn = btns_[arrowIndex_];
    const auto stepped = [this](auto before, auto after) {
        // Gives 1, -1 or 0; opposite directions pressed together cancel out.
        return int(after(gameInputType, 1)) - int(before(gameInputType, 1));
    };
    const int down = stepped(GameInputer::up, GameInputer::down), right = stepped(GameInputer::left, GameInputer::right);
    if (const int rows = direct == VERTICAL ? down : right) setArrowIndex(arrowIndex_ + rows);
    if (direct == VERTICAL && right > 0) btn->nextOption();
    if (direct == VERTICAL && right < 0) btn->prevOption();
    if (GameInputer::select(gameInputType, 1)) choose(*btn);
    else if (GameInputer::back(1)) goBack();
}

void SetBtnGroup::goBack()
{
    const int last = int(btns_.size()) - 1;
    if (direct == HORIZONTAL || arrowIndex_ == last) choose(*btns_[last]);
    else setArrowIndex(last);
}

void SetBtnGroup::choose(SetBtn& btn)
{
    // A setting has nothing to choose, since left and right change its value; it only gets the
    // sound.
    if (!btn.getOption()) {
        if (btn.onSelect) btn.onSelect();
        selected(btn.label());
    }
    SoundCtrl::I().sndConfrim();
}

void SetBtnGroup::initScroll(double width, double height)
{
    scrollRect = Rect{0, 0, width, height};
    // The rows must have been added before, as the last one tells where the list ends.
    if (btns_.back()->y + gap > height) {
        scrollMark_ = makeRef<Shape>();
        // The mark takes the same share of the track as the visible rows take of the list: a track
        // of 600 with a share of 0.8 gives 480.
        scrollMark_->rect({width - 9, startY, 4, (scrollLimit() - startY) * shownPart()}, 0xfded65);
        add(scrollMark_);
    }
    moveScroll();
}

double SetBtnGroup::scrollLimit() const { return endY > 0 ? endY : scrollRect->height; }
// The share of the list that fits: from 50 to a limit of 650 there is room for 600, and ten rows
// of 75 need 750, so 0.8.
double SetBtnGroup::shownPart() const { return (scrollLimit() - startY) / (gap * double(btns_.size())); }

void SetBtnGroup::moveScroll()
{
    constexpr size_t ROWS_THAT_FIT = 8;
    if (!scrollRect || direct != VERTICAL || btns_.size() < ROWS_THAT_FIT) return;
    if (bounds().bottom() < scrollLimit()) return;
    // The scroll grows evenly with the index. With ten rows of 75 and a share of 0.8 the last row
    // scrolls to 9 * 75 * 0.2 = 135.
    tweenValue(&*scrollRect, scrollRect->y, arrowIndex_ * gap * (1 - shownPart()), 0.2, [this](double y) {
        scrollRect->y = y;
        // The mark scrolls with the rows, so the first y cancels that shift and y * shownPart()
        // moves it down the track: a scroll of 135 puts it 108 lower on the screen.
        if (scrollMark_) scrollMark_->y = y + y * shownPart();
    });
}
