#pragma once
#include "mob/data/HostVO.h"
#include "mob/views/lan/HostDialogItem.h"
#include "pel/stage/Istage.h"
#include "pel/stage/ZoomEffect.h"

/// The layer on which a host sets up his offer.
class LANHostCreateDialog : public Istage {
public:
    LANHostCreateDialog();

    /// One of the two is called, when the layer has gone.
    std::function<void(const HostVO&)> onOK;
    std::function<void()> onClose;

    Container* display() override { return ui_; }
    void build() override;
    void afterBuild() override;
    void destory(std::function<void()> = {}) override { buttons_->withdraw(); }

private:
    void accept();
    void cancel();
    void close(std::function<void()> then);

    const Ref<Clip> ui_;
    const Ref<LanButtonGroup> buttons_;
    HostDialogItem gameMode_, gameTime_, hp_;
    ZoomEffect shrink_{0.2};
};
