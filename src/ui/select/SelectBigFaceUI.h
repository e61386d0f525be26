#pragma once
#include "platform/display/Clip.h"

class FighterVO;
class NameTxt;

/// A fighter's big picture with the name below.
class SelectBigFaceUI : public RefCounted {
public:
    explicit SelectBigFaceUI(bool facesLeft = false);
    Clip* ui() const { return ui_; }
    /// 0: alone; 1 and 2: the two sides beside each other.
    void setMode(int mode);
    void setFighter(const FighterVO* fighter);

private:
    ~SelectBigFaceUI() override;

    Ref<Clip> ui_;
    Ref<Container> face_;
    Ref<NameTxt> nameTxt_;
};
