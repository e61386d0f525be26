#pragma once
#include "interfaces/SettingEntry.h"
#include "pel/display/BitmapFontText.h"
#include "platform/display/Clip.h"
#include "ui/SetBtnLine.h"

/// A row of a button group: a button, or a setting with options to step through.
class SetBtn : public Container {
public:
    SetBtn(const std::string& label, const std::string& cn);

    std::string optionKey;                      ///< the setting that the row changes
    std::function<void()> onSelect;             ///< runs before the group tells of the choice
    std::function<void()> onOptionChange;       ///< the player has stepped to another option

    const std::string& label() const { return label_->text(); }
    void hover();
    void hoverOut();

    void setOption(const std::vector<SettingOption>& options);
    /// Null for a button.
    const SettingOption* getOption() const { return options_.empty() ? nullptr : &options_[optionIndex_]; }
    /// After the last option comes the first. Nothing for a button.
    void nextOption() { stepOption(1); }
    void prevOption() { stepOption(-1); }
    /// Without an option of this value the row stays as it is.
    void setOptionByValue(const SettingValue& value);

private:
    void stepOption(int step);
    /// `dispatch`: tells of it.
    void changeOption(size_t index, bool dispatch = true);

    std::string cn_;
    Ref<BitmapFontText> label_, optionTxt_;
    Ref<Clip> prevArrow_, nextArrow_;
    Ref<SetBtnLine> line_;
    std::vector<SettingOption> options_;
    size_t optionIndex_ = 0;
};
