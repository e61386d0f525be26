#pragma once
#include "platform/display/Container.h"
#include <vector>

/// The trail behind a sprite: how it looked where it was, fading.
class ShadowEffectView : public RefCounted {
public:
    /// Draws into the layer, behind everything there.
    ShadowEffectView(Node* target, Container* layer) : target_(target), layer_(layer) {}

    bool stopShadow = false;                ///< adds nothing more

    Node* target() const { return target_; }
    /// Adds pictures, from now on with these values added to their colours.
    void start(int r, int g, int b);
    /// Every animation tick; false once it has stopped and faded.
    bool render();

private:
    struct Shadow {
        Ref<Node> picture;
        int alpha;                          ///< tenths
    };
    void addPicture();

    Ref<Node> target_;
    Ref<Container> layer_;
    ColourTransform tint_;
    PoolVector<Shadow> shadows_;           ///< oldest first
    int addFrame_ = 0;
};
