#pragma once
#include "ui/SetBtn.h"

/// A row of `setBtnData`.
struct SetBtnData {
    std::string label, cn;
    std::vector<SettingOption> options = {};
    std::string optoinKey = {};
    std::optional<SettingValue> optionValue = {};   ///< shown first
};

/// The one list of buttons and settings of the whole interface, moved by keys and pads.
class SetBtnGroup : public Container {
public:
    bool keyEnable = true;                      ///< keys act on the rows
    double startX = 100, startY = 50, endY = 0; ///< endY: lower limit of a list that scrolls; 0: the window's height
    double gap = 75;
    enum { HORIZONTAL = 0, VERTICAL = 1 };
    int direct = VERTICAL;
    std::string gameInputType = "MENU";

    Signal<const SetBtnEvent&> selected, optionChanged;

    /// Cuts the list to a window that follows the highlighted row.
    void initScroll(double width, double height);
    /// The rows of the settings screen, with the present settings shown.
    void initMainSet();
    /// The buttons of the key mapping page.
    void initKeySet();
    void setBtnData(const std::vector<SetBtnData>& rows, int defaultSelect = 0);
    /// Highlights a row; one before the first is the last, one after the last is the first.
    void setArrowIndex(int id);
    void destory();

private:
    ~SetBtnGroup() override;
    SetBtn* addBtn(const std::string& label, const std::string& cn, const std::vector<SettingOption>& options);
    void start(int defaultSelect);
    void render();
    void moveScroll();

    std::vector<Ref<SetBtn>> btns_;
    Ref<Clip> arrow_;
    int arrowIndex_ = -1;
};
