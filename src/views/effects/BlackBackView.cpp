/*
 * Lays black over the game's area and plays faces in a clip above it. The first showBishaFace()
 * makes the clip, later ones reuse it, and fadOut() drops it, so the next show starts with a new
 * one.
 */
#include "views/effects/BlackBackView.h"
#include "GameConfig.h"
#include "ctrl/AssetManager.h"
#include "platform/display/Shape.h"

BlackBackView::BlackBackView()
{
    const auto black = makeRef<Shape>();
    black->rect({0, 0, GameConfig::GAME_SIZE.x, GameConfig::GAME_SIZE.y}, 0);
    add(black);
}

void BlackBackView::showBishaFace(int slot, Node* face, double zoom)
{
    if (!bishaFace_) {
        bishaFace_ = AssetManager::I().getEffect("bisha_face_mc");
        // Zoom 1 gives 200, zoom 2 gives 150. A later zoom changes nothing while this clip is
        // kept.
        bishaFace_->y = 100 + 100 / zoom;
        add(bishaFace_);
    }
    if (Container* const place = faceAt(slot)) place->add(face);
    bishaFace_->gotoAndPlay(2);
}

void BlackBackView::changeBishaFace(int slot, Node* face)
{
    Container* const place = faceAt(slot);
    // Replaces a face but never brings in the first one; that is left to showBishaFace().
    if (!place || place->count() == 0) return;
    place->removeAll();
    place->add(face);
}

Container* BlackBackView::faceAt(int slot) const
{
    // Slot 1 is the child "facemc1". Null until the clip has been made.
    return bishaFace_ ? bishaFace_->child<Container>("facemc" + std::to_string(slot)) : nullptr;
}

void BlackBackView::fadOut()
{
    if (bishaFace_) remove(bishaFace_);
    bishaFace_ = nullptr;
    removeFromParent();
}
