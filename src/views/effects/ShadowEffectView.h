#pragma once
#include "platform/display/Container.h"
#include <vector>

/// The trail behind a sprite: pictures of where it was, fading.
class ShadowEffectView : public RefCounted {
public:
    /// Draws into the layer, behind everything there.
    ShadowEffectView(Node* target, Container* layer);

    int r = 0, g = 0, b = 0;                ///< added to the pictures' colours
    bool stopShadow = false;                ///< adds no more pictures

    Node* target() const { return target_; }
    /// Every animation tick; false once it has stopped and faded.
    bool render();
    void destory();

private:
    ~ShadowEffectView() override;
    void addPicture();

    Ref<Node> target_;
    Ref<Container> layer_;
    struct Shadow {
        Ref<Node> picture;
        int alpha;                          ///< tenths
    };
    std::vector<Shadow> shadows_;           ///< oldest first
    int addFrame_ = 0;
};
