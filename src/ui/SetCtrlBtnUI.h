#pragma once
#include "data/KeyConfigVO.h"
#include "interfaces/IInnerSetUI.h"
#include "ui/KeyMapping.h"
#include "ui/SetBtnDialog.h"
#include "ui/SetBtnGroup.h"

/// The key mapping page: shows and changes the keys of one side.
class SetCtrlBtnUI : public IInnerSetUI {
public:
    SetCtrlBtnUI();

    /// The page edits a copy; "APPLY" writes it back.
    void setKey(KeyConfigVO* config);
    void fadIn() override;
    void fadOut() override;
    Node* getUI() override;
    void destory() override;

private:
    ~SetCtrlBtnUI() override;
    void onSelect(const std::string& label);
    void showKeys();
    void askNextKey();
    void onKey(int code);

    Ref<Clip> ui_;
    Ref<SetBtnGroup> btnGroup_;
    Ref<SetBtnDialog> dialog_;
    std::vector<Ref<KeyMapping>> keyMappings_;
    KeyConfigVO* keyConfig_ = nullptr;
    KeyConfigVO tmpKeyConfig_;
    size_t setKeyIndex_ = 0;
};
