/*
 * Keeps the state of one cursor and writes its picks into selectVO, which has to be set before
 * picks are made or read. select() fills the next slot, plays the clip and reports back from its
 * last frame.
 */
#include "ui/select/SelecterItemUI.h"
#include "data/FighterVO.h"
#include "utils/ResUtils.h"
#include <algorithm>
#include <stdexcept>

SelecterItemUI::SelecterItemUI(int playerType)
    : ui(ResUtils::I().createDisplayObject(ResUtils::select, "select_item_mc"))
{
    ui->child<Clip>("mc")->gotoAndStop(playerType == 1 ? 1 : 2);
}

void SelecterItemUI::setCurrentSelect(const std::vector<std::string>& fighters)
{
    selectVO->setFighters(fighters);
    // Counts as finished however many ids came in, so selectFinish() holds from here on.
    selectTimes = selectTimesCount;
    enabled = false;
}

std::vector<std::string> SelecterItemUI::getCurrentSelectes() const { return selectVO->getFighters(); }

bool SelecterItemUI::isSelected(const std::string& id) const { return std::ranges::count(getCurrentSelectes(), id) > 0; }

// Without a fighter under the cursor it returns and never calls back.
void SelecterItemUI::select(std::function<void()> back)
{
    if (!selectVO) throw std::runtime_error("未设置selectVO!");
    if (!currentFighter) return;
    // selectTimes is the index of the next free slot and has to be below 3 here.
    std::string* const picks[]{&selectVO->fighter1, &selectVO->fighter2, &selectVO->fighter3};
    *picks[selectTimes++] = currentFighter->id;
    enabled = false;
    ui->setFrameScript(ui->totalFrames(), [this, back = std::move(back)] {
        const Ref<SelecterItemUI> keep(this);           // the last pick takes the cursor off
        // Listens again while picks remain: with a count of 3, the third pick makes selectTimes 3
        // and the cursor stays off.
        enabled = !selectFinish();
        back();
    });
    ui->gotoAndPlay("select");
}

void SelecterItemUI::destory()
{
    enabled = false;
    removeSelecter();
}

void SelecterItemUI::removeSelecter() { ui->removeFromParent(); }
