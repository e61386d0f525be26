/*
 * Lays the fighters out in rows and shows only as many rows as fit. lines_ holds the rows on view
 * from top to bottom, always ascending, and the places of rows and scroll marks are derived from
 * it. showRow() changes it and scroll() moves everything to match. Each row is a container, so its
 * cells and a cursor put into it travel and fade together.
 */
#include "ui/select/SelectGrid.h"
#include "GameConfig.h"
#include "data/FighterModel.h"
#include "platform/core/Log.h"
#include "platform/core/Random.h"
#include "platform/time/Tween.h"
#include <numeric>

namespace {

constexpr Point CENTRE{GameConfig::GAME_SIZE.x / 2 - 30, GameConfig::GAME_SIZE.y / 2 - 30};

/// The step between two places when so many of them fill a length.
double gapBetween(int places, double length) { return places > 1 ? length / (places - 1) : 0; }

} // namespace

SelectGrid::SelectGrid(const SelectStageConfigVO& config) : config_(config), top_(config.y + config.top)
{
    const double width = config.width - config.left - config.right, height = config.height - config.top - config.bottom;
    // At least two lines if there are two rows, so that two cursors far apart can both be seen,
    // and no more lines than rows.
    const int lines = std::min(std::max(int(height / config.unitSize.y), 2), std::max(rows(), 1));
    // Places are left edges, so one cell's width is taken off first. A length of 500 with 11
    // columns gives steps of 50.
    columnGap_ = gapBetween(columns(), width - config.unitSize.x);
    rowGap_ = gapBetween(lines, height - config.unitSize.y);
    // Puts the first player's default row near the middle: row 8 of 10 with 4 lines asks for 6,
    // which is also the last start allowed.
    if (const auto* start = config.charList.p1Default()) firstRow_ = std::clamp(start->y - lines / 2, 0, rows() - lines);
    lines_.resize(size_t(lines));
    std::iota(lines_.begin(), lines_.end(), firstRow_);

    // Row after row in one vector. Places without a fighter stay null.
    items_.resize(size_t(columns() * rows()));
    for (int row = 0; row < rows(); ++row) {
        auto cells = makeRef<Container>();
        cells->y = rowY(row);
        cells->visible = shows(row);
        cells->alpha = cells->visible;
        rows_.push_back(cells);
        add(cells);
    }
    for (auto& cell : config.charList.list)
        if (!cell.fighterID.empty()) addItem(cell);

    // Everything fits, so there is nothing to scroll and no marks are needed.
    if (lines == rows()) return;
    for (int line = 0; line < lines; ++line) {
        auto mark = makeRef<Shape>();
        mark->rect({config.x + config.width - 9, 0, 4, height / rows()}, 0xfded65);
        mark->y = markY(line);
        add(mark);
        scrollMarks_.push_back(mark);
    }
}

void SelectGrid::addItem(const SelectCharListItemVO& data)
{
    const FighterVO* fighter = FighterModel::I().getFighter(data.fighterID);
    // The place stays null, and the search in nearest() passes over it.
    if (!fighter) return trace("SelectFighterStage.addFighterItem :: 未找到角色数据：" + data.fighterID);

    // The cell points into the list of the config, which must therefore stay in place as long as
    // the grid.
    auto item = makeRef<SelectFighterItem>(fighter, &data);
    Container* row = rows_[data.y];
    item->place = {config_.x + config_.left + data.x * columnGap_ + data.offset.x, data.offset.y};
    Node* ui = item->ui();
    ui->x = CENTRE.x;
    // Cells are placed relative to their row. Taking off the row's y lets them all fly out from
    // one point.
    ui->y = CENTRE.y - row->y;
    ui->scaleX = ui->scaleY = 0;
    tween(ui, 0.3, {.x = item->place.x, .y = item->place.y, .scaleX = 1, .scaleY = 1},
          {.ease = Ease::BackOut, .delay = showRandom().next() * 0.2});
    row->add(ui);
    items_[size_t(data.y * columns() + data.x)] = item;
}

SelectFighterItem* SelectGrid::item(int column, int row) const
{
    if (column < 0 || column >= columns() || row < 0 || row >= rows()) return nullptr;
    return items_[size_t(row * columns() + column)];
}

SelectFighterItem* SelectGrid::nearest(int column, int row) const
{
    // Tries the column itself, then right before left: from 5 the order is 5, 6, 4, 7, 3. The
    // distance stops short of the column count, which still reaches across the whole row.
    for (int distance = 0; distance < columns(); ++distance)
        for (int x : {column + distance, column - distance})
            if (auto* found = item(x, row)) return found;
    return nullptr;
}

void SelectGrid::putCursor(Node* cursor, const SelectFighterItem& item)
{
    const int row = item.selectData->y;
    cursor->x = item.place.x;
    cursor->y = item.place.y;
    // Inside the row's container the cursor scrolls and fades with its cells.
    rows_[row]->add(cursor);
}

void SelectGrid::showRow(int row, std::optional<int> other)
{
    const auto [upper, lower] = std::minmax({row, other.value_or(row)});
    const int lines = int(lines_.size());
    const bool apart = lower - upper >= lines, otherIsAbove = apart && upper != row;
    const int together = lines - apart;
    firstRow_ = std::clamp(firstRow_, (apart ? row : lower) - together + 1, apart ? row : upper);
    firstRow_ = std::clamp(firstRow_, 0, rows() - together);

    const std::vector<int> before = lines_;
    std::iota(lines_.begin() + otherIsAbove, lines_.end(), firstRow_);
    if (apart) (otherIsAbove ? lines_.front() : lines_.back()) = *other;
    // Unchanged lines start no new tweens.
    if (lines_ != before) scroll();
    add(rows_[upper]);                                  // above the cells round it
    add(rows_[lower]);
}

void SelectGrid::scroll()
{
    constexpr double SECONDS = 0.15;
    for (int row = 0; row < rows(); ++row) {
        Node* cells = rows_[row];
        // A row hidden before and after just takes its new waiting place, so that it later enters
        // from the right side.
        if (!shows(row) && !cells->visible) {
            cells->y = rowY(row);
            continue;
        }
        cells->visible = true;
        // Rows that leave stay visible until they have faded, and are hidden at the end by the
        // alpha they reached.
        tween(cells, SECONDS, {.y = rowY(row), .alpha = shows(row)}, {.end = [cells] { cells->visible = cells->alpha > 0; }});
    }
    for (size_t line = 0; line < scrollMarks_.size(); ++line) tween(scrollMarks_[line], SECONDS, {.y = markY(int(line))});
}

double SelectGrid::rowY(int row) const
{
    const auto place = std::ranges::lower_bound(lines_, row);
    const double line = double(place - lines_.begin());
    if (shows(row) || place == lines_.end()) return top_ + line * rowGap_;
    return top_ + (place == lines_.begin() ? -1 : line - 0.5) * rowGap_;
}

double SelectGrid::markY(int line) const
{
    // Places the mark by the row on that line and not by the line: row 8 of 20 on a track of 400
    // lies 160 below the top.
    return top_ + (config_.height - config_.top - config_.bottom) * lines_[size_t(line)] / rows();
}

void SelectGrid::fadOut()
{
    for (auto& mark : scrollMarks_) mark->visible = false;
    for (auto& item : items_)
        if (item)
            tween(item->ui(), 0.2, {.x = CENTRE.x, .y = CENTRE.y - rowY(item->selectData->y), .scaleX = 0, .scaleY = 0},
                  {.delay = showRandom().next() * 0.1});
}
