#pragma once
#include "input/GameInputType.h"
#include "platform/core/Signal.h"
#include "ui/SetBtn.h"

/// The one list of buttons and settings of the whole interface, moved by keys and pads.
class SetBtnGroup : public Container {
public:
    bool keyEnable = true;                              ///< keys act on the rows
    double startX = 100, startY = 50;                   ///< the first row
    double endY = 0;                                    ///< lower limit of a list that scrolls; 0: the window's height
    double gap = 75;
    enum { HORIZONTAL, VERTICAL } direct = VERTICAL;    ///< a horizontal group holds buttons only
    GameInputType gameInputType = GameInputType::MENU;

    /// A button was chosen: its English label.
    Signal<const std::string&> selected;
    /// A setting and its new value.
    Signal<const std::string&, const SettingValue&> optionChanged;

    /// The rows of the settings screen, with the present settings shown.
    void initMainSet();
    /// The buttons of the key mapping page.
    void initKeySet();
    void setBtnData(const std::vector<SettingEntry>& rows, int defaultSelect = 0);
    /// Cuts the list to a window that follows the highlighted row.
    void initScroll(double width, double height);
    /// Highlights a row; one before the first is the last, one after the last is the first.
    void setArrowIndex(int id);
    void destory();

private:
    ~SetBtnGroup() override;
    void addBtn(const SettingEntry& row);
    void render();
    /// To the last button, which leaves the list: the back key chooses it where the arrow is there already, or in a dialog.
    void goBack();
    void choose(SetBtn& btn);
    double scrollLimit() const;
    double shownPart() const;
    void moveScroll();

    std::vector<Ref<SetBtn>> btns_;
    Ref<Clip> arrow_;
    Ref<Shape> scrollMark_;                             ///< tells that there are more rows than show
    int arrowIndex_ = -1;
};
