/*
 * Handles one set of buttons for touch and keys alike. `offer` registers a touch listener for each
 * button and a check in every frame; both routes set the arrow with `point` and run the button's
 * action with `act`. Actions often call `withdraw` or `offer` themselves, so the code must expect
 * its rows to vanish while one runs.
 */
#include "mob/views/lan/LanButtonGroup.h"
#include "ctrl/GameRender.h"
#include "ctrl/SoundCtrl.h"
#include "input/GameInputer.h"
#include "mob/screenpad/ScreenPadManager.h"
#include "utils/ResUtils.h"

LanButtonGroup::LanButtonGroup() : arrow_(ResUtils::I().createDisplayObject(ResUtils::common_ui, "select_arrow_mc")) {}

void LanButtonGroup::offer(std::vector<Row> rows, std::function<void()> back)
{
    withdraw();
    rows_ = std::move(rows);
    columns_.assign(rows_.size(), 0);
    back_ = std::move(back);
    for (size_t row = 0; row < rows_.size(); ++row)
        for (size_t column = 0; column < rows_[row].buttons.size(); ++column)
            ScreenPadManager::addTouchListener(rows_[row].buttons[column].ui, [this, row, column](Node*) {
                if (row >= rows_.size()) return;        // withdrawn by a neighbour under the same finger
                point(row, column);
                act();
            });
    // The owner must have added the group to a container before the first offer.
    parent()->add(this);
    add(arrow_);
    // Needs at least one row, and a button in it.
    point(0, 0);
    GameRender::add(this, [this] { render(); });
}

void LanButtonGroup::withdraw()
{
    GameRender::remove(this);
    // `rows_` is emptied before the listeners go, which is how a listener that still fires can
    // tell that its buttons are withdrawn.
    for (const Row& row : std::exchange(rows_, {}))
        for (const Button& button : row.buttons) ScreenPadManager::removeTouchListener(button.ui);
    remove(arrow_);
}

void LanButtonGroup::point(size_t row, size_t column)
{
    row_ = row;
    columns_[row] = column;
    constexpr double BUTTON_MARGIN = 30, GAP = 6;
    const Ref<Node>& title = rows_[row].title;
    // A setting's arrow stays at the title whichever value is chosen; otherwise it stands at the
    // button itself.
    const Rect box = (title ? title : rows_[row].buttons[column].ui)->boundsIn(this);
    arrow_->x = box.x + (title ? 0 : BUTTON_MARGIN) - GAP;
    arrow_->y = box.y + box.height / 2;
}

void LanButtonGroup::act()
{
    const auto action = rows_[row_].buttons[columns_[row_]].action;             // it may withdraw itself
    action();
}

void LanButtonGroup::render()
{
    using enum GameInputType;
    // Calls a copy, because the action may call `offer`, which replaces `back_`.
    if (GameInputer::back(1)) return std::function(back_)();
    const bool setting = rows_[row_].title, select = GameInputer::select(MENU, 1);
    if (select && !setting) return act();

    // On a setting the select key moves on to the next row, as its value is already chosen by
    // moving sideways.
    const int down = int(GameInputer::down(MENU, 1) || select) - int(GameInputer::up(MENU, 1));
    const int right = int(GameInputer::right(MENU, 1)) - int(GameInputer::left(MENU, 1));
    // Up from row 0 wraps round to the largest `size_t`, so the one test against the size covers
    // both ends; the same holds for columns.
    const size_t row = row_ + down, column = columns_[row_] + right;
    if (down != 0 && row < rows_.size()) {
        // Returns to the column where the arrow last was, which for a setting is the chosen value.
        point(row, columns_[row]);
        SoundCtrl::I().sndSelect();
    } else if (right != 0 && column < rows_[row_].buttons.size()) {
        point(row_, column);
        // A setting takes effect with the move, and its own action makes the sound.
        if (setting) act();
        else SoundCtrl::I().sndSelect();
    }
}
