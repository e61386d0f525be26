#pragma once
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
    Node* getUI() override { return ui_; }
    void destory() override;

private:
    ~SetCtrlBtnUI() override;
    void choose(const std::string& label);
    void showKeys();
    /// Asks for one key after another.
    void setAll();
    void askForKey();
    void takeKey(unsigned code);
    /// Takes back the keys that were given so far.
    void giveUp();
    void stopAsking();

    Ref<Clip> ui_;
    Ref<SetBtnGroup> btnGroup_;
    SetBtnDialog dialog_;
    std::vector<KeyMapping> keyMappings_;
    KeyConfigVO* keyConfig_ = nullptr;
    KeyConfigVO tmpKeyConfig_, keysBefore_;
    size_t setKeyIndex_ = 0;                    ///< the key that is asked for
};
