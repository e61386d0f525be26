#pragma once
#include "data/EffectVO.h"
#include "platform/display/Clip.h"
#include <functional>

class FighterMain;
class IGameSprite;

/// Plays the clip of one effect, a frame each animation tick. Its last two frames are never shown.
class EffectView : public RefCounted {
public:
    explicit EffectView(const EffectVO& data);

    bool isActive = true;                   ///< false: free for its next use
    int holdFrame = -1;                     ///< ticks for which it goes round and round; -1: once
    std::function<void()> onRemove;         ///< called once

    Clip* display() const { return display_; }      ///< null for an effect without a clip
    void setPos(double x, double y);
    void start(double x = 0, double y = 0, int direct = 1);
    /// Stays as far from that sprite as it is now, wherever it is driven. None: stays in place.
    void goWith(const IGameSprite* sprite);
    /// Goes on behind the frame of that label; nothing without one.
    void gotoAndPlay(std::string_view label);
    /// The fighter with whom it stays, if any.
    virtual const FighterMain* target() const { return nullptr; }
    /// Every frame.
    virtual void render() {}
    /// Every frame, when all have moved.
    void follow();
    void renderAnimate();
    void remove();

protected:
    ~EffectView() override;

    const EffectVO& data_;
    Ref<Clip> display_;
    int curFrame_ = 0;                      ///< the frame before the one that the next tick shows
    Point fromLeader_;

private:
    Ref<const IGameSprite> leader_;
};
