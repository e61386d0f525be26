#pragma once
#include "platform/display/Container.h"
#include "platform/display/Shape.h"
#include "ui/select/SelectFighterItem.h"
#include <functional>
#include <vector>

class SelectStageConfigVO;

/// The fighters to choose from. Where there are more rows than fit, the grid scrolls with the cursor.
class SelectGrid : public Container {
public:
    explicit SelectGrid(const SelectStageConfigVO& config);

    int columns() const { return columns_; }
    int rows() const { return rows_; }
    /// Null where no fighter stands.
    SelectFighterItem* item(int x, int y) const;
    /// The cell of a row that is nearest to a column; the right one first.
    SelectFighterItem* nearest(int x, int y) const;
    /// Scrolls until the row is in the window.
    void showRow(int y);
    /// Cells fly into the middle; the call comes when they are gone.
    void fadOut(std::function<void()> back);
    void destory();

private:
    Point restingPlace(const SelectFighterItem& item) const;

    int columns_, rows_;
    std::vector<Ref<SelectFighterItem>> items_;         ///< by row and column
    Ref<Container> cells_;
    Ref<Shape> scrollBar_;
    int firstRow_ = 0;
};
