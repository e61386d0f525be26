#pragma once
#include "data/SelectStageConfigVO.h"
#include "platform/display/Shape.h"
#include "ui/select/SelectFighterItem.h"
#include <vector>

/// The fighters to choose from. Where there are more rows than fit, the grid scrolls with the cursor.
class SelectGrid : public Container {
public:
    /// The cells fly in from the middle of the screen.
    explicit SelectGrid(const SelectStageConfigVO& config);

    int columns() const { return config_.charList.HCount; }
    int rows() const { return config_.charList.VCount; }
    /// Null outside the grid and where no fighter stands.
    SelectFighterItem* item(int column, int row) const;
    /// The cell of a row that is nearest to a column, the right one first; null for an empty row.
    SelectFighterItem* nearest(int column, int row) const;
    /// Stands a cursor on a cell, and scrolls there.
    void putCursor(Node* cursor, const SelectFighterItem& item);
    /// Scrolls just far enough.
    void showRow(int row);
    /// The cells fly back to the middle.
    void fadOut();

private:
    void addItem(const SelectCharListItemVO& data);
    bool inWindow(int row) const { return row >= firstRow_ && row < firstRow_ + window_; }
    /// Rows outside the window wait just beside it.
    double rowY(int row) const { return top_ + std::clamp(row - firstRow_, -1, window_) * rowGap_; }
    double markY() const;
    void scrollTo(int firstRow);

    const SelectStageConfigVO& config_;
    std::vector<Ref<SelectFighterItem>> items_;         ///< row after row, with gaps
    std::vector<Ref<Container>> rows_;
    Ref<Shape> scrollMark_;                             ///< tells which rows show
    double top_, columnGap_ = 0, rowGap_ = 0;
    int window_;                                        ///< rows that show
    int firstRow_ = 0;
};
