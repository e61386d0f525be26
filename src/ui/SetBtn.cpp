/*
 * Lays out one row: a label, an underline shown on hover and, once setOption() has run, two arrows
 * around the current option. Every change of option goes through changeOption(), which also places
 * the arrows.
 */
#include "ui/SetBtn.h"
#include "ctrl/SoundCtrl.h"
#include "ui/UIUtils.h"
#include "utils/ResUtils.h"

SetBtn::SetBtn(const std::string& label, const std::string& cn)
    : cn_(cn), label_(UIUtils::fontText(label)), line_(makeRef<SetBtnLine>())
{
    line_->y = label_->height();
    add(line_);
    add(label_);
}

void SetBtn::hover()
{
    const double width = nextArrow_ ? nextArrow_->x + nextArrow_->width() : label_->width();
    line_->show(width, getOption() ? cn_ + " - " + getOption()->cn : cn_);
}

void SetBtn::hoverOut() { line_->visible = false; }

void SetBtn::setOption(const std::vector<SettingOption>& options)
{
    options_ = options;
    prevArrow_ = ResUtils::I().createDisplayObject(ResUtils::setting, "txt_arrow_mc");
    nextArrow_ = ResUtils::I().createDisplayObject(ResUtils::setting, "txt_arrow_mc");
    nextArrow_->scaleX = -1;
    prevArrow_->y = nextArrow_->y = 17;
    optionTxt_ = UIUtils::fontText();
    add(prevArrow_);
    add(nextArrow_);
    add(optionTxt_);
    // Needs at least one option, as the first is shown at once.
    changeOption(0, false);
}

void SetBtn::stepOption(int step)
{
    if (!getOption()) return;
    // Adding the size first makes the step back work in unsigned numbers: with 3 options, from 0
    // it gives (0 + 3 - 1) % 3 = 2.
    changeOption((optionIndex_ + options_.size() + size_t(step)) % options_.size());
    SoundCtrl::I().sndSelect();
}

void SetBtn::setOptionByValue(const SettingValue& value)
{
    for (size_t i = 0; i < options_.size(); ++i)
        if (options_[i].value == value) return changeOption(i, false);
}

void SetBtn::changeOption(size_t index, bool dispatch)
{
    optionIndex_ = index;
    optionTxt_->setText(options_[index].label);
    prevArrow_->x = label_->width() + 50;
    optionTxt_->x = prevArrow_->x + 10;
    nextArrow_->x = optionTxt_->x + optionTxt_->width() + 10;
    // The new text may be wider or narrower, so a visible line is drawn again to fit.
    if (line_->visible) hover();
    if (dispatch) onOptionChange();
}
