/*
 * Lays out a titled line of boxes and keeps track of which one is chosen. `row` hands the boxes to
 * a button group, whose actions come back to `choose`; that moves the mark and the caption, and
 * `getSelectData` later reads the value.
 */
#include "mob/views/lan/HostDialogItem.h"
#include "ctrl/SoundCtrl.h"
#include "platform/display/TextField.h"
#include "utils/ResUtils.h"

HostDialogItem::HostDialogItem(const std::string& title, std::string en, std::vector<Option> options)
    : ui(ResUtils::I().createDisplayObject(ResUtils::win_ui, "check_line_mc")), en_(std::move(en)), options_(std::move(options))
{
    constexpr double BEHIND_TITLE = 100, GAP = 130;
    TextField* const text = ui->child<TextField>("txt");
    text->setText(title);
    for (const Option& option : options_) {
        const auto box = ResUtils::I().createDisplayObject(ResUtils::win_ui, "ckmc");
        box->child<Container>("txtmc")->child<TextField>("txt")->setText(option.name);
        // `boxes_` holds the boxes placed so far, so the first stands right behind the title and
        // each further one 130 to the right.
        box->x = text->textWidth() + BEHIND_TITLE + GAP * double(boxes_.size());
        ui->add(box);
        boxes_.push_back(box);
    }
    // Reads `options_[0]`, so the list must not be empty.
    choose(0);
}

LanButtonGroup::Row HostDialogItem::row()
{
    LanButtonGroup::Row row{.title = ui->child("txt")};
    for (size_t i = 0; i < boxes_.size(); ++i) {
        // The action holds a bare `this`: the item must stay alive, and in its place, as long as
        // the row is on offer.
        const auto action = [this, i] {
            SoundCtrl::I().sndSelect();
            choose(i);
        };
        row.buttons.push_back({boxes_[i], action});
    }
    return row;
}

void HostDialogItem::choose(size_t index)
{
    chosen_ = index;
    // Frame 2 shows a chosen box, frame 1 any other.
    for (size_t i = 0; i < boxes_.size(); ++i) boxes_[i]->gotoAndStop(i == index ? 2 : 1);
    ui->child<TextField>("txt_en")->setText(en_ + " : " + options_[index].en);
}
