#pragma once
#include "platform/display/Clip.h"
#include <functional>
#include <vector>

/// The buttons that a LAN screen offers at one time. A finger or the mouse taps them; keys and controllers move an arrow.
/// It shows the arrow, and belongs into the same parent as they.
class LanButtonGroup : public Container {
public:
    struct Button {
        Ref<Node> ui;
        std::function<void()> action;
    };
    struct Row {
        std::vector<Button> buttons;
        /// With one, the buttons are the values of a setting: the arrow points at this, and moving sideways chooses.
        Ref<Node> title;
    };

    LanButtonGroup();
    /// `back` is what the back key does.
    void offer(std::vector<Row> rows, std::function<void()> back);
    /// Offers nothing.
    void withdraw();

private:
    ~LanButtonGroup() override { withdraw(); }
    void render();
    void point(size_t row, size_t column);
    void act();

    const Ref<Clip> arrow_;
    std::vector<Row> rows_;
    std::vector<size_t> columns_;           ///< where the arrow was last in each row
    size_t row_ = 0;
    std::function<void()> back_;
};
