/*
 * Shows one picture with a single button under it, which reports to onBackSelect. The owner must
 * set that function before the button can be chosen, as calling an empty one throws.
 */
#include "ui/fight/MoveListSp.h"
#include "GameConfig.h"
#include "platform/display/Picture.h"
#include "platform/files/Loader.h"

MoveListSp::MoveListSp() : btns_(makeRef<SetBtnGroup>())
{
    auto pic = makeRef<Picture>();
    add(pic);
    btns_->visible = false;                             // until the picture covers the buttons of the pause
    // Captures the picture and the buttons by reference count and not this object, so a late load
    // finds them alive. Without an image the button still appears, and the player can go back.
    loadImage("assets/ui/movelist.png", [pic, btns = btns_](Ref<Image> image) {
        btns->visible = true;
        if (image) pic->cutout = {image, {0, 0, double(image->width), double(image->height)},
                                  {0, 0, GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y}};
    });
    btns_->setBtnData({{"BACK", "返回"}});
    btns_->selected.add(this, [this](const std::string&) { onBackSelect(); });
    add(btns_);
}

void MoveListSp::show()
{
    visible = true;
    // A press within the delay chooses nothing.
    btns_->keyEnable = false;
    keyTimer_.after(100, [this] { btns_->keyEnable = true; });
}

void MoveListSp::hide()
{
    // Otherwise a delay still running would switch the keys of the hidden list on again.
    keyTimer_.stop();
    btns_->keyEnable = false;
    visible = false;
}

void MoveListSp::destory()
{
    keyTimer_.stop();
    btns_->destory();
}
