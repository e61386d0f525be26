#pragma once
#include "data/EffectVO.h"
#include "platform/display/Clip.h"
#include <functional>
#include <string_view>

/// Plays the clip of one effect, a frame each animation tick. Its last two frames are never shown.
class EffectView : public RefCounted {
public:
    explicit EffectView(const EffectVO& data);

    bool autoRemove = true;                 ///< ends with its frames
    int holdFrame = -1;                     ///< ticks for which it goes round and round; -1: once
    bool isActive = true;                   ///< false: free for its next use

    Clip* display() const { return display_; }      ///< null for an effect without a clip
    void setPos(double x, double y);
    virtual void start(double x = 0, double y = 0, int direct = 1);
    /// The next picture is the one after the label.
    void gotoAndPlay(std::string_view label);
    virtual void render() {}
    void renderAnimate();
    void remove();
    /// Called once, when the view is removed.
    std::function<void()> onRemove;

protected:
    ~EffectView() override;
    virtual void removed() {}

    const EffectVO& data_;

private:
    void draw();

    Ref<Clip> display_;
    int curFrame_ = 0;                      ///< counted from 0
};
