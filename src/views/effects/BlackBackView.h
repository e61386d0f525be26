#pragma once
#include "platform/display/Clip.h"

/// The black ground of a presentation, with the close-up of a face.
class BlackBackView : public Container {
public:
    BlackBackView();

    /// Slot 1 is for a fighter on the left, slot 2 on the right. Faces are drawn for a place of 254 by 180.
    void showBishaFace(int slot, Node* face, double zoom);
    void fadOut();

private:
    Ref<Clip> bishaFace_;
};
