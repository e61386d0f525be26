#pragma once
#include "platform/display/Clip.h"

/// The black ground of a presentation, with the close-up of a face.
class BlackBackView : public Container {
public:
    BlackBackView();

    /// Slot 1 is for a fighter on the left, slot 2 on the right. Faces are drawn for a place of 254 by 180.
    void showBishaFace(int slot, Node* face, double zoom);
    /// In place of one that shows.
    void changeBishaFace(int slot, Node* face);
    void fadOut();

private:
    Container* faceAt(int slot) const;

    Ref<Clip> bishaFace_;
};
