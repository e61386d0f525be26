/*
 * Builds a clip with a face holder and a name plate, and swaps their contents for each fighter.
 * The holder carries the mirroring and the picture its own scale and entrance, so the two don't
 * disturb each other.
 */
#include "ui/select/SelectBigFaceUI.h"
#include "ctrl/AssetManager.h"
#include "data/FighterVO.h"
#include "platform/time/Tween.h"
#include "ui/select/NameTxt.h"
#include "utils/ResUtils.h"

namespace {
constexpr double SIZE = 238;
}

SelectBigFaceUI::SelectBigFaceUI(bool facesLeft)
    : ui_(ResUtils::I().createDisplayObject(ResUtils::select, "select_fighter")),
      face_(makeRef<Container>()), nameTxt_(makeRef<NameTxt>())
{
    if (facesLeft) {
        // Mirroring throws the picture to the left of its origin; the shift brings it back, with 0
        // landing on 238 and 238 on 0.
        face_->scaleX = -1;
        face_->x = SIZE;
    }
    ui_->child<Container>("ct")->add(face_);
    ui_->add(nameTxt_);
}

// Defined here, where NameTxt is a complete type; the header only declares it.
SelectBigFaceUI::~SelectBigFaceUI() = default;

void SelectBigFaceUI::setMode(int mode)
{
    constexpr struct {
        double x, y, scale;
    } places[]{{58, -112, 1}, {-68, -42, 0.8}, {321, -42, 0.8}};
    // The mode is used as an index without a check and must be 0, 1 or 2.
    ui_->x = places[mode].x;
    ui_->y = places[mode].y;
    ui_->scaleX = ui_->scaleY = places[mode].scale;
}

void SelectBigFaceUI::setFighter(const FighterVO* fighter)
{
    face_->removeAll();
    if (auto face = AssetManager::I().getFighterFaceBig(fighter)) {
        // Kept before shrinking, since the picture may come with a scale of its own to which the
        // tween must return.
        const double scaleX = face->scaleX, scaleY = face->scaleY;
        face->scaleX *= 0.1;
        face->scaleY *= 0.1;
        // A picture 238 wide starts 23.8 wide at 107.1, so its middle is at 119, half of SIZE.
        face->x = face->y = SIZE * 0.45;
        face_->add(face);
        tween(face, 0.1, {.x = 0, .y = 0, .scaleX = scaleX, .scaleY = scaleY});
    }
    nameTxt_->setText(fighter->name);
    const Node* ct = ui_->child("ct");
    // A name 100 wide starts 69 to the right of the holder.
    nameTxt_->x = ct->x + (SIZE - nameTxt_->width()) / 2;
    nameTxt_->y = ct->y + 180;
}
