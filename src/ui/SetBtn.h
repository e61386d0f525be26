#pragma once
#include "events/SetBtnEvent.h"
#include "interfaces/IGameInterface.h"
#include "platform/core/Signal.h"
#include "platform/display/Clip.h"
#include <functional>
#include <vector>

class BitmapFontText;
class SetBtnLine;

/// A row of a button group: a button, or a setting with options to step through.
class SetBtn : public Container {
public:
    SetBtn(const std::string& label, const std::string& cn);

    std::string optionKey;
    std::function<void()> onSelect;             ///< runs before `selected` is raised
    Signal<const SetBtnEvent&> selected, optionChanged;

    const std::string& label() const { return labelText_; }
    void hover();
    void hoverOut();
    void select();

    void setOption(const std::vector<SettingOption>& options);
    /// Null for a button.
    const SettingOption* getOption() const;
    void nextOption();
    void prevOption();
    /// Shows the option of this value without an event; without one the row stays as it is.
    void setOptionByValue(const SettingValue& value);

private:
    void stepOption(int step);
    void layOutOption();
    void showLine();

    std::string labelText_, cn_;
    Ref<BitmapFontText> label_, optionTxt_;
    Ref<Clip> prevArrow_, nextArrow_;
    Ref<SetBtnLine> line_;
    std::vector<SettingOption> options_;
    int optionIndex_ = 0;
};
