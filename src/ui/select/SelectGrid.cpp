#include "ui/select/SelectGrid.h"
#include "GameConfig.h"
#include "data/FighterModel.h"
#include "platform/core/Log.h"
#include "platform/core/Random.h"
#include "platform/time/Tween.h"

namespace {

constexpr Point CENTRE{GameConfig::GAME_SIZE.x / 2 - 30, GameConfig::GAME_SIZE.y / 2 - 30};

/// The step between two places when so many of them fill a length.
double gapBetween(int places, double length) { return places > 1 ? length / (places - 1) : 0; }

} // namespace

SelectGrid::SelectGrid(const SelectStageConfigVO& config) : config_(config), top_(config.y + config.top)
{
    const double width = config.width - config.left - config.right, height = config.height - config.top - config.bottom;
    window_ = std::clamp(int(height / config.unitSize.y), 1, std::max(rows(), 1));
    columnGap_ = gapBetween(columns(), width - config.unitSize.x);
    rowGap_ = gapBetween(window_, height - config.unitSize.y);
    if (const auto* start = config.charList.p1Default()) firstRow_ = std::clamp(start->y - window_ / 2, 0, rows() - window_);

    items_.resize(size_t(columns() * rows()));
    for (int row = 0; row < rows(); ++row) {
        auto cells = makeRef<Container>();
        cells->y = rowY(row);
        cells->visible = inWindow(row);
        cells->alpha = cells->visible;
        rows_.push_back(cells);
        add(cells);
    }
    for (auto& cell : config.charList.list)
        if (!cell.fighterID.empty()) addItem(cell);

    if (window_ == rows()) return;
    scrollMark_ = makeRef<Shape>();
    scrollMark_->rect({config.x + config.width - 9, 0, 4, height * window_ / rows()}, 0xfded65);
    scrollMark_->y = markY();
    add(scrollMark_);
}

void SelectGrid::addItem(const SelectCharListItemVO& data)
{
    const FighterVO* fighter = FighterModel::I().getFighter(data.fighterID);
    if (!fighter) return trace("SelectFighterStage.addFighterItem :: 未找到角色数据：" + data.fighterID);

    auto item = makeRef<SelectFighterItem>(fighter, &data);
    Container* row = rows_[data.y];
    item->place = {config_.x + config_.left + data.x * columnGap_ + data.offset.x, data.offset.y};
    Node* ui = item->ui();
    ui->x = CENTRE.x;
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
    rows_[row]->add(cursor);
    add(rows_[row]);                                    // above the cells round it
    showRow(row);
}

void SelectGrid::showRow(int row)
{
    if (row < firstRow_) scrollTo(row);
    else if (!inWindow(row)) scrollTo(row - window_ + 1);
}

void SelectGrid::scrollTo(int firstRow)
{
    constexpr double SECONDS = 0.15;
    firstRow_ = firstRow;
    for (int row = 0; row < rows(); ++row) {
        Node* cells = rows_[row];
        if (!inWindow(row) && !cells->visible) {
            cells->y = rowY(row);
            continue;
        }
        cells->visible = true;
        tween(cells, SECONDS, {.y = rowY(row), .alpha = inWindow(row)}, {.end = [cells] { cells->visible = cells->alpha > 0; }});
    }
    tween(scrollMark_, SECONDS, {.y = markY()});
}

double SelectGrid::markY() const { return top_ + (config_.height - config_.top - config_.bottom) * firstRow_ / rows(); }

void SelectGrid::fadOut()
{
    if (scrollMark_) scrollMark_->visible = false;
    for (auto& item : items_)
        if (item)
            tween(item->ui(), 0.2, {.x = CENTRE.x, .y = CENTRE.y - rowY(item->selectData->y), .scaleX = 0, .scaleY = 0},
                  {.delay = showRandom().next() * 0.1});
}
