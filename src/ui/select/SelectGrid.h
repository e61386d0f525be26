#pragma once
#include "data/SelectStageConfigVO.h"
#include "platform/display/Shape.h"
#include "ui/select/SelectFighterItem.h"
#include <algorithm>
#include <optional>
#include <vector>

/// The fighters to choose from. Where there are more rows than fit, the grid scrolls with the cursors.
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
    /// Stands a cursor on a cell.
    void putCursor(Node* cursor, const SelectFighterItem& item);
    /// Scrolls just far enough. However far away the other row is, one line stays for it.
    void showRow(int row, std::optional<int> other = {});
    /// The cells fly back to the middle.
    void fadOut();

private:
    void addItem(const SelectCharListItemVO& data);
    bool shows(int row) const { return std::ranges::binary_search(lines_, row); }
    /// Hidden rows wait just beside the line where they would come in.
    double rowY(int row) const;
    double markY(int line) const;
    void scroll();

    const SelectStageConfigVO& config_;
    std::vector<Ref<SelectFighterItem>> items_;         ///< row after row, with gaps
    std::vector<Ref<Container>> rows_;
    int firstRow_ = 0;                                  ///< of those that show together
    std::vector<int> lines_;                            ///< the rows that show, from the top
    std::vector<Ref<Shape>> scrollMarks_;               ///< tell which they are
    double top_, columnGap_ = 0, rowGap_ = 0;
};
